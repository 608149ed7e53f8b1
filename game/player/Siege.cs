namespace Drossen;

/// <summary>Coordinates the enemies that hunt the player. Those who don't see him yet wait for each other near him and then attack together; otherwise he would shoot them one by one in a doorway.</summary>
public sealed class Siege : Component
{
    private const float REACH = 60, LOOK_INTERVAL = 0.25f, PATIENCE = 4, STORM = 6, LEAP_INTERVAL = 0.7f;
    private const int PACK = 5;

    private readonly List<Collider> _near = [];
    private readonly List<AbstractEnemy> _hunters = [];
    private float _waited;
    private Countdown _storm, _leapt;

    /// <summary>Off in the first level, which is for learning.</summary>
    private static bool IsKnown => GameData.SaveGameData.level > 0 || GameData.PlayingDailyChallenge;

    internal bool IsHunted => _hunters.Count > 0;

    /// <summary>Whether enemies should wait now; false once the attack has begun.</summary>
    internal bool Gathers => IsKnown && !_storm.IsRunning;

    /// <summary>Whether an enemy may leap at the player now because he is reloading; one at a time.</summary>
    internal bool TakesChance()
    {
        if (!IsKnown || PlayerMain.Instance.PrimaryWeapon is not { Reloading: true } || _leapt.IsRunning)
            return false;
        _leapt.Start(LEAP_INTERVAL);
        return true;
    }

    protected override void OnStart() => Run(Change.Every(LOOK_INTERVAL, Look));

    private void Look()
    {
        FindHunters();
        int waiting = _hunters.Count(enemy => enemy.Lurks), seen = _hunters.Count(enemy => enemy.IsInSight);
        _waited = waiting > 0 ? _waited + LOOK_INTERVAL : 0;
        if (waiting > 0 && (seen > 0 || waiting >= Math.Min(PACK, _hunters.Count) || _waited >= PATIENCE))
        {
            _storm.Start(STORM);
            _hunters.Find(enemy => enemy.Lurks)!.Shout();
        }
        if (_storm.IsRunning || seen >= PACK && IsKnown)
            foreach (var enemy in _hunters)
                enemy.Storm();
    }

    private void FindHunters()
    {
        _hunters.Clear();
        Physics.OverlapSphere(Transform.Position, REACH, Layers.Mask("Enemies"), _near);
        foreach (var collider in _near)
            if (collider.Object.Get<AbstractEnemy>() is { Activated: true } enemy)
                _hunters.Add(enemy);
    }
}
