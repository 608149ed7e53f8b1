namespace Drossen;

/// Two leaves that make way for whoever comes, and shut behind the last. Switches and waves may lock it.
public class Door : Component
{
    public enum STATUS { CLOSED, OPEN }
    public enum WAY { SLIDE, SINK, SWING }

    private const float SHAKE_FORCE = 0.25f, SWING_ANGLE = 96, SILENCE = 6;

    internal SceneObject _doorLeft = null!, _doorRight = null!;
    /// Apart, into the ground, or like a gate.
    internal WAY _way;
    internal float _openingRange, _openCloseDuration = 1;
    /// Their second material tells whether one gets through.
    internal List<Renderer> _lamps = [];
    internal Material _freeLamp = GameData.lampFreeMaterial;
    internal DoorSensor _sensorPlayer = null!, _sensorEnemies = null!;
    internal AudioSource _audioSource = null!;
    internal string _audioClipName = "";
    internal List<BaseSwitch> _switchesListened = [];
    internal bool _autoInit, _startOpen, _shakeCamera;
    /// From the start, until a switch or something else unlocks it.
    internal bool _locked;
    internal Obstacle _obstacle = null!;

    private readonly HashSet<SceneObject> _sensored = [];
    private string? _waveListenedId;
    private Vector3 _originalPositionLeft, _originalPositionRight;
    /// 0 is shut, 1 open.
    private float _gap;
    /// Gates swing away from who opens them.
    private float _ahead = 1;
    private Routine? _move;
    private Countdown _told;

    public STATUS status { get; private set; }

    /// The crowd walks through doors that will open for it, and round those that won't.
    internal bool IsLocked
    {
        get => _obstacle.Enabled;
        private set
        {
            _obstacle.Enabled = value;
            foreach (var lamp in _lamps)
                lamp.Materials = [null, value ? GameData.lampLockedMaterial : _freeLamp];
        }
    }

    protected override void OnCreate()
    {
        if (_autoInit)
            Init();
    }

    public void Init()
    {
        if (!_startOpen)
        {
            _sensorPlayer.OnTriggerStart.Add(OnSensorPlayerTriggerStart);
            _sensorPlayer.OnTriggerStop.Add(OnSensorPlayerTriggerStop);
            _sensorEnemies.OnTriggerStart.Add(OnSensorEnemiesTriggerStart);
            _sensorEnemies.OnTriggerStop.Add(OnSensorEnemiesTriggerStop);
        }
        EventManager.OnEnemyKilled.Add(CheckSensoredKilled);
        _originalPositionLeft = _doorLeft.Transform.LocalPosition;
        _originalPositionRight = _doorRight.Transform.LocalPosition;
        IsLocked = _locked || _switchesListened.Count > 0;
        foreach (var listened in _switchesListened)
            listened.OnSwitchStateChange.Add(OnSwitchStateChange);
        if (_startOpen)
            StartOpening(immediate: true);
    }

    /// Locked from the start of a wave to its end, or nearly.
    public void SetWaveListened(string id, bool ninetyPercent)
    {
        _waveListenedId = id;
        EventManager.OnWaveTriggered.Add(OnWaveTriggered);
        (ninetyPercent ? EventManager.OnWaveNinetyPercent : EventManager.OnWaveEnd).Add(UnlockAndReOpen);
    }

    /// What one sees in the same room speaks for itself, and who used it already must not look for another one: something else shut the door.
    private bool IsToBeSought(BaseSwitch listened)
    {
        if (listened.disabled || Camera.Main is not { } camera)
            return false;
        var at = camera.ToScreen(listened.Transform.Position);
        return listened.Object.Root != Object.Root || !new Rect(default, new(Display.Width, Display.Height)).Contains(new(at.X, at.Y));
    }

    private static bool IsPlayers(SceneObject o) => o.Layer == Layers.Number("Player") || o.Tag == "StrayCat";

    private void OnSensorPlayerTriggerStart(SceneObject o)
    {
        if (!IsPlayers(o))
            return;
        if (IsLocked && !_told.IsRunning)
        {
            _told.Start(SILENCE);
            SfxManager.Instance.PlayOneShot(_audioSource, "Environment/door-locked");
            if (_switchesListened.Count > 0 && _switchesListened.TrueForAll(IsToBeSought))
                FloatingNotification.Say(GameData.locale.remoteDoorMessage, Object);
        }
        Enter(o);
    }

    private void OnSensorEnemiesTriggerStart(SceneObject o)
    {
        if (o.Layer == Layers.Number("Enemies") && o.Get<AbstractEnemy>() is { life: > 0 })
            Enter(o);
    }

    private void OnSensorPlayerTriggerStop(SceneObject o)
    {
        if (IsPlayers(o))
            Leave(o);
    }

