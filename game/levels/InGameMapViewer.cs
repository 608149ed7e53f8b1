/*
 * Shows the level through a camera that looks straight down, and lets the player pan, zoom and
 * write notes. OnOpen centres the camera on the player, gathers signs and names once, and lays out
 * legend and signs. OnFrame handles typing or a right click first; it moves the map and places the
 * signs anew only while no note is being written. TypingTooltip switches between these two modes,
 * so whatever ends a note must clear it. Notes outlast the closing of the map: they are only
 * hidden, until the level or the game ends.
 */
namespace Drossen;

/// <summary>The map: the floors from above, with typed notes. Time stands still while it is open, so all of it runs on real time.</summary>
public sealed class InGameMapViewer : InGameOverview
{
    /// <summary>
    /// Notes measure their scale against this: at 62 they have their original size, at 110 about
    /// 1.77 times that, to make up for the wider view.
    /// </summary>
    public const float DEFAULT_FOV = 62;
    private const float
        PLAYER_MARKER_BLINK_INTERVAL = 0.5f, SIGNAL_STRENGTH_UPDATE_INTERVAL = 1,
        ZOOM_SPEED = 160, MIN_FOV = 40, MAX_FOV = 110, PAN_SPEED = 60, LONGEST_RAY = 1000, ROUND_TEXTS = 0.015f;
    /// <summary>A step of the wheel counts like a stick that is held for so long.</summary>
    private const float WHEEL_STEP = 1 / 30f;

    private static InGameMapViewer? _instance;
    internal Camera _camera = null!;
    /// <summary>The marker of the player and its light. Only the light blinks, so that the marker can always be found.</summary>
    internal SceneObject _playerMarker = null!, _playerMarkerLight = null!, _tooltipHint = null!;
    internal Label _miscLabel = null!, _levelInfoLabel = null!, _taskLabel = null!;
    internal AudioSource _audioSource = null!;
    /// <summary>One row for each kind of sign, shown while there is one.</summary>
    internal readonly List<(MapSign.Kind Kind, Element Row)> _legend = [];
    internal float _legendStep;
    private readonly List<InGameMapViewerTooltip> _tooltips = [];
    /// <summary>Between frame and foot.</summary>
    internal Element _picture = null!;
    internal Element _legendPanel = null!;
    /// <summary>Those that stand over the map.</summary>
    internal Label[] _texts = [];
    /// <summary>
    /// Two records of taken places: the first has no limits, the second ends at the picture's edge
    /// and also holds legend and texts.
    /// </summary>
    private readonly MapPlaces _onMap = new(), _onScreen = new();
    private List<MapSign> _signs = [];
    private List<LevelNames> _names = [];
    private readonly List<MapSign> _waiting = [];
    private readonly List<SceneObject> _unseen = [];
    /// <summary>The point of the ground that the mouse holds.</summary>
    private Vector3 _startMousePos;
    private bool _isGrabbed;
    private string _signalStrength = "";
    /// <summary>
    /// Whether the map moved in the frame before; Click needs it to bridge a single still frame.
    /// </summary>
    private bool _wasMoving;

    public static InGameMapViewer Instance => Single.Of(ref _instance, "UI/InGameMapViewer");

    public override KeysHint.HintedAction[] Hints => [KeysHint.HintedAction.MAP_NAVIGATION, KeysHint.HintedAction.MAP_ZOOM, KeysHint.HintedAction.BACK];

    /// <summary>The note that is being written; the map stands still for it.</summary>
    public InGameMapViewerTooltip? TypingTooltip { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnLevelComplete.Add(RemoveAllTooltips);
        EventManager.OnGameOver.Add(RemoveAllTooltips);
        EventManager.OnLeavingGame.Add(RemoveAllTooltips);
        _camera.FieldOfView = DEFAULT_FOV;
    }

