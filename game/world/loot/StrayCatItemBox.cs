namespace Drossen;

/// <summary>What the cat has dug up.</summary>
public sealed class StrayCatItemBox : VanishingBox
{
    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.Locale.searchMessage;
    }
}
