/*
 * Builds the camera's place, angles and field of view at each physics step from a followed point
 * and several separate offsets and increments. Event handlers and the routines they start mostly
 * change those parts, and Follow adds them up. Nothing moves until OnLevelStart has set the
 * player, and OnPreLevelScreenAppear takes him away again. A close-up is the exception: while
 * GameData.CameraClosingUp is set, Follow takes the place from the CloseUp routine, which writes
 * the field of view itself.
 */
namespace Drossen;

/// <summary>The camera of a level. It follows the player from above, moves towards the place that he aims at, zooms and shakes.</summary>
public sealed partial class InGameMainCamera : Component
{
    private const float
        DEATH_CLOSE_UP_DURATION = 1, DEATH_CLOSE_UP_FOV_VALUE = 40, BOSS_CLOSE_UP_DURATION = 1, RETURN_TO_PLAYER_DURATION = 1,
        SHAKE_3D_MIN_DISTANCE_FROM_PLAYER = 20, SHAKE_3D_MAX_DISTANCE_FROM_PLAYER = 100,
        AIM_FOV_INCREMENT = 10, AIM_FOV_INCREMENT_DURATION = 1, TURRET_USE_AIM_FOV_INCREMENT = 25, TURRET_AIM_FOV_INCREMENT_DURATION = 3,
        TURRET_USE_FORWARD_OFFSET = 10, TURRET_USE_FORWARD_OFFSET_SPEED = 3,
        SIN_COS_OFFSET_SPEED = 0.7f, SIN_COS_OFFSET_RADIUS_X = 0.4f, SIN_COS_OFFSET_RADIUS_Y = 0.6f,
        MANUAL_ZOOM_STEP_DEGREES = 10, MANUAL_ZOOM_SPEED = 6;
    private const int MAX_MANUAL_ZOOM_STEP = 2, GLOBAL_CAMERA_ROTATION_Y_MAX_STEPS = 3, GLOBAL_CAMERA_ROTATION_Y_STEP_DEGREES = 5;

    private static InGameMainCamera? _instance;
    internal Camera _camera = null!;

    private PlayerMain? _playerMain;
    private Vector3 _closingUpPosition, _shakeOffset, _sinCosOffset, _turretUseForwardOffset, _followed;
    private bool _followsTurret;
    /// <summary>
    /// Parts of the field of view in degrees, each with its own writer, so that level default,
    /// requested zoom, aiming and manual zoom can change at the same time without overwriting one
    /// another.
    /// </summary>
    private float _defaultFOV, _zoomFovIncrement, _aimFovIncrement, _manualZoomValue;
    private float _defaultY, _yIncrement;
    private float _sinCosOffsetAngleX, _sinCosOffsetAngleY;
    private int _manualZoomStep;
    private Jolt _jolt = null!;
    private Routine? _zoom, _widen, _closeUp;

    public static InGameMainCamera Instance => Single.Of(ref _instance, "UI/InGameMainCamera");

    public Camera Camera => _camera;

    protected override void OnCreate()
    {
        // The camera outlives a level, so the handlers below are added once and OnLevelStart has
        // to reset what a level leaves behind.
        Object.Keep();
        Transform.Smooth = true;
        _camera.Object.Active = false;
        // The shake's two axes become x and z, so it moves the camera along the ground and leaves
        // its height alone.
        _jolt = new(this, offset => _shakeOffset = new(offset.X, 0, offset.Y));
        EventManager.OnLevelStart.Add(OnLevelStart);
        EventManager.OnGameOver.Add(OnGameOver);
        EventManager.OnPreLevelScreenAppear.Add(OnPreLevelScreenAppear);
        EventManager.OnShakeRequest.Add((force, duration) => _jolt.Start(force, duration));
        EventManager.On3DShakeRequest.Add(On3DShakeRequest);
        EventManager.OnShakeImmediateStopRequest.Add(() => _jolt.Stop());
        EventManager.OnCameraZoomRequest.Add(OnCameraZoomRequest);
        EventManager.OnLeavingGame.Add(Object.Destroy);
        EventManager.OnPlayerAimStart.Add(OnPlayerAimStart);
        EventManager.OnPlayerAimEnd.Add(OnPlayerAimEnd);
        EventManager.OnPlayerUseTurretRequest.Add(OnPlayerUseTurretRequest);
        EventManager.OnPlayerUseTurretCancel.Add(OnPlayerUseTurretCancel);
        EventManager.OnBossTrigger.Add(OnBossTrigger);
        EventManager.OnBossIntroEnd.Add(OnBossIntroEnd);
        GameData.ZoomType.Changed.Add(OnZoomTypeOptionChange);
        PrepareEffects();
    }

