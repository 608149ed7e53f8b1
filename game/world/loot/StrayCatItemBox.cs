namespace Drossen;

/// What the cat has dug up.
public sealed class StrayCatItemBox : VanishingBox
{
    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.Locale.searchMessage;
    }
}
