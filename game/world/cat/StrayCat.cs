/*
 * Keeps the cat beside the player and decides its mood. Once the level starts, Live waits for the
 * navigation grid, then four times a second renews the destination, looks for enemies and sets the
 * animation. UpdateLayer runs beside it and switches whether the cat can be used, while OnFrame
 * turns it toward enemies and runs its habits. LookForEnemies sets _angry and _shouldHiss, on
 * which the other steps depend.
 */
namespace Drossen;

/// <summary>A cat that follows the player, warns of enemies, digs up items and can be stroked.</summary>
public sealed partial class StrayCat : AbstractInteractable
{
    private const float
        UPDATE_DESTINATION_INTERVAL = 0.25f, CHECK_ENEMIES_RADIUS = 25, CHECK_INTERACTABLES_RADIUS = 5, CHECK_INTERACTABLES_INTERVAL = 0.25f,
        WALK_DISTANCE = 4, RUN_DISTANCE = 16, SIDE = 2, TURN_SPEED = 5, LOST_DISTANCE = 60, OUT_OF_SIGHT = 40;

    internal Agent _agent = null!;
    internal Animator _animator = null!;
    internal StrayCatAnimatorHelper _animatorHelper = null!;
    internal Renderer _meshRenderer = null!;
    internal AudioSource _audioSource = null!;
    internal ParticleSystem _digSmokePS = null!;
    internal float _rootMotionCustomMultiplier = 1;

    private readonly List<Collider> _interactablesColliders = [];
    private AbstractEnemy? _closestEnemy;
    private bool _angry, _shouldHiss;

    private static PlayerMain Player => PlayerMain.Instance;
    /// <summary>
    /// Two units to the player's right, at floor height whatever his own height is.
    /// </summary>
    private static Vector3 SidePoint => (Player.Transform.Position + Player.Transform.Right * SIDE) with { Y = 0 };
    private bool IsFar => Vector3.Distance(Transform.Position, SidePoint) > _agent.StoppingDistance;

    protected override void OnCreate()
    {
        base.OnCreate();
        Object.Name = "StrayCat";
        _hint = GameData.Locale.strokeCatMessage;
        _animatorHelper.OnDigEnd.Add(OnDigEnd);
        _animator.OnRootMotion += OnCustomAnimatorMove;
        EventManager.OnLevelStart.Add(OnLevelStart);
    }

    protected override void OnStart() => Transform.Position = SidePoint;

    private void OnLevelStart()
    {
        _agent.Enabled = true;
        Run(Live());
    }

    private IEnumerator<Wait> Live()
    {
        while (!_agent.IsOnGrid)
            yield return Wait.Seconds(0.1f);
        _agent.Warp(SidePoint);
        RestartMeow();
        Run(UpdateLayer());
        while (true)
        {
            // Comes first, because the steps below judge by the remaining distance to this
            // destination.
            _agent.Destination = SidePoint;
            LookForEnemies();
            UpdateAnimation();
            // Both conditions are needed: a long way round alone must not make the cat vanish
            // before the player's eyes.
            if (_agent.RemainingDistance > LOST_DISTANCE && !_meshRenderer.IsVisible)
                CatchUp();
            yield return Wait.Seconds(UPDATE_DESTINATION_INTERVAL);
        }
    }

    /// <summary>It is angry near any enemy, and hisses at those that are awake.</summary>
    private void LookForEnemies()
    {
        // Searches around the player's side rather than the cat, so that it also gets angry when
        // it lags behind.
        var found = Physics.OverlapSphere(SidePoint, CHECK_ENEMIES_RADIUS, Layers.Mask("Enemies"));
        _closestEnemy = found?.Get<AbstractEnemy>();
        _shouldHiss = _closestEnemy is { Activated: true } && _agent.RemainingDistance <= RUN_DISTANCE;
        bool wasAngry = _angry;
        _angry = found != null;
        // Only turning angry restarts the meow; after calming down, the short delay already chosen
        // simply runs out.
        if (_angry && !wasAngry)
            RestartMeow();
    }

    private void UpdateAnimation()
    {
        float distance = _agent.RemainingDistance;
        _animator.Set("hissing", _shouldHiss);
        // At a distance of 4 or less it stands, at 10 it walks, at 20 it runs; hissing rules out
        // both movements.
        _animator.Set("running", !_shouldHiss && distance > RUN_DISTANCE);
        _animator.Set("walking", !_shouldHiss && distance is > WALK_DISTANCE and <= RUN_DISTANCE);
        _animator.Set("walkSpeedMult", Player.Aiming ? 0.5f : 1);
    }

    /// <summary>Moves it to a place near the player but out of his sight when it was left behind, for example by a door.</summary>
    private void CatchUp()
    {
        // Looks 40 units from the player toward the cat, so that it returns from the side where it
        // was lost. Without a walkable place there, or a way from it, the cat goes straight to the
        // player's side.
        var way = Misc.Normalize(Transform.Position - Player.Transform.Position);
        bool isNear = Navigation.Nearest(Player.Transform.Position + way * OUT_OF_SIGHT, WALK_DISTANCE, out var place) && Navigation.Way(place, SidePoint, []);
        _agent.Warp(isNear ? place : SidePoint);
    }

    /// <summary>The clip sets its speed, the agent its direction.</summary>
    private void OnCustomAnimatorMove(Vector3 moved) =>
        _agent.Velocity = IsFar ? moved * (_rootMotionCustomMultiplier / Time.Delta) : Vector3.Zero;

    protected override void OnFrame()
    {
        // Must run before the return below, since it also hands turning back to the agent.
        FaceEnemy();
        // Anger also halts _canBePetCounter, so the pause after stroking lasts 15 calm seconds.
        if (_angry || !_agent.IsOnGrid)
            return;
        _canBePetCounter += Time.Delta;
        Idle();
        Dig();
    }

    private void FaceEnemy()
    {
        bool faces = _shouldHiss && IsAlive(_closestEnemy);
        // Agent and code must not both turn the body, so the agent yields while the cat faces an
        // enemy.
        _agent.TurnsBody = !faces;
        if (faces)
            Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Angle.Look((_closestEnemy!.Transform.Position - Transform.Position) with { Y = 0 }), Math.Min(1, TURN_SPEED * Time.Delta));
    }

    /// <summary>It can only be used when nothing else is near, and not again right after it was stroked.</summary>
    private IEnumerator<Wait> UpdateLayer()
    {
        while (true)
        {
            // Looks around both cat and player, so that the cat does not take the use key from a
            // machine or turret.
            bool isFree = !_angry && _canBePetCounter >= CAN_BE_PET_THRESHOLD && !IsOtherNear(Transform) && !IsOtherNear(Player.Transform);
            Object.Layer = Layers.Number(isFree ? "Interactables" : "Default");
            yield return Wait.Seconds(CHECK_INTERACTABLES_INTERVAL);
        }
    }

    private bool IsOtherNear(Transform place)
    {
        Physics.OverlapSphere(place.Position, CHECK_INTERACTABLES_RADIUS, Layers.Mask("Interactables", "Turrets"), _interactablesColliders);
        // Leaves out the cat itself, which is found too while on the Interactables layer and would
        // otherwise switch itself off.
        return _interactablesColliders.Exists(other => other.GetAbove<AbstractInteractable>() is { Disabled: false } found && found != this);
    }
}
