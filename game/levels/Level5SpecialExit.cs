/*
 * Notes in the save data that this exit was used, then runs the common exit behaviour.
 */
namespace Drossen;

/// <summary>Leads to a level off the usual way.</summary>
public sealed class Level5SpecialExit : Exit
{
    private protected override string GrantedMessage => GameData.Locale.constructionSiteExitMessage;

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        // Set before the base call, so it is there for whatever that starts.
        if (CanBeUsed)
            GameData.SaveGameData.specialLevelExitTaken = true;
        base.InteractingBehaviour(interactionPoint);
    }
}
