namespace Drossen;

/// <summary>The actions of the `when` lines in the maps. Those that take time are routines.</summary>
internal static class RoomActions
{
    private const float DOOR_DISTANCE = 1, FALL = 90, BLOW_RADIUS = 4, BLOW_SHAKE = 0.3f, SEND_INTERVAL = 0.35f, FRONT = 2.5f;
    private const int BLOW_DAMAGE = 30, ENEMY_BLOW_FACTOR = 5;

    /// <summary>Unlocks a door, or triggers the clip `open` of anything else.</summary>
    internal static void Open(SceneObject thing)
    {
        if (thing.Get<Door>() is { } door)
            door.Unlock();
        else if (thing.Get<RemoteOpenDoor>() is { } remote)
            remote.Open();
        else
            thing.Get<Animator>()?.Trigger("open");
    }

    internal static void Shut(SceneObject thing)
    {
        if (thing.Get<Door>() is { } door)
            door.Lock();
        else
            thing.Get<Animator>()?.Trigger("close");
    }

    /// <summary>Locks the player in: shuts all doors of the part, and adds doors to open passages.</summary>
    internal static void ShutIn(LevelPart part)
    {
        foreach (var anchor in part.Anchors.Where(anchor => anchor is { Connected: true, Secret: false }))
            (DoorAt(anchor) ?? LevelBuilder.AddOpenDoor(anchor))?.Lock();
        part.Object.AllBelow<Happening>().ForEach(happening => happening.ExpectClear());
    }

    internal static void LetOut(LevelPart part)
    {
        foreach (var anchor in part.Anchors)
            DoorAt(anchor)?.Unlock();
    }

    private static Door? DoorAt(LevelPartAnchor anchor) => Scenes.All<Door>().Find(door => Vector3.Distance(anchor.Transform.Position, door.Transform.Position) < DOOR_DISTANCE);

    /// <summary>Wakes the enemies that wait at this place.</summary>
    internal static void Wake(SceneObject place)
    {
        float reach = (place.Get<EnemiesSpawner>()?._radius ?? 0) + FRONT;
        foreach (var enemy in place.Root.Child("Enemies")!.AllBelow<AbstractEnemy>())
            if (!enemy.Activated && Vector3.Distance(enemy.Transform.Position, place.Transform.Position) < reach)
                enemy.Activate();
    }

    /// <summary>Lets enemies come out of an object one after the other. Without a kind it draws one of the level's wall waves.</summary>
    internal static IEnumerator<Wait> Send(SceneObject place, int count, string? kind)
    {
        for (; count > 0; count--)
        {
            if ((kind ?? WallWaveElement.DrawKind()) is { } drawn && EnemiesPool.Instance.GetFromPool<AbstractEnemy>(drawn) is { } enemy)
            {
                enemy.Object.SetParent(place.Root.Child("Enemies"));
                enemy.Transform.Position = place.Transform.ToWorld(new(0, 0, place.Get<EnemiesSpawner>() == null ? FRONT : 0)) with { Y = 0 };
                enemy.Activate();
                place.Get<Boarding>()?.Bring(enemy);
                place.Get<EnemiesSpawner>()?.Dig(enemy);
            }
            yield return Wait.Seconds(SEND_INTERVAL);
        }
    }

    /// <summary>A lamp flickers and then stays off or on.</summary>
    internal static IEnumerator<Wait> Light(SceneObject lamp, List<Light> lights, bool on)
    {
        const int FLICKERS = 7;
        lamp.Get<MalfunctioningLight>()?.Destroy();
        var renderer = lamp.GetBelow<Renderer>(inactive: true);
        bool[] baked = [.. lights.Select(light => light.Baked)];
        lights.ForEach(light => light.Baked = false);
        for (int i = 0; i < FLICKERS; i++)
        {
            Shine(i % 2 == 0 == on);
            yield return Wait.Seconds(Rng.Range(0.03f, 0.16f));
        }
        Shine(on);
        for (int i = 0; i < baked.Length; i++)
            lights[i].Baked = baked[i];

        void Shine(bool lit)
        {
            lights.ForEach(light => light.Enabled = lit);
            if (renderer != null)
                renderer.Materials = lit ? [null, null] : [null, SharedMaterials.BlackMaterial];
        }
    }

