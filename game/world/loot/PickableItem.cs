namespace Drossen;

/// <summary>A document or a thing that lies in the level and has something to tell.</summary>
public sealed class PickableItem : AbstractInteractable
{
    private const float ANIMATION_DURATION = 0.75f;

    internal string _itemId = "";
    internal bool _persistentItem;
    internal SceneObject _go = null!;
    internal Light _glow = null!;
    private Routine? _pulse;

    public string ItemId => _itemId;
    public bool PersistentItem => _persistentItem;
    public int LevelPartIndex { get; set; }
    internal bool IsRead => !_glow.Enabled;

    public void SpawnInit(string itemId) => _itemId = itemId;

    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.Locale.pickupItemMessage;
        _pulse = Run(Pulse.Play(_go.Transform, ANIMATION_DURATION));
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        ItemPickUpView.Instance.Show(_itemId);
        if (!_persistentItem)
            Object.Destroy();
        Interacting = _glow.Enabled = false;        // it can be read again, but calls nobody any more
        Stop(_pulse);
    }
}
