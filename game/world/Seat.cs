namespace Drossen;

/// Whoever is asked to sit down can.
public sealed class Seat : AbstractInteractable
{
    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.locale.sitDownMessage;
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint) => PlayerMain.Instance.playerMovements.SitDown(Object);

    public override void ShowHint()
    {
        if (!PlayerMain.Instance.playerMovements.IsSeated)
            base.ShowHint();
    }
}
