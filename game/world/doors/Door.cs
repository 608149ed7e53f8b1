namespace Drossen;

/// Two leaves that slide apart for whoever comes, and shut behind the last. Switches and waves may lock it.
public class Door : Component
{
    public enum STATUS { CLOSED, OPEN }

    private const float SHAKE_FORCE = 0.25f;

    internal SceneObject _doorLeft = null!, _doorRight = null!;
    internal float _openingRange, _openCloseDuration = 1;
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
    private Routine? _move;

    public STATUS status { get; private set; }

    /// The crowd walks through doors that will open for it, and round those that won't.
    private bool IsLocked { get => _obstacle.Enabled; set => _obstacle.Enabled = value; }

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

    private static bool IsPlayers(SceneObject o) => o.Layer == Layers.Number("Player") || o.Tag == "StrayCat";

    private void OnSensorPlayerTriggerStart(SceneObject o)
    {
        if (IsPlayers(o))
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

    private void Enter(SceneObject o)
    {
        if (!IsLocked && _sensored.Add(o) && _sensored.Count == 1)
            StartOpening();
    }

    /// Also who was there before the door was unlocked.
    private void Leave(SceneObject o)
    {
        if (IsLocked)
            return;
        _sensored.Remove(o);
        _sensored.RemoveWhere(other => !IsAlive(other) || !other.IsActive || other.Get<AbstractEnemy>() is { life: <= 0 });
        if (_sensored.Count == 0)
            StartClosing();
    }

    /// One switch settles them all.
    private void OnSwitchStateChange()
    {
        Unlock();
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
        _sensored.Clear();
        StartClosing();
    }

    /// And opens.
    public void Unlock()
    {
        IsLocked = false;
        StartOpening();
    }

    private void StartOpening(bool immediate = false)
    {
        if (status == STATUS.OPEN)
            return;
        status = STATUS.OPEN;
        Move(Open(immediate));
    }

    private void StartClosing()
    {
        if (status == STATUS.CLOSED)
            return;
        status = STATUS.CLOSED;
        Move(Close());
    }

    /// From wherever the leaves are.
    private void Move(IEnumerator<Wait> movement)
    {
        Stop(_move);
        _move = Run(movement);
    }

    protected virtual IEnumerator<Wait> Open(bool immediate)
    {
        if (!immediate)
            Sound();
        var range = new Vector3(_openingRange, 0, 0);
        return Slide(_originalPositionLeft - range, _originalPositionRight + range, immediate ? 0 : _openCloseDuration, Easing.VectorEaseOutExpo);
    }

    protected virtual IEnumerator<Wait> Close()
    {
        yield return Wait.Frame;
        Sound();
        for (var slide = Slide(_originalPositionLeft, _originalPositionRight, _openCloseDuration, Easing.VectorEaseInOutExpo); slide.MoveNext();)
            yield return slide.Current;
    }

    private void Sound()
    {
        SfxManager.Instance.PlayOneShot(_audioSource, _audioClipName);
        if (_shakeCamera)
            EventManager.OnShakeRequest.Dispatch(SHAKE_FORCE, _openCloseDuration + 0.25f);
    }

    private IEnumerator<Wait> Slide(Vector3 left, Vector3 right, float duration, Func<Vector3, Vector3, float, Vector3> ease)
    {
        var (startLeft, startRight) = (_doorLeft.Transform.LocalPosition, _doorRight.Transform.LocalPosition);
        for (float t = 0; t < 1; t += Time.Delta / duration)
        {
            _doorLeft.Transform.LocalPosition = ease(startLeft, left, t);
            _doorRight.Transform.LocalPosition = ease(startRight, right, t);
            yield return Wait.Frame;
        }
        _doorLeft.Transform.LocalPosition = left;
        _doorRight.Transform.LocalPosition = right;
    }
}
