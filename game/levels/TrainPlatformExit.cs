namespace Drossen;

/// One of two trains: the choice decides the level after the ride. It asks for no objectives.
public sealed class TrainPlatformExit : AbstractInteractable
{
    internal string _platformId = "";
    /// Name of the text that is its hint.
    internal string _messageId = "";

    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.Locale.Text(_messageId);
    }

    internal override bool LeavesLevel => true;

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        Disabled = true;
        GameData.SaveGameData.trainPlatformChoice = _platformId;
        LevelFlow.Leave();
    }
}
