/*
 * Writes one scale to the listed transforms at creation and whenever the size option changes,
 * using the option as an index into one of two tables.
 */
namespace Drossen;

/// <summary>Scales parts of the interface by the player's choice.</summary>
public sealed class UISizeManager : Component
{
    private static readonly float[] SCALES = [0.75f, 0.8f, 0.85f], PICK_UP_VIEW_SCALES = [0.85f, 0.9f, 0.95f];

    internal List<Transform> _transforms = [];
    internal bool _itemPickupViewException;

    protected override void OnCreate()
    {
        GameData.UiSize.Changed.Add(Scale);
        Scale();
    }

    private void Scale()
    {
        var scales = _itemPickupViewException ? PICK_UP_VIEW_SCALES : SCALES;
        // A size outside 0 to 2 leaves the scales untouched; 2 gives 0.85, or 0.95 with the
        // exception set.
        if (GameData.UiSize < 0 || GameData.UiSize >= scales.Length)
            return;
        float scale = scales[GameData.UiSize];
        foreach (var transform in _transforms)
            transform.LocalScale = new(scale, scale, 1);
    }
}