    protected override void OnPhysics()
    {
        // The methods below use _playerMain without a check of their own and rely on this one.
        if (!IsAlive(_playerMain))
            return;
        Follow();
        LookAheadOnTurret();
        Sway();
    }

    protected override void OnFrame()
    {
        // With Time.Delta at 0 the zoom could not move, but key presses would still change the
        // step; hence the last condition.
        if (GameData.ZoomType == 1 && !LootViewer.IsShown && !GameData.CameraClosingUp && !GameData.GameOver && Time.Delta > 0)
            ZoomByHand();
    }

    private void Follow()
    {
        // Must come before the sum below: when the followed point changes, this call corrects
        // _turretUseForwardOffset, and the sum has to contain that correction in the same step, or
        // the camera would jump.
        var player = FindFollowed();
        var offsets = _shakeOffset + _sinCosOffset + _turretUseForwardOffset;
        if (GameData.CameraClosingUp)
        {
            // The offsets still apply here, so a shake is visible during a close-up too.
            Transform.Position = _closingUpPosition + offsets;
            // Leaving here keeps the angles as they are and leaves the field of view to CloseUp;
            // the sum at the end of this method would overwrite it.
            return;
        }
        var sight = _playerMain!.SightIncrement;
        Transform.Position = new Vector3(player.X, _defaultY + _yIncrement, player.Z) + LookAtFirst(player) + LeanToBoss(player) + offsets;
        Transform.LocalAngles = new(GameData.GroundHeel.X - sight.Z, GameData.GlobalCameraRotationY, GameData.GroundHeel.Y + sight.X);
        _camera.FieldOfView = _defaultFOV + _zoomFovIncrement + _aimFovIncrement + _manualZoomValue;
    }

    /// <summary>The point to follow. While the player uses a turret this is the turret, since he moves round it; the camera glides from one to the other.</summary>
    private Vector3 FindFollowed()
    {
        // When the followed point changes, the distance between the old and the new one goes into
        // the offset. With the player at x = 8 and the turret at x = 10, the offset gets -2, so
        // the camera stays at 8 and LookAheadOnTurret then eases the difference away.
        bool usesTurret = _playerMain!.UsingTurret;
        var place = (usesTurret ? _playerMain.Object.Parent! : _playerMain.Object).Transform.Position;
        if (usesTurret != _followsTurret)
            _turretUseForwardOffset += _followed - place;
        (_followsTurret, _followed) = (usesTurret, place);
        return place;
    }

    /// <summary>Moves the camera towards the pointer, not in the direction of the barrel: the barrel follows the pointer's place in the world, which moves with the camera.</summary>
    private void LookAheadOnTurret()
    {
        var way = !_playerMain!.UsingTurret ? Vector3.Zero
            : Input.LastController == Controller.Gamepad ? _playerMain.Transform.Forward
            : Controls.OnGround(Controls.PointerFromMiddle);
        // The exponential makes the glide independent of the step length. A step of 0.02 s covers
        // 1 - exp(-0.06), about 6% of what remains, and after one second about 5% is left. Off the
        // turret the target is zero, so the same line brings the camera back to the player.
        _turretUseForwardOffset = Vector3.Lerp(_turretUseForwardOffset, way * TURRET_USE_FORWARD_OFFSET, 1 - MathF.Exp(-TURRET_USE_FORWARD_OFFSET_SPEED * Time.Step));
    }

    /// <summary>
    /// Moves the camera up to 0.4 along x and 0.6 along z. Each angle grows by its own random 0.7
    /// to 0.95 radians per second, so the two drift apart and the path doesn't repeat as a fixed
    /// ellipse. In a close-up the last offset is held.
    /// </summary>
    private void Sway()
    {
        if (GameData.CameraClosingUp)
            return;
        _sinCosOffset = new(MathF.Cos(_sinCosOffsetAngleX) * SIN_COS_OFFSET_RADIUS_X, 0, MathF.Sin(_sinCosOffsetAngleY) * SIN_COS_OFFSET_RADIUS_Y);
        _sinCosOffsetAngleX += (SIN_COS_OFFSET_SPEED + Rng.Range(0, 0.25f)) * Time.Step;
        _sinCosOffsetAngleY += (SIN_COS_OFFSET_SPEED + Rng.Range(0, 0.25f)) * Time.Step;
    }

