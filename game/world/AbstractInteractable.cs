namespace Drossen;

/// <summary>Whatever the player uses: a circle grows under it when the player comes near, and a hint tells what the key will do.</summary>
public abstract class AbstractInteractable : Component
{
    private const float CIRCLE_SHOW_DURATION = 0.5f, CHECK_PLAYER_RADIUS = 5, CHECK_PLAYER_INTERVAL = 0.15f;

    internal SceneObject? _circle;
    internal VisibleInvisibleTrigger? _visibleInvisibleTrigger;
    internal bool _hideCircle;
    private protected string _hint = "";
    private Vector3 _circleVisibleScale;
    private bool _disabled;
    private Routine? _checkPlayer, _showCircle;

    /// <summary>Each time that the player uses it.</summary>
    internal readonly GameEvent OnUsed = new();

    public string Hint => _hint;
    private protected bool PlayerClose { get; private set; }
    public bool Interacting { get; private protected set; }

    /// <summary>Set when the object can't be used any more. Setting it back to false restores use and hint, but not the circle.</summary>
    public bool Disabled
    {
        get => _disabled;
        set
        {
            _disabled = value;
            if (!value)
                return;
            Stop(_checkPlayer);
            _visibleInvisibleTrigger?.OnCustomBecameVisible.Remove(OnCustomBecameVisible);
            _visibleInvisibleTrigger?.OnCustomBecameInvisible.Remove(OnCustomBecameInvisible);
            SetPlayerClose(false);
        }
    }

    /// <summary>The key would use this object now: its ring is brighter than others nearby.</summary>
    internal bool IsOffered
    {
        set
        {
            const float FAINT = 0.35f;
            if (_circle?.Get<Renderer>() is { } circle)
                circle.Tint = Color.White with { A = value ? 1 : FAINT };
        }
    }

    protected override void OnCreate()
    {
        if (GameData.Locale == null)        // the texts are missing when a scene was started on its own
            Catalogs.LoadLocale();
        if (_circle != null)
        {
            _circleVisibleScale = _circle.Transform.LocalScale;
            _circle.Transform.LocalScale = Vector3.Zero;
            IsOffered = false;
        }
        _visibleInvisibleTrigger?.OnCustomBecameVisible.Add(OnCustomBecameVisible);
        _visibleInvisibleTrigger?.OnCustomBecameInvisible.Add(OnCustomBecameInvisible);
    }

    public void StartInteracting(Vector3 interactionPoint)
    {
        if (Disabled)
            return;
        Interacting = true;
        EventManager.OnHintCancel.Dispatch();
        InteractingBehaviour(interactionPoint);
        OnUsed.Dispatch();
    }

    public void StopInteracting()
    {
        if (!Interacting)
            return;
        Interacting = false;
        StopInteractingBehaviour();
    }

    /// <summary>Whether using it does anything: if not, it has no ring and hides nothing beside it.</summary>
    internal virtual bool IsOfUse => !Disabled;

    /// <summary>Using it now would leave the level for good.</summary>
    internal virtual bool LeavesLevel => false;

    /// <summary>Whether it could be used from there.</summary>
    internal virtual bool IsInReach(Vector3 place) => true;

    protected virtual void InteractingBehaviour(Vector3 interactionPoint) { }
    protected virtual void StopInteractingBehaviour() { }

    public virtual void ShowHint()
    {
        if (!Disabled)
            EventManager.OnHintRequest.Dispatch(Controls.NameKeys(_hint));
    }

    private void OnCustomBecameVisible()
    {
        Stop(_checkPlayer);
        _checkPlayer = Run(CheckPlayer());
    }

    private void OnCustomBecameInvisible() => Stop(_checkPlayer);

    private IEnumerator<Wait> CheckPlayer()
    {
        int player = Layers.Mask("Player");
        while (true)
        {
            yield return Wait.RealSeconds(CHECK_PLAYER_INTERVAL);
            SetPlayerClose(IsOfUse && Physics.OverlapSphere(Transform.Position, CHECK_PLAYER_RADIUS, player) is { } near && !PlayerInteractions.IsBehindWall(this, near.Transform.Position));
        }
    }

    private void SetPlayerClose(bool close)
    {
        if (PlayerClose == close)
            return;
        PlayerClose = close;
        if (_circle == null || _hideCircle && !Disabled)
            return;
        Stop(_showCircle);
        _showCircle = Run(ShowHideCircle(_circle.Transform, close));
    }

    private IEnumerator<Wait> ShowHideCircle(Transform circle, bool show)
    {
        var (start, end) = show ? (Vector3.Zero, _circleVisibleScale) : (circle.LocalScale, Vector3.Zero);
        return Change.Over(CIRCLE_SHOW_DURATION, t => circle.LocalScale = Easing.VectorEaseOutExpo(start, end, t));
    }
}
