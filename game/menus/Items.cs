namespace Drossen;

/// <summary>The archive of all that was ever found.</summary>
public sealed class Items : CatalogueView<ItemsItem>
{
    /// <summary>What follows was found in daily challenges: a line of its own tells so, with an empty one on either side.</summary>
    private const int LAST_OF_THE_STORY = 98;

    internal Label _separator = null!;

    protected override float Acceleration => 0.9f;
    protected override string RowTemplate => "UI/ItemsItem";
    protected override int Count => GameData.ItemsData.items.Count;
    protected override GameEvent<int, int> PageShown => EventManager.OnItemsUpdate;
    protected override string Text => $"{Focused.ItemName}\n{Focused.ItemDescription}";
    protected override bool IsSkimmed => false;
    protected override string? Model => Focused.IsFound ? "Objects/Items/" + GameData.ItemsData.items[List.Focused].resource : null;
    protected override Vector3 ModelAngles => new(90, 0, 0);

    public override void Show()
    {
        base.Show();
        _separator.Text = GameData.Locale.dailyChallengeTitle.ToUpperInvariant();
        _separator.Position = new(_separator.Position.X, -(LAST_OF_THE_STORY + 1) * HEIGHT);
    }

    protected override void Fill(ItemsItem row, int index) => row.Init(GameData.ItemsData.items[index], index + 1);

    protected override int LinesAbove(int index) => index < LAST_OF_THE_STORY ? index : index + 3;
}
