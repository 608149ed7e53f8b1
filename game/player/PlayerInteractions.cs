namespace Drossen;

/// <summary>Finds what can be used nearby, uses it, and ticks faster as an enemy comes close.</summary>
public sealed class PlayerInteractions : Component
{
    private const float CHECK_INTERACTABLES_INTERVAL = 0.25f, CHECK_INTERACTABLES_RADIUS = 5, CHECK_ENEMIES_INTERVAL = 0.25f, CHECK_ENEMIES_RADIUS = 15;
    /// <summary>At the first height there are only walls and doors, so the test for obstacles ignores furniture. The second is how far an object on a wall stands out from it.</summary>
    private const float ABOVE_FURNITURE = 8, WALL_MARGIN = 1;

    /// <summary>Objects in front of him count as this many units nearer, those behind him as farther away.</summary>
    private const float LOOK = 1.5f;

    /// <summary>A press this many seconds too early still counts.</summary>
    private const float WISH_DURATION = 0.3f;

    private readonly List<Collider> _interactablesColliders = [];
    private PlayerMain _playerMain = null!;
    /// <summary>The object in use, until the key is released or the player walks away.</summary>
    private AbstractInteractable? _usedInteractable;
    private AbstractEnemy? _closestEnemy;
    private Countdown _wish;
    /// <summary>An unread document that he was looking at when he pressed the key for the exit.</summary>
    private PickableItem? _overlooked;
    private Countdown _isTold;
    private bool _hintNamesGamepad;

    /// <summary>What the key would use now: its ring shines.</summary>
    internal AbstractInteractable? Offered
    {
        get;
        private set
        {
            if (IsAlive(field))
                field.IsOffered = false;
            field = value;
            if (IsAlive(field))
                field.IsOffered = true;
        }
    }

    private AudioSource Ticking => _playerMain.GeigerCounterAudioSource;

    protected override void OnCreate()
    {
        _playerMain = Get<PlayerMain>()!;
        Ticking.Loop = true;
        EventManager.OnLevelStart.Add(OnLevelStart);
        EventManager.OnGameOver.Add(Ticking.Pause);
    }

    private void OnLevelStart()
    {
        Run(CheckInteractables());
        Run(CheckEnemies());
    }

    protected override void OnFrame()
    {
        if (GameData.IsPlayHeld)
        {
            Offered = null;
            return;
        }
        if (Input.Pressed("Use") && !LootViewer.TakesUse)
            _wish.Start(WISH_DURATION);
        if (_wish.IsRunning && !IsAlive(Offered))
            Look();
        if (IsAlive(Offered))
            Interact(Offered);
        if (!Input.Held("Use"))
            StopInteracting();
        if (IsAlive(_closestEnemy))
            Ticking.Volume = Math.Max(0, 1 - Vector3.Distance(Transform.Position, _closestEnemy.Transform.Position) / CHECK_ENEMIES_RADIUS);
    }

    private void Interact(AbstractInteractable interactable)
    {
        bool isTurret = interactable.Object.Layer == Layers.Number("Turrets");
        bool fights = _playerMain.Swinging || _playerMain.PrimaryWeapon is { TriggerPulled: true } || IsAlive(_playerMain.PlayerMovements.Holder);
        if (isTurret && _playerMain.UsingTurret)
        {
            if (fights)
                interactable.StopInteracting();
        }
        else if (_wish.IsRunning && !(isTurret && fights))
        {
            _wish.Clear();
            if (interactable.LeavesLevel && Overlooks())
                return;
            _usedInteractable = interactable;
            interactable.StartInteracting(interactable.Transform.Position);
            if (interactable is StrayCat)
                Pet(interactable);
        }
    }

    private void StopInteracting()
    {
        if (!IsAlive(_usedInteractable))
            return;
        _usedInteractable.StopInteracting();
        _usedInteractable = Offered = null;
    }

    /// <summary>Whether he would leave the level although he is walking towards an unread document: then the exit needs a second press.</summary>
    private bool Overlooks()
    {
        const float FAR = 14, AHEAD = 0.5f, TOLD_DURATION = 0.5f;
        if (_isTold.IsRunning)
            return true;
        var unread = Scenes.All<PickableItem>().Find(item => !item.PersistentItem
            && Vector3.Distance(item.Transform.Position, Transform.Position) < FAR
            && Vector3.Dot(Misc.Direction(Transform.Position, item.Transform.Position), Transform.Forward) > AHEAD && !IsBehindWall(item, Transform.Position));
        if (unread == null || unread == _overlooked)
            return false;
        _overlooked = unread;
        _isTold.Start(TOLD_DURATION);
        FloatingNotification.Say(Controls.NameKeys(GameData.Locale.exitUnreadMessage), unread.Object);
        return true;
    }

