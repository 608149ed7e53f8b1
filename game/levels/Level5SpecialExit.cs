namespace Drossen;

/// Leads to a level off the usual way.
public sealed class Level5SpecialExit : Exit
{
    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        if (CanBeUsed)
            GameData.saveGameData.specialLevelExitTaken = true;
        base.InteractingBehaviour(interactionPoint);
    }
}
