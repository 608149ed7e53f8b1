namespace Drossen;

/// <summary>A short text that rises beside its owner, moves with him and disappears. It always stays inside the picture. What tells of tasks stands at its upper edge, where it hides nobody. While enemies hunt the player, long texts move there, too, and short ones below their owner as soon as they would cover somebody.</summary>
public sealed class FloatingNotification : Component
{
    private const float
        MOVE_DURATION = 0.5f, Y_OFFSET = 50, HIGHER_Y_OFFSET = 100, OBJECTIVE_NOTIFICATION_STAY_DURATION = 3, BIGGER_LABEL_SIZE = 20,
        READING_DURATION = 1.5f,
        SHORT = 220, RIM = 50, LEAVE_DURATION = 0.25f, BELOW = 100, NEAR = 15, BREAST = 3, GIRTH = 14,       // SHORT, RIM, BELOW and GIRTH in canvas pixels; the health bar of a boss lies above the texts at the edge
        SPREAD = 100, RISE = 24, SWAY = 12;       // SPREAD in pixels of a screen 1080 high, the others in canvas pixels

    /// <summary>Texts of owners outside the picture keep this distance from its edges, so as not to cover the display in the corners.</summary>
    private static readonly Vector2 LOWER_MARGIN = new(24, 164), UPPER_MARGIN = new(24, 72), AIR = new(12, 4);

    /// <summary>The long texts shown now, the oldest first.</summary>
    private static readonly List<FloatingNotification> _said = [];
    private static readonly List<Collider> _near = [];

    internal Label _label = null!;
    internal Color _color, _criticalColor, _objectiveColor;
    private SceneObject _owner = null!;
    private string _words = "";
    /// <summary>Beside the words; a blank where there is none.</summary>
    private char _arrow;
    /// <summary>The last position of the owner, who may be gone.</summary>
    private Vector3 _place;
    private Vector2 _beside, _risen, _lowest, _highest, _rim;
    /// <summary>Whether it is long enough to move to the upper edge. Shorter ones that are to be read may move below their owner.</summary>
    private bool _isLong, _mayDuck, _isTask;
    /// <summary>How far it has moved there, 0 to 1.</summary>
    private float _left;

    protected override void OnCreate()
    {
        if (GameData.IsSteamDeck)
            _label.FontSize = BIGGER_LABEL_SIZE;
    }

    /// <summary>Shows a text long enough for it to be read.</summary>
    internal static void Say(string sentence, SceneObject owner) => EventManager.OnCustomDurationFloatingNotificationRequest.Dispatch(sentence, owner, READING_DURATION);

