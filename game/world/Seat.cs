/*
 * Lets the player sit down, and shows its hint only while he isn't seated.
 */
namespace Drossen;

/// <summary>A seat that the player can sit down on.</summary>
public sealed class Seat : AbstractInteractable
{
    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.Locale.sitDownMessage;
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        // Does nothing while the player isn't free. The seat is never disabled here, so it can be
        // used again.
        if (PlayerMain.Instance.PlayerMovements is { IsFree: true } player)
            player.SitDown(Object);
    }

    public override void ShowHint()
    {
        if (!PlayerMain.Instance.PlayerMovements.IsSeated)
            base.ShowHint();
    }
}