    /// <summary>
    /// Picks a step from -2 (near) to 2 (wide) and eases towards 10 degrees for each step. The axis
    /// counts in each frame in which it isn't 0, so holding it soon reaches the limit.
    /// </summary>
    private void ZoomByHand()
    {
        float axis = Input.RawAxis("ManualZoomAxis");
        if (axis > 0 || Input.Pressed("ManualZoomButtonIn"))
            _manualZoomStep = Math.Max(_manualZoomStep - 1, -MAX_MANUAL_ZOOM_STEP);
        if (axis < 0 || Input.Pressed("ManualZoomButtonOut"))
            _manualZoomStep = Math.Min(_manualZoomStep + 1, MAX_MANUAL_ZOOM_STEP);
        // At step 2 and a frame of 1/60 s, a tenth of the missing 20 degrees is added, thus 2. The
        // clamp keeps a long frame from overshooting the target.
        _manualZoomValue += (_manualZoomStep * MANUAL_ZOOM_STEP_DEGREES - _manualZoomValue) * Math.Clamp(Time.Delta * MANUAL_ZOOM_SPEED, 0, 1);
    }

    private void OnLevelStart()
    {
        _playerMain = PlayerMain.Instance;
        _defaultFOV = GameData.LevelData.cameraDefaultFOV;
        _defaultY = GameData.LevelData.cameraDefaultY;
        // _manualZoomStep is kept, so a manual zoom chosen earlier eases in again from the default
        // view.
        _zoomFovIncrement = _yIncrement = _aimFovIncrement = _manualZoomValue = 0;
        _turretUseForwardOffset = default;
        _followsTurret = false;
        (_boss, _lean) = (null, default);
        // The upper bound of Range is exclusive, hence the + 1: whole steps from -3 to 3 give a
        // turn of -15 to 15 degrees.
        GameData.GlobalCameraRotationY = GLOBAL_CAMERA_ROTATION_Y_STEP_DEGREES * Rng.Range(-GLOBAL_CAMERA_ROTATION_Y_MAX_STEPS, GLOBAL_CAMERA_ROTATION_Y_MAX_STEPS + 1);
        var player = _playerMain.Transform.Position;
        PrepareFirstLook();
        Transform.Position = new Vector3(player.X, _defaultY, player.Z) + _firstLook;
        // Switched on only after it has been placed, so that the first picture isn't taken from
        // where the last level ended.
        _camera.Object.Active = true;
        FlashNoise();
    }

    private void OnPreLevelScreenAppear()
    {
        _camera.Object.Active = false;
        StopCameraRain();
        // Makes OnPhysics idle until the next OnLevelStart.
        _playerMain = null;
    }

    private void On3DShakeRequest(SceneObject source, float force, float duration)
    {
        float distance = Vector3.Distance(source.Transform.Position, PlayerMain.Instance.Transform.Position);
        // Full force up to a distance of 20, then 1 - distance / 100: 0.4 at 60, and 0 from 100
        // on. A force of 0 starts nothing, since Jolt ignores what doesn't exceed the running
        // shake.
        float ratio = distance <= SHAKE_3D_MIN_DISTANCE_FROM_PLAYER ? 1 : Math.Max(0, 1 - distance / SHAKE_3D_MAX_DISTANCE_FROM_PLAYER);
        _jolt.Start(force * ratio, duration);
    }

    private void OnCameraZoomRequest(int zoomIncrement, float zoomDuration)
    {
        if (GameData.ZoomType == 1)
            return;
        Stop(_zoom);
        _zoom = Run(ZoomCamera(zoomIncrement, zoomDuration));
    }

    /// <summary>
    /// The increment is a target, not something to add: after a zoom to 10, another request for 10
    /// changes nothing and 0 returns to the level's default. It serves both as degrees and as
    /// height. The start values are read at the call, so a zoom that was cut short continues from
    /// where it stood.
    /// </summary>
    private IEnumerator<Wait> ZoomCamera(int zoomIncrement, float zoomDuration)
    {
        var (fov, y) = (_zoomFovIncrement, _yIncrement);
        return Change.Over(zoomDuration, t =>
        {
            _zoomFovIncrement = Easing.EaseInOutSine(fov, zoomIncrement, t);
            _yIncrement = Easing.EaseInOutSine(y, zoomIncrement, t);
        });
    }

