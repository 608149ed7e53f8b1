namespace Drossen;

/// Answers requests for key items in its part: makes a container and puts them in.
public sealed partial class KeyItemSpawner : Component
{
    internal string lootableTemplate = "";
}