    protected override void OnOpen()
    {
        _levelInfoLabel.Text = GameData.LevelData.Name.ToUpperInvariant();
        _taskLabel.Text = Objectives.ToDo;
        var player = PlayerMain.Instance.Transform.Position;
        _camera.Transform.Angles = new(90, GameData.GlobalCameraRotationY, 0);
        // Only X and Z follow the player; the camera keeps its height, on which UnderMouse
        // depends.
        _camera.Transform.Position = player with { Y = _camera.Transform.Position.Y };
        _playerMarker.Transform.Position = player with { Y = _playerMarker.Transform.Position.Y };
        Run(Change.Every(PLAYER_MARKER_BLINK_INTERVAL, () => _playerMarkerLight.Active = !_playerMarkerLight.Active, inRealTime: true));
        Run(UpdateSignalStrength());
        ShowTooltips(true);
        EventManager.OnMapShowHide.Dispatch(true);
        MarkUnseen();
        // Gathered once for each opening; PlaceSigns goes through these lists again in every frame
        // that can move the map.
        _signs = [.. Scenes.All<MapSign>().OrderBy(sign => sign._kind)];        // important ones find their places first
        _names = Scenes.All<LevelNames>().FindAll(name => name._label.IsActive);
        // The legend must get its size before PlaceSigns, which keeps its rectangle free.
        Explain();
        PlaceSigns();
    }

    /// <summary>The openings behind which nobody has been: whoever looks for something begins there.</summary>
    private void MarkUnseen()
    {
        const float SAME_JOINT = 1;
        // Signs of the last opening go first, or they would pile up. Some may already be gone,
        // hence the check.
        _unseen.FindAll(IsAlive).ForEach(sign => sign.Destroy());
        _unseen.Clear();
        // Where two seen parts meet, each has an anchor at nearly the same point, so both find a
        // partner closer than 1 and get no sign. If A and B are seen and C behind B is not, only
        // B's anchor towards C stays alone and is marked. Secret ones are left out, so the map
        // does not give them away.
        var joints = Scenes.All<LevelPart>().FindAll(part => part.IsSeen).SelectMany(part => part.GetAllConnectedAnchors()).ToList();
        foreach (var joint in joints)
            if (!joint.Secret && !joints.Exists(other => other != joint && Vector3.Distance(other.Transform.Position, joint.Transform.Position) < SAME_JOINT)
                && Templates.Create("Objects/Level/UnseenSign", joint.Object) is { } sign)
                _unseen.Add(sign);
    }

    /// <summary>No sign covers another one, the player or a name. Important ones that lie outside or under the texts wait beside those.</summary>
    private void PlaceSigns()
    {
        _onMap.Clear(new(new(float.NegativeInfinity), new(float.PositiveInfinity)));
        _onScreen.Clear(_picture.Rect);
        // The gap grows with the screen: 1080 lines give 16.2.
        float gap = Display.Height * ROUND_TEXTS;
        _onScreen.AddToCorner(_legendPanel.Rect, gap);
        foreach (var text in _texts)
            _onScreen.AddToCorner(text.Written, gap);
        _waiting.Clear();
        // Decided before any marker, name or sign is entered, so that only the picture's edge, the
        // legend and the texts can make a sign wait.
        foreach (var sign in _signs)
            if (sign.Rest(_camera) is var rest && sign.WaitsAtEdge && !_onScreen.IsFree(rest))
                _waiting.Add(sign);
        // Player and names are entered before the signs, which therefore have to give way to them.
        Cover(MapPlaces.Cover(_camera, _playerMarkerLight.Transform, Vector2.One));
        foreach (var name in _names)
            Cover(MapPlaces.Cover(_camera, name._label.Transform, name._label.Reach));
        // Each sign is entered before the next one steps aside, so the order of kinds decides who
        // gets the better place.
        foreach (var sign in _signs)
            if (!_waiting.Contains(sign))
                Cover(sign.StepAside(_camera, _onMap));
        // These come last, when the places of all the others on the screen are known.
        foreach (var sign in _waiting)
            sign.Wait(_camera, _onScreen);

        void Cover(Rect place)
        {
            _onMap.Add(place);
            _onScreen.Add(place);
        }
    }

    /// <summary>Shows the legend, with only those signs that are on the map.</summary>
    private void Explain()
    {
        const float EDGE = 42;      // round the words, with room for the signs
        // Starts at 1 to leave the top line free: two shown kinds stand one and two steps down,
        // and the panel becomes three steps high, plus 12.
        int rows = 1;
        // The condition assigns: it shows or hides the row, and only a shown row takes up a line.
        foreach (var (kind, row) in _legend)
            if (row.Object.Active = _signs.Exists(sign => sign._kind == kind))
                row.Position = row.Position with { Y = -_legendStep * rows++ };
        _legendPanel.Size = new(_legendPanel.Object.AllBelow<Label>().Max(label => label.PreferredSize.X) + EDGE, rows * _legendStep + 12);
    }