    /// <param name="customDuration">Seconds that it stays after its rise; 0 for the usual time.</param>
    public void Init(string content, SceneObject owner, bool levelObjective, bool critical, float customDuration)
    {
        StopAll();
        _label.Text = _words = Capitals(content);
        _arrow = ' ';
        _label.Color = levelObjective ? _objectiveColor : critical ? _criticalColor : _color;
        var canvas = Get<Canvas>()!;
        var free = (new Vector2(canvas.Width, canvas.Height) - _label.PreferredSize) / 2;
        _lowest = Vector2.Min(default, LOWER_MARGIN - free);
        _highest = Vector2.Max(default, free - UPPER_MARGIN);
        bool isSaid = customDuration > 0;       // a sentence with a reading time of its own
        bool stays = isSaid || levelObjective;
        _rim = new(0, free.Y - RIM);
        _isTask = levelObjective;
        _isLong = _isTask || stays && _label.PreferredSize.X > SHORT;
        _mayDuck = stays && !_isLong;
        bool isSaidAgain = _said.Remove(this);
        if (stays)
            _said.Add(this);
        if (!isSaidAgain)
            _left = Leaves ? 1 : 0;
        (_owner, _beside) = (owner, (stays ? default : Rng.InCircle * SPREAD) + new Vector2(0, critical || levelObjective ? HIGHER_Y_OFFSET : Y_OFFSET));
        if (levelObjective)
            SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "UI/objective-complete", 0.5f);
        Run(Rise(isSaid ? customDuration : levelObjective ? OBJECTIVE_NOTIFICATION_STAY_DURATION : 0));
        Place();
    }

    /// <summary>The long text with these words that is shown now, if there is one.</summary>
    internal static FloatingNotification? Find(string sentence) => _said.Find(text => text._words == Capitals(sentence));

    /// <summary>Ω is part of the cat's face "=ω=" and must stay small.</summary>
    private static string Capitals(string content) => content.ToUpperInvariant().Replace('Ω', 'ω');

    private bool Leaves => _isTask || (_isLong || _mayDuck) && (_left > 0 || PlayerMain.Current is { Siege.IsHunted: true } && (_isLong || CoversEnemy()));

    private bool CoversEnemy()
    {
        if (Camera.Main is not { } camera)
            return false;
        var reach = _label.PreferredSize / 2 + new Vector2(GIRTH);
        float scale = Get<Canvas>()!.Height / Display.Height;
        Physics.OverlapSphere(_place, NEAR, Layers.Mask("Enemies"), _near);
        foreach (var collider in _near)
        {
            var at = camera.ToScreen(collider.Transform.Position with { Y = BREAST });
            var off = Vector2.Abs((new Vector2(at.X, at.Y) - new Vector2(Display.Width, Display.Height) / 2) * scale - _label.Position);
            if (off.X < reach.X && off.Y < reach.Y)
                return true;
        }
        return false;
    }

    protected override void OnLateFrame()
    {
        if (Leaves)
            _left = MathF.Min(1, _left + Time.Delta / LEAVE_DURATION);
        Place();
    }

    private void Place()
    {
        if (IsAlive(_owner) && _owner.IsActive)
        {
            _place = _owner.Transform.Position;
            _label.Follow(_owner.Transform, _beside.X, _beside.Y);
        }
        else
            _label.Follow(_place, _beside.X, _beside.Y);
        var wish = _label.Position + _risen;
        var place = Vector2.Clamp(wish, _lowest, _highest);
        if (IsAlive(_owner) && _owner.Get<Door>() != null)
            PointOut(wish - place);
        _label.Position = MakeRoom(LeaveList(Vector2.Lerp(place, _isLong ? _rim : place with { Y = place.Y - BELOW }, Easing.EaseInOutSine(0, 1, _left))));
    }

    /// <summary>A door outside the picture is pointed at: its words would seem to belong to another one at the edge.</summary>
    private void PointOut(Vector2 way)
    {
        char arrow = way == default ? ' ' : MathF.Abs(way.X) < MathF.Abs(way.Y) ? way.Y > 0 ? '▲' : '▼' : way.X > 0 ? '►' : '◄';
        if (arrow == _arrow)
            return;
        _arrow = arrow;
        _label.Text = arrow switch { ' ' => _words, '►' => $"{_words} {arrow}", _ => $"{arrow} {_words}" };
    }

    /// <summary>Moves a text above the list of an open container, so that it doesn't cover it.</summary>
    private Vector2 LeaveList(Vector2 place)
    {
        if (!LootViewer.IsShown)
            return place;
        var canvas = Get<Canvas>()!;
        var list = LootViewer.Instance.Area;
        float scale = canvas.Height / Display.Height;
        Vector2 min = list.Min * scale - new Vector2(canvas.Width, canvas.Height) / 2, max = min + list.Size * scale, half = _label.PreferredSize / 2 + AIR;
        bool covers = place.X + half.X > min.X && place.X - half.X < max.X && place.Y + half.Y > min.Y && place.Y - half.Y < max.Y;
        return covers ? place with { Y = max.Y + half.Y } : place;
    }

    /// <summary>Moves a newer text above the older ones, or below them at the upper edge.</summary>
    private Vector2 MakeRoom(Vector2 place)
    {
        var size = _label.PreferredSize;
        foreach (var other in _said)
        {
            if (other == this)
                break;
            var apart = (size + other._label.PreferredSize) / 2 + AIR;
            var off = place - other._label.Position;
            if (MathF.Abs(off.X) < apart.X && MathF.Abs(off.Y) < apart.Y)
                place.Y = other._label.Position.Y + (_left > 0 ? -apart.Y : apart.Y);
        }
        return place;
    }

    protected override void OnDisable()
    {
        _said.Remove(this);
        _left = 0;          // the next text in it begins beside its owner
    }

    private IEnumerator<Wait> Rise(float stay)
    {
        float sway = Rng.Range(-SWAY, SWAY);
        yield return Wait.For(Change.Over(MOVE_DURATION, t => _risen = new(Easing.EaseOutExpo(0, sway, t), Easing.EaseOutExpo(0, RISE, t))));
        if (stay > 0)
            yield return Wait.Seconds(stay);
        Vanish();
    }

    internal void Vanish() => FloatingNotificationsPool.Instance.AddToPool(this);
}
