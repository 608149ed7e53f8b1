namespace Drossen;

/// <summary>A sign in the first wagon with the destination, which depends on the platform that the player chose.</summary>
public sealed class TrainDestination : RoomScript
{
    internal List<SceneObject> _platformA = [], _platformB = [];

    protected override void OnCreate()
    {
        bool isA = GameData.SaveGameData?.trainPlatformChoice == "A";
        SetActive(_platformA, isA);
        SetActive(_platformB, !isA);
    }
}
