namespace Drossen;

/// <summary>One of two trains: the choice decides the level after the ride. It asks for no objectives.</summary>
public sealed class TrainPlatformExit : AbstractInteractable
{
    internal string _platformId = "";
    /// <summary>Name of the text that is its hint.</summary>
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