    private void OnZoomTypeOptionChange()
    {
        // Stopped before the values are cleared, or the running zoom would write them again.
        Stop(_zoom);
        _manualZoomValue = _manualZoomStep = 0;
        _zoomFovIncrement = _yIncrement = 0;
    }

    private void OnPlayerAimStart() => Widen(AIM_FOV_INCREMENT, AIM_FOV_INCREMENT_DURATION);
    private void OnPlayerAimEnd() => Widen(0, AIM_FOV_INCREMENT_DURATION);
    private void OnPlayerUseTurretCancel() => Widen(0, TURRET_AIM_FOV_INCREMENT_DURATION);

    private void OnPlayerUseTurretRequest(SceneObject turret) => Widen(TURRET_USE_AIM_FOV_INCREMENT, TURRET_AIM_FOV_INCREMENT_DURATION);

    /// <summary>
    /// Aiming and turret share one increment and one routine, so the last call wins. If aiming ends
    /// when 6 of its 10 degrees are reached, the way back starts at 6 and still takes the full
    /// duration.
    /// </summary>
    private void Widen(float degrees, float duration)
    {
        Stop(_widen);
        _widen = Run(UpdateAimFovIncrement(degrees, duration));
    }

    private IEnumerator<Wait> UpdateAimFovIncrement(float finalValue, float transitionDuration)
    {
        float start = _aimFovIncrement;
        return Change.Over(transitionDuration, t => _aimFovIncrement = Easing.EaseOutExpo(start, finalValue, t));
    }

    private void OnGameOver()
    {
        // A close-up adds this offset to its place, so one left from a turret would put the body
        // off centre.
        _turretUseForwardOffset = default;
        CloseIn(PlayerMain.Instance.Transform.Position, DEATH_CLOSE_UP_FOV_VALUE, DEATH_CLOSE_UP_DURATION, () => FlashNoise(FadeToReload));
    }

    private void OnBossTrigger(AbstractBoss boss, Vector3 cameraOffset, float fov, bool purgeOtherEnemies)
    {
        _boss = boss;
        // Without a callback nothing clears CameraClosingUp when the camera arrives: it stays on
        // the boss until OnBossIntroEnd.
        LookElsewhere(boss.Transform.Position + cameraOffset, fov, BOSS_CLOSE_UP_DURATION, null);
    }

    /// <summary>
    /// The flag is cleared only after the way back, so Follow takes over when the camera is over
    /// the player again.
    /// </summary>
    private void OnBossIntroEnd() =>
        LookElsewhere(PlayerMain.Instance.Transform.Position, _defaultFOV + _zoomFovIncrement + _aimFovIncrement, RETURN_TO_PLAYER_DURATION, () => GameData.CameraClosingUp = false);

    /// <summary>Does nothing after the player's death: what follows it waits until the camera is close to the body.</summary>
    private void LookElsewhere(Vector3 position, float fov, float duration, Action? callback)
    {
        if (!GameData.GameOver)
            CloseIn(position, fov, duration, callback);
    }

    /// <summary>Moves the camera to a place, and holds it and the player until `GameData.CameraClosingUp` is cleared. A new close-up ends the last one.</summary>
    private void CloseIn(Vector3 position, float fov, float duration, Action? callback)
    {
        // Stopping the routine also drops its callback, so an interrupted close-up never runs what
        // should have followed it.
        Stop(_closeUp);
        _closeUp = Run(CloseUp(position, fov, duration, callback));
    }

    private IEnumerator<Wait> CloseUp(Vector3 position, float fovValue, float duration, Action? callback)
    {
        GameData.CameraClosingUp = true;
        var start = Transform.Position;
        // The height stays the same: the camera only slides sideways, and the field of view alone
        // brings the target nearer.
        var end = position with { Y = start.Y };
        float startFov = _camera.FieldOfView;
        yield return Wait.For(Change.Over(duration, t =>
        {
            _closingUpPosition = Easing.VectorEaseOutExpo(start, end, t);
            _camera.FieldOfView = Easing.EaseOutExpo(startFov, fovValue, t);
        }));
        callback?.Invoke();
    }
}
