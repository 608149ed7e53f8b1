namespace Drossen;

/// <summary>Sells upgrades, as often as somebody comes. The map shows it once its room has been visited.</summary>
public sealed class UpgradeStation : AbstractInteractable
{
    private const float BLINK_DELAY = 1;

    internal Renderer _lightRenderer = null!;
    internal SceneObject _mapSymbol = null!;
    private string _introduction = "";

    protected override void OnCreate()
    {
        base.OnCreate();
        Object.Name = "UpgradeStation";
        _hint = GameData.Locale.accessUpgradeStation;
        _mapSymbol.Active = false;
        EventManager.OnInGameOverviewHidden.Add(StopInteracting);       // the key was released while the shop was open
    }

    protected override void OnStart()
    {
        Object.Root.GetBelow<LevelPartFloor>()?.OnVisitedRequest.Add(OnEnteringRoom);
        if (GameData.Knows(Object.Root.Name))
            OnEnteringRoom();
        Run(Blink());
        Run(Introduce());
    }

    /// <summary>Tells the player once what the station is, since it looks like any other machine.</summary>
    private IEnumerator<Wait> Introduce()
    {
        const float LOOKS_EVERY = 0.25f;
        while (!IsSeen())
            yield return Wait.Seconds(LOOKS_EVERY);
        _introduction = $"{GameData.Locale.mapStation}  ¢ {GameData.SaveGameData.cash}";
        FloatingNotification.Say(_introduction, Object);
    }

    private bool IsSeen()
    {
        const float NEAR = 20;
        return PlayerMain.Current is { } player && Vector3.Distance(player.Transform.Position, Transform.Position) < NEAR && !Walls.Shelter(Object, player.Transform.Position);
    }

    private void OnEnteringRoom() => _mapSymbol.Active = true;

    private IEnumerator<Wait> Blink()
    {
        for (bool on = false; ; on = !on)
        {
            _lightRenderer.Material = on ? SharedMaterials.EnvironmentMaterialEmissiveBlue : SharedMaterials.EnvironmentMaterialLighter;
            yield return Wait.Seconds(BLINK_DELAY);
        }
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        FloatingNotificationManager.Withdraw(_introduction);        // it names the cash that he had before
        UpgradesView.Instance.Show();
    }
}
