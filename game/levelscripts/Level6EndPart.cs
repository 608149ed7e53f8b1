namespace Drossen;

/// <summary>The hall of the heart, with the two trains that leave the level. Each train needs power, and can't be used during the fight.</summary>
public sealed class Level6EndPart : RoomScript
{
    private const float GATE_MOVE_OFFSET = 12, LIGHT_DELAY = 5, LIGHT_INTERVAL = 0.6f;

    internal SceneObject _fenceGate = null!;
    internal List<Renderer> _emissivePartsPlatformA = [], _emissivePartsPlatformB = [];
    internal List<SceneObject> _elementsPlatformA = [], _elementsPlatformB = [];
    /// <summary>Objects that block each train until it has power.</summary>
    internal List<SceneObject> _shutPlatformA = [], _shutPlatformB = [];
    internal SceneObject _bossTrigger = null!, _doorsLockTrigger = null!, _heart = null!;
    /// <summary>The heart before the fight, and its remains after it.</summary>
    internal SceneObject _heartAsleep = null!, _heartRemains = null!;
    /// <summary>The lamps of the hall, which come on when the heart is dead.</summary>
    internal List<SceneObject> _lightsAfterwards = [];
    private bool _platformAActivated, _platformBActivated;

    protected override void OnCreate()
    {
        EventManager.OnBossTrigger.Add((_, _, _, _) => Rise());
        EventManager.OnBossIntroEnd.Add(WoundBoss);
        EventManager.OnBossDead.Add(OnBossDead);
        EventManager.OnPlatformAPowerRestored.Add(EnablePlatformAStuff);
        EventManager.OnPlatformBPowerRestored.Add(EnablePlatformBStuff);
        _fenceGate.Transform.LocalPosition -= new Vector3(GATE_MOVE_OFFSET, 0, 0);
        _heart.Active = _heartRemains.Active = false;
        PowerCut.Light(_emissivePartsPlatformA, _elementsPlatformA, 0, false);
        PowerCut.Light(_emissivePartsPlatformB, _elementsPlatformB, 0, false);
    }

    protected override void OnStart()
    {
        if (!GameData.IsBossAlreadyDefeated("Heart"))
            return;
        _bossTrigger.Destroy();
        _doorsLockTrigger.Destroy();
        _heart.Destroy();
        _heartAsleep.Destroy();
        _heartRemains.Active = true;
        SetActive(_lightsAfterwards, true);
        Heartbeat.Pace = 0;
    }

    /// <summary>Other levels have hearts at their usual pace.</summary>
    protected override void OnDestroy() => Heartbeat.Pace = Heartbeat.REST;

    private void Rise()
    {
        _heartAsleep.Active = false;
        CloseGate(_fenceGate, GATE_MOVE_OFFSET);
        HoldTrains(true);
        Run(KeepPlayerIn());
    }

    /// <summary>An explosion may throw him back while the gate closes: he would be shut in between it and the door behind it.</summary>
    private IEnumerator<Wait> KeepPlayerIn()
    {
        const float BEFORE_GATE = 3;
        yield return Wait.Seconds(GATE_CLOSE_DURATION);
        var player = PlayerMain.Instance.Transform;
        var place = Transform.ToLocal(player.Position);
        float nearest = Transform.ToLocal(_fenceGate.Transform.Position).Z + BEFORE_GATE;
        if (place.Z < nearest)
            player.Position = Transform.ToWorld(place with { Z = nearest });
    }

    private void WoundBoss()
    {
        if (_heartAsleep.Get<HeartAsleep>() is { Wound: > 0 } asleep)
            _heart.Get<Heart>()!.Take(new(asleep.Wound, _heart.Transform.Position, IsForced: true));
    }

    /// <summary>Blocks both trains during the fight.</summary>
    private void HoldTrains(bool isHeld)
    {
        if (_platformAActivated)
            Hold(_elementsPlatformA, _shutPlatformA, isHeld);
        if (_platformBActivated)
            Hold(_elementsPlatformB, _shutPlatformB, isHeld);
    }

    /// <summary>The signs that say that a train has no power are not shown for this.</summary>
    private static void Hold(List<SceneObject> elements, List<SceneObject> shut, bool isHeld)
    {
        SetActive(elements, !isHeld);
        SetActive([.. shut.Where(thing => thing.Get<InvisibleWall>() == null)], isHeld);
    }

    private void OnBossDead()
    {
        CloseGate(_fenceGate, -GATE_MOVE_OFFSET);
        HoldTrains(false);
        Run(LightUp());
    }

    /// <summary>Switches the lamps on one after the other.</summary>
    private IEnumerator<Wait> LightUp()
    {
        yield return Wait.Seconds(LIGHT_DELAY);
        foreach (var light in _lightsAfterwards)
        {
            light.Active = true;
            PlayOneShot("Environment/switch-power", 0.5f);
            yield return Wait.Seconds(LIGHT_INTERVAL);
        }
    }

    private void EnablePlatformAStuff()
    {
        _platformAActivated = true;
        PowerCut.Light(_emissivePartsPlatformA, _elementsPlatformA, 0, true);
        SetActive(_shutPlatformA, false);
        HonourBoth();
    }

    private void EnablePlatformBStuff()
    {
        _platformBActivated = true;
        PowerCut.Light(_emissivePartsPlatformB, _elementsPlatformB, 0, true);
        SetActive(_shutPlatformB, false);
        HonourBoth();
    }

    private void HonourBoth()
    {
        if (_platformAActivated && _platformBActivated)
            SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_BothPlatforms);
    }
}