    private void Pet(AbstractInteractable cat)
    {
        Transform.Yaw = Angle.Of(cat.Transform.Position - Transform.Position);
        _playerMain.Animator.Trigger("petStrayCat");
    }

    private IEnumerator<Wait> CheckInteractables()
    {
        while (true)
        {
            Look();
            yield return Wait.Seconds(CHECK_INTERACTABLES_INTERVAL);
        }
    }

    private void Look()
    {
        if (FindInteractable() is { } found)
            Offer(found);
        else
        {
            StopInteracting();
            Offered = null;
            EventManager.OnHintCancel.Dispatch();
        }
    }

    /// <summary>The nearest usable object, preferring those in front of him. Covers, seats, documents that were read and empty crates are only taken where there is nothing else.</summary>
    private AbstractInteractable? FindInteractable()
    {
        Physics.OverlapSphere(Transform.Position, CHECK_INTERACTABLES_RADIUS, Layers.Mask("Interactables", "Turrets"), _interactablesColliders);
        AbstractInteractable? best = null, unread = null;
        float least = float.MaxValue;
        foreach (var collider in _interactablesColliders)
            if (collider.GetAbove<AbstractInteractable>() is { IsOfUse: true } found && found.IsInReach(Transform.Position) && !IsBehindWall(found, Transform.Position))
            {
                if (found is PickableItem { PersistentItem: false })
                    unread ??= found;
                if (Distance(found) + Detour(found) is var way && way < least)
                    (best, least) = (found, way);
            }
        return best is Exit or TrainPlatformExit ? unread ?? best : best;        // there is no way back
    }

    /// <summary>The distance to an object, reduced in front of him and increased behind him.</summary>
    private float Distance(AbstractInteractable thing)
    {
        var way = (thing.Transform.Position - Transform.Position) with { Y = 0 };
        return way.Length() - LOOK * Vector3.Dot(Misc.Direction(Transform.Position, thing.Transform.Position), Transform.Forward);
    }

    private static float Detour(AbstractInteractable thing) => thing switch
    {
        AbstractLootable { Empty: true } => 3 * CHECK_INTERACTABLES_RADIUS,
        Cover or Seat or PickableItem { IsRead: true } => 2 * CHECK_INTERACTABLES_RADIUS,
        AbstractLootable => -1,
        _ => 0,
    };

    internal static bool IsBehindWall(AbstractInteractable thing, Vector3 place)
    {
        var eye = place with { Y = ABOVE_FURNITURE };
        var way = thing.Transform.Position with { Y = ABOVE_FURNITURE } - eye;
        return Physics.Ray(eye, way, way.Length() - WALL_MARGIN, Layers.Mask("Environment", "Destructible"), out var hit)
            && hit.Collider.GetAbove<AbstractInteractable>() != thing
            && !StandsAround(hit.Collider, thing);
    }

    /// <summary>Whether the thing belongs to what was hit: a tall telephone box must not hide its own telephone.</summary>
    private static bool StandsAround(Collider solid, AbstractInteractable thing) =>
        ((solid.Transform.Position - thing.Transform.Position) with { Y = 0 }).Length() < 0.1f;

    private void Offer(AbstractInteractable found)
    {
        bool usesGamepad = Input.LastController == Controller.Gamepad;
        if (_playerMain.UsingTurret || found == Offered && usesGamepad == _hintNamesGamepad)
            return;
        if (LootViewer.IsShown && LootViewer.Instance.Owner is { } searched && searched != found)
            searched.StopSearching();       // or the key would go on taking from what he has left behind
        (Offered, _hintNamesGamepad) = (found, usesGamepad);
        EventManager.OnHintCancel.Dispatch();       // the new one may have nothing to say
        if (!found.Interacting)
            found.ShowHint();
    }

    private IEnumerator<Wait> CheckEnemies()
    {
        int layers = Layers.Mask("Enemies");
        while (true)
        {
            if (Physics.OverlapSphere(Transform.Position, CHECK_ENEMIES_RADIUS, layers) is { } found)
            {
                _closestEnemy = found.GetAbove<AbstractEnemy>();
                if (_closestEnemy is { IsBoss: false, Life: > 0 } && !Ticking.IsPlaying && !GameData.GameOver)
                    Ticking.Play();
            }
            else if (Ticking.IsPlaying)
            {
                _closestEnemy = null;
                Ticking.Pause();
            }
            yield return Wait.Seconds(CHECK_ENEMIES_INTERVAL);
        }
    }
}