    public override void Hide()
    {
        // Ends the typing before the map goes, so that it does not reopen in the middle of a note.
        ConfirmTooltip();
        base.Hide();
    }

    protected override void OnClose()
    {
        ShowTooltips(false);
        SfxManager.Instance.Stop(_audioSource);
    }

    protected override void OnClosed() => EventManager.OnMapShowHide.Dispatch(false);

    private IEnumerator<Wait> UpdateSignalStrength()
    {
        while (true)
        {
            _signalStrength = $"{GameData.Locale.mapSignalStrength.ToUpperInvariant()} {Rng.Range(86, 91)}%";
            yield return Wait.RealSeconds(SIGNAL_STRENGTH_UPDATE_INTERVAL);
        }
    }

    protected override void OnFrame()
    {
        // Without a controller the whole frame is skipped, typing included.
        if (Input.LastController == Controller.None)
            return;
        ShowPlace();
        _tooltipHint.Active = Input.LastController != Controller.Gamepad && !GameData.IsSteamDeck;
        // Because of the else, the right click that ends a note does not also begin a new one in
        // the same frame.
        if (TypingTooltip != null)
            Type();
        else if (Input.MousePressed(Key.MouseRight))
            AddOrRemoveTooltip();
        // Keys pressed for a note must not move the map as well.
        if (TypingTooltip != null)
            return;
        bool isDragged = Input.LastController != Controller.Gamepad && Drag();
        Move(isDragged);
        PlaceSigns();
    }

    private void ShowPlace()
    {
        var at = _camera.Transform.Position;
        // Turns the field of view round, so that closer means more: 40 gives 110, 62 gives 88 and
        // 110 gives 40.
        float detail = MAX_FOV - _camera.FieldOfView + MIN_FOV;
        _miscLabel.Text = $"{_signalStrength}   {Degrees(at.Z)} {(at.Z < 0 ? 'S' : 'N')}  {Degrees(at.X)} {(at.X < 0 ? 'W' : 'E')}   {GameData.Locale.mapDetail.ToUpperInvariant()} {detail:000}";

        static string Degrees(float value) => $"{MathF.Abs(value):000}°";
    }

    /// <summary>A click ends it.</summary>
    private void Type()
    {
        // Enter can end the note while further presses of the same frame are still to come, so
        // each one checks again.
        foreach (var press in Input.Keys)
            if (TypingTooltip == null)
                return;
            else if (ConsoleViewUtils.AcceptedKeyCode(press.Key))
                TypingTooltip.UpdateLabel(ConsoleViewUtils.GetCharFromKeyCode(press.Key));
            else if (press.Key == Key.Enter)
                ConfirmTooltip();
            else if (press.Key == Key.Space)
                TypingTooltip.UpdateLabel(" ");
            else if (press.Key == Key.Backspace)
                TypingTooltip.Backspace();
        if (Input.MousePressed(Key.MouseLeft) || Input.MousePressed(Key.MouseRight))
            ConfirmTooltip();
    }

    private void AddOrRemoveTooltip()
    {
        var ray = _camera.Ray(Input.Mouse);
        // Notes are tried before the floor, so a click on an old note removes it instead of
        // putting another one there.
        if (Physics.Ray(ray.From, ray.Direction, LONGEST_RAY, Layers.Mask("InGameOverviews"), out var hit) && hit.Collider.GetAbove<InGameMapViewerTooltip>() is { } old)
            RemoveTooltip(old);
        else if (Physics.Ray(ray.From, ray.Direction, LONGEST_RAY, Layers.Mask("FloorRoof"), out hit)
            && Templates.Create<InGameMapViewerTooltip>("UI/InGameMapViewer/InGameMapViewerTooltip") is { } tooltip)
        {
            tooltip.Init(hit, _camera);
            _tooltips.Add(tooltip);
            TypingTooltip = tooltip;
        }
    }

