namespace Drossen;

/// <summary>Two leaves that make way for whoever comes, and shut behind the last. Switches and waves may lock it.</summary>
public partial class Door : Component
{
    public enum State { CLOSED, OPEN }

    private const float SILENCE = 6;

    /// <summary>Their second material tells whether one gets through.</summary>
    internal List<Renderer> _lamps = [];
    internal Material _freeLamp = SharedMaterials.LampFreeMaterial;
    internal DoorSensor _sensorPlayer = null!, _sensorEnemies = null!;
    internal AudioSource _audioSource = null!;
    internal string _audioClipName = "";
    internal List<BaseSwitch> _switchesListened = [];
    internal bool _autoInit, _startOpen, _shakeCamera;
    /// <summary>From the start, until a switch or something else unlocks it.</summary>
    internal bool _locked;
    internal Obstacle _obstacle = null!;

    private readonly HashSet<SceneObject> _sensored = [];
    private string? _waveListenedId;
    private Countdown _told;

    public State Status { get; private set; }

    /// <summary>Enemies plan their ways through doors that open for them, and round locked ones.</summary>
    internal bool IsLocked
    {
        get => _obstacle.Enabled;
        private set
        {
            _obstacle.Enabled = value;
            foreach (var lamp in _lamps)
                lamp.Materials = [null, value ? SharedMaterials.LampLockedMaterial : _freeLamp];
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

    /// <summary>Locks it from the start of a wave to its end, or until 90 percent of the wave are dead.</summary>
    public void SetWaveListened(string id, bool ninetyPercent)
    {
        _waveListenedId = id;
        EventManager.OnWaveTriggered.Add(OnWaveTriggered);
        (ninetyPercent ? EventManager.OnWaveNinetyPercent : EventManager.OnWaveEnd).Add(UnlockAndReOpen);
    }

    /// <summary>Whether the map should show the switch of this door: not if it is used already, or visible from here.</summary>
    private bool IsToBeSought(BaseSwitch listened)
    {
        if (listened.Disabled || Camera.Main is not { } camera)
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
                FloatingNotification.Say(GameData.Locale.remoteDoorMessage, Object);
        }
        Enter(o);
    }

    private void OnSensorEnemiesTriggerStart(SceneObject o)
    {
        if (o.Layer == Layers.Number("Enemies") && o.Get<AbstractEnemy>() is { Life: > 0 })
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

    /// <summary>An enemy that dies in the doorway never leaves the sensor by itself.</summary>
    private void CheckSensoredKilled(SceneObject enemy)
    {
        if (_sensored.Contains(enemy))
            Leave(enemy);
    }

    /// <summary>Locked doors keep track of who stands at them too, so that they stay open for him once they are unlocked.</summary>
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
        _sensored.RemoveWhere(other => !IsAlive(other) || !other.IsActive || other.Get<AbstractEnemy>() is { Life: <= 0 });
        if (_sensored.Count == 0 && !IsLocked)
            StartClosing();
    }

    /// <summary>One of its switches is enough to unlock it.</summary>
    private void OnSwitchStateChange()
    {
        Unlock();
        SfxManager.Instance.PlayOneShot(_audioSource, "Environment/door-unlocks");
        FloatingNotification.Say(GameData.Locale.doorUnlocked, Object);      // the door may be outside the picture
        foreach (var listened in _switchesListened)
            if (!listened.Disabled)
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

    /// <summary>Closes and locks it.</summary>
    public void Lock()
    {
        IsLocked = true;
        StartClosing();
    }

    /// <summary>Unlocks and opens it.</summary>
    public void Unlock()
    {
        IsLocked = false;
        FloatingNotificationManager.Withdraw(GameData.Locale.remoteDoorMessage);
        StartOpening();
    }
}
