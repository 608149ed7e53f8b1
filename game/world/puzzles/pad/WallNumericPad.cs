namespace Drossen;

/// <summary>A switch that needs a code. Each level start draws a new one, which a document in the level tells. If an earlier volunteer has opened it, the code is known from the start.</summary>
public sealed class WallNumericPad : AbstractConsole
{
    private const int MIN_CODE = 1000, MAX_CODE = 9999;

    internal string _pickableItemIdWithCode = "";
    private ItemVO? _item;
    private SoughtSign _wanted = null!;

    public WallNumericPad() => _messageLocaleID = nameof(Locale.useSwitchMessage);

    internal string FinalCode { get; private set; } = "";

    protected override IInGameOverview View => NumericPadView.Instance;

    private bool IsCodeFound => Disabled || GameData.NumericPadCodes.Contains(FinalCode);

    protected override void OnCreate()
    {
        base.OnCreate();
        _wanted = SoughtSign.Add(Object, "code in " + _pickableItemIdWithCode, () => IsCodeFound ? null : Scenes.All<PickableItem>().Find(item => item.ItemId == _pickableItemIdWithCode)?.Object);
    }

    protected override void OnStart()
    {
        base.OnStart();
        FinalCode = Rng.Range(MIN_CODE, MAX_CODE).ToString();
        _item = GameData.ItemsData.items.Find(item => item.id == _pickableItemIdWithCode);
        if (_item != null)
            _item.numericPadCode = FinalCode;
        else
            Log.Error($"There is no item {_pickableItemIdWithCode} to tell the code of a pad.");
        if (GameData.Knows(_pickableItemIdWithCode))
            GameData.NumericPadCodes.Add(FinalCode);
    }

    protected override void OpenView() => NumericPadView.Instance.Show(FinalCode);

    /// <summary>Shows on the map where the document with the code lies.</summary>
    protected override void StopInteractingBehaviour()
    {
        if (!IsCodeFound)
            _wanted.Ask(GameData.Locale.codeMissing);
    }

    protected override void OnSolved()
    {
        base.OnSolved();
        GameData.Learn(_pickableItemIdWithCode);
        PlaySound();
    }

    protected override void OnDestroy()
    {
        if (_item != null)
            _item.numericPadCode = "";
    }
}