    public void RemoveTooltip(InGameMapViewerTooltip tooltip)
    {
        _tooltips.Remove(tooltip);
        // A note hangs below the floor it was put on and can be destroyed along with it.
        if (IsAlive(tooltip))
            tooltip.Object.Destroy();
    }

    /// <summary>Ends the typing; an empty note goes.</summary>
    public void ConfirmTooltip()
    {
        if (TypingTooltip is not { } tooltip)
            return;
        // Cleared in both cases, since the map stands still as long as this is set.
        TypingTooltip = null;
        if (tooltip.Label == "")
            RemoveTooltip(tooltip);
        else
            tooltip.ConfirmLabel();
    }

    /// <summary>
    /// Notes are children of the level's floors, not of this viewer, so they have to be shown and
    /// hidden on their own.
    /// </summary>
    private void ShowTooltips(bool show)
    {
        foreach (var tooltip in _tooltips)
            tooltip.Object.Active = show;
    }

    private void RemoveAllTooltips()
    {
        TypingTooltip = null;
        // RemoveTooltip shortens the list itself, which a foreach over it would not survive.
        while (_tooltips.Count > 0)
            RemoveTooltip(_tooltips[^1]);
    }

    /// <summary>The point that was grabbed stays under the pointer. Tells whether the map moves by it.</summary>
    private bool Drag()
    {
        if (Input.Pressed("Shoot"))
            (_isGrabbed, _startMousePos) = (true, UnderMouse);
        _isGrabbed &= Input.Held("Shoot");
        // Panning by stick or keys goes before dragging.
        if (!_isGrabbed || Input.Axis("MoveVertical") != 0 || Input.Axis("MoveHorizontal") != 0)
            return false;
        // Grabbed at X 10 with the pointer now over 7, the way is 3; moving the camera by 3 brings
        // 10 back under the pointer.
        var way = _startMousePos - UnderMouse;
        _camera.Transform.Position += way with { Y = 0 };
        // Smaller shifts still move the map, but do not count as movement for the sound.
        return MathF.Abs(way.X) > 0.1f || MathF.Abs(way.Z) > 0.1f;
    }

    /// <summary>
    /// The camera's height serves as the distance, so that the point lies at height 0 when looking
    /// straight down.
    /// </summary>
    private Vector3 UnderMouse => _camera.ToWorld(Input.Mouse, _camera.Transform.Position.Y);

    private void Move(bool isDragged)
    {
        float right = Input.Axis("MoveHorizontal"), up = Input.Axis("MoveVertical");
        // A wheel turn comes in steps and not over time, so it gets a fixed length: an axis value
        // of 1 changes the view by 160 / 30, about 5.3 degrees.
        float zoom = Input.RawAxis("MapZoom") * (Input.LastController == Controller.Gamepad ? Time.RealDelta : WHEEL_STEP);
        // A wider view pans faster: 186 a second at 62, 120 at 40. Real time is needed because
        // game time stands still.
        float speed = PAN_SPEED * _camera.FieldOfView / 20 * Time.RealDelta;
        var eye = _camera.Transform;
        // The camera looks down, so its own right and up lie flat over the ground and its height
        // stays the same.
        eye.Position += eye.DirectionToWorld(new(right * speed, up * speed, 0));
        if (zoom != 0)
        {
            _camera.FieldOfView = Math.Clamp(_camera.FieldOfView - zoom * ZOOM_SPEED, MIN_FOV, MAX_FOV);
            foreach (var tooltip in _tooltips)
                tooltip.UpdateZoom(_camera.FieldOfView);
        }
        Click(isDragged || right != 0 || up != 0 || zoom != 0);
    }

    /// <summary>The map clicks while it moves.</summary>
    private void Click(bool isMoving)
    {
        // The loop starts once and stops only after two still frames in a row, so a short halt in
        // a drag or between wheel steps does not cut it off.
        if (isMoving && !_audioSource.IsPlaying)
            SfxManager.Instance.Play(_audioSource, "UI/in-game-map-click", loop: true, 0.4f, ignoreTimeScale: true);
        else if (!isMoving && !_wasMoving && _audioSource.IsPlaying)
            SfxManager.Instance.Stop(_audioSource);
        _wasMoving = isMoving;
    }
}
