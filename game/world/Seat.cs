namespace Drossen;

/// A seat that the player can sit down on.
public sealed class Seat : AbstractInteractable
{
    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.locale.sitDownMessage;
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        if (PlayerMain.Instance.playerMovements is { IsFree: true } player)
            player.SitDown(Object);
    }

    public override void ShowHint()
    {
        if (!PlayerMain.Instance.playerMovements.IsSeated)
            base.ShowHint();
    }
}
