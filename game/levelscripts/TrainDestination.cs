namespace Drossen;

/// The first wagon says where the train goes: the volunteer chose it by his platform.
public sealed class TrainDestination : RoomScript
{
    internal List<SceneObject> _platformA = [], _platformB = [];

    protected override void OnCreate()
    {
        bool isA = GameData.saveGameData?.trainPlatformChoice == "A";
        SetActive(_platformA, isA);
        SetActive(_platformB, !isA);
    }
}
