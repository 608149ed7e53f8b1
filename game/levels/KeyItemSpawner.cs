/*
 * Answers a request whose index matches its own part by putting the item into a container, made at
 * its own place on the first request and reused later. In a secret part it sends the request on
 * instead.
 */
namespace Drossen;

/// <summary>Answers requests for key items in its part: makes a container, and puts them in.</summary>
public sealed class KeyItemSpawner : Component
{
    /// <summary>Path of the container's template.</summary>
    internal string _lootableTemplate = "";
    private AbstractLootable? _lootable;

    private bool IsInSecretPart => Object.Root.Get<SecretLevelPart>() != null;

    protected override void OnCreate() => EventManager.OnKeyItemSpawnRequest.Add(OnKeyItemSpawnRequest);

    private void OnKeyItemSpawnRequest(int partIndexInCombination, InventoryLootItemVO itemVO)
    {
        // A root without a LevelPart gives null, which equals no index, so the request is ignored.
        if (Object.Root.Get<LevelPart>()?.IndexInCombination != partIndexInCombination)
            return;
        if (IsInSecretPart)
        {
            // Asks the part with the next index.
            EventManager.OnKeyItemSpawnRequest.Dispatch(partIndexInCombination + 1, itemVO);
            return;
        }
        if (_lootable == null && Templates.Create(_lootableTemplate) is { } made)
        {
            made.Transform.Position = Transform.Position;
            _lootable = made.Get<AbstractLootable>();
        }
        _lootable?.Fill(itemVO, fromJson: false);
    }
}