    private void OnSensorEnemiesTriggerStop(SceneObject o)
    {
        if (o.Layer == Layers.Number("Enemies"))
            Leave(o);
    }

    /// Where it dies in the doorway, nobody leaves it.
    private void CheckSensoredKilled(SceneObject enemy)
    {
        if (_sensored.Contains(enemy))
            Leave(enemy);
    }

    /// A locked door knows, too, who stands at it: once it is unlocked it must not shut in his face behind somebody else.
    private void Enter(SceneObject o)
    {
        if (!_sensored.Add(o) || IsLocked)
            return;
        if (_gap == 0)
            _ahead = Transform.ToLocal(o.Transform.Position).Z < 0 ? 1 : -1;
        StartOpening();
    }

    private void Leave(SceneObject o)
    {
        _sensored.Remove(o);
        _sensored.RemoveWhere(other => !IsAlive(other) || !other.IsActive || other.Get<AbstractEnemy>() is { life: <= 0 });
        if (_sensored.Count == 0 && !IsLocked)
            StartClosing();
    }

    /// One switch settles them all.
    private void OnSwitchStateChange()
    {
        Unlock();
        SfxManager.Instance.PlayOneShot(_audioSource, "Environment/door-unlocks");
        FloatingNotification.Say(GameData.locale.doorUnlocked, Object);      // it may lie outside the picture
        foreach (var listened in _switchesListened)
            if (!listened.disabled)
                listened.SetAsUsed();
    }

    private void OnWaveTriggered(string waveId)
    {
        if (waveId == _waveListenedId)
            Lock();
    }

    private void UnlockAndReOpen(string waveId)
    {
        if (waveId == _waveListenedId)
            Unlock();
    }

    /// Shuts for good.
    public void Lock()
    {
        IsLocked = true;
        StartClosing();
    }

    /// And opens.
    public void Unlock()
    {
        IsLocked = false;
        FloatingNotificationManager.Withdraw(GameData.locale.remoteDoorMessage);
        StartOpening();
    }

    private void StartOpening(bool immediate = false)
    {
        if (status == STATUS.OPEN)
            return;
        status = STATUS.OPEN;
        Start(Open(immediate));
    }

    private void StartClosing()
    {
        if (status == STATUS.CLOSED)
            return;
        status = STATUS.CLOSED;
        Start(Close());
    }

    /// From wherever the leaves are.
    private void Start(IEnumerator<Wait> movement)
    {
        Stop(_move);
        _move = Run(movement);
    }

    protected virtual IEnumerator<Wait> Open(bool immediate)
    {
        if (!immediate)
            Sound();
        return Move(1, immediate ? 0 : _openCloseDuration, Easing.EaseOutExpo);
    }

    protected virtual IEnumerator<Wait> Close()
    {
        yield return Wait.Frame;
        Sound();
        yield return Wait.For(Move(0, _openCloseDuration, Easing.EaseInOutExpo));
    }

    private void Sound()
    {
        SfxManager.Instance.PlayOneShot(_audioSource, _audioClipName);
        if (_shakeCamera)
            EventManager.OnShakeRequest.Dispatch(SHAKE_FORCE, _openCloseDuration + 0.25f);
    }

    private IEnumerator<Wait> Move(float to, float duration, Func<float, float, float, float> ease)
    {
        float from = _gap;
        for (float t = 0; t < 1 && duration > 0; t += Time.Delta / duration)
        {
            Part(ease(from, to, t));
            yield return Wait.Frame;
        }
        Part(to);
    }

    private void Part(float gap)
    {
        _gap = gap;
        Place(_doorLeft, _originalPositionLeft, -1);
        Place(_doorRight, _originalPositionRight, 1);
    }

    /// <param name="side">To its right or left.</param>
    private void Place(SceneObject leaf, Vector3 shut, float side)
    {
        float range = _openingRange * _gap;
        leaf.Transform.LocalPosition = shut + _way switch
        {
            WAY.SLIDE => new(range * side, 0, 0),
            WAY.SINK => new(0, -range, 0),
            _ => Swing(leaf, side),
        };
        // What slides pushes people aside until it is in the wall, where it would push them through; what swings or sinks would crush them.
        leaf.Get<Collider>()!.Enabled = _way == WAY.SLIDE ? _gap < 1 : _gap == 0;
    }

    /// About its outer edge.
    private Vector3 Swing(SceneObject leaf, float side)
    {
        float angle = SWING_ANGLE * _gap * side * _ahead;
        leaf.Transform.LocalAngles = new(0, (side < 0 ? 180 : 0) + angle, 0);
        var (sin, cos) = Angle.SinCos(angle);
        return new Vector3(side * (1 - cos), 0, side * sin) * _openingRange;
    }
}