    /// <summary>Lets an object fall and hurt whoever stands below. Its colliders are off until it lies, or it would press him through the floor.</summary>
    internal static IEnumerator<Wait> Fall(SceneObject thing, float to)
    {
        var place = thing.Transform.Position;
        var solids = thing.AllBelow<Collider>().FindAll(collider => collider is { IsTrigger: false, Enabled: true });
        solids.ForEach(solid => solid.Enabled = false);
        for (float speed = 0; place.Y > to; speed += FALL * Time.Delta)
        {
            place.Y = MathF.Max(to, place.Y - speed * Time.Delta);
            thing.Transform.Position = place;
            yield return Wait.Frame;
        }
        Strike(thing, place);
        solids.ForEach(solid => solid.Enabled = true);
        PutAside(place);
    }

    /// <summary>Moves the player out from under a fallen object.</summary>
    private static void PutAside(Vector3 place)
    {
        var player = PlayerMain.Instance.Transform;
        if (Vector3.Distance(player.Position, place with { Y = 0 }) < BLOW_RADIUS && Navigation.Nearest(player.Position, 2 * BLOW_RADIUS, out var ground))
            player.Position = ground;
    }

    private static void Strike(SceneObject thing, Vector3 place)
    {
        if (MiscPool.Instance.GetFromPool<HeavyImpactDebris>("HeavyImpactDebris") is { } debris)
        {
            debris.Transform.Position = place;
            debris.Init();
        }
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Environment/thing-falls");
        EventManager.On3DShakeRequest.Dispatch(thing, BLOW_SHAKE, BLOW_SHAKE);
        foreach (var victim in Victims.Within(place, BLOW_RADIUS))
            victim.Take(new(victim is PlayerMain ? BLOW_DAMAGE : BLOW_DAMAGE * ENEMY_BLOW_FACTOR, place, IsForced: true, Cause: GameData.Locale.deathByFall));
    }

    /// <param name="way">To its right, up and ahead.</param>
    internal static IEnumerator<Wait> Move(SceneObject thing, Vector3 way, float seconds)
    {
        Vector3 start = thing.Transform.Position, end = thing.Transform.ToWorld(way / thing.Transform.Scale);
        yield return Wait.For(Change.Over(seconds, t => thing.Transform.Position = Easing.VectorEaseInOutSine(start, end, t)));
        yield return Wait.Physics;
        Navigation.Settle(thing);
    }

    internal static IEnumerator<Wait> Turn(SceneObject thing, float degrees, float seconds)
    {
        float start = thing.Transform.Yaw;
        yield return Wait.For(Change.Over(seconds, t => thing.Transform.Yaw = Easing.EaseInOutSine(start, start + degrees, t)));
        yield return Wait.Physics;
        Navigation.Settle(thing);
    }

    /// <summary>Turns an object towards the player.</summary>
    internal static IEnumerator<Wait> Look(SceneObject thing, float seconds) =>
        Turn(thing, Angle.Delta(thing.Transform.Yaw, Angle.Of(PlayerMain.Instance.Transform.Position - thing.Transform.Position)), seconds);

    /// <summary>Beside the speaker, for as long as it takes to read it.</summary>
    internal static void Say(SceneObject speaker, LineVO line) =>
        EventManager.OnCustomDurationFloatingNotificationRequest.Dispatch(line.Text, speaker, 2 + line.Text.Length * 0.05f);

    internal static void Break(SceneObject thing) => thing.Get<IKillable>()?.Take(new(int.MaxValue / 2, thing.Transform.Position - thing.Transform.Forward, IsForced: true));
}
