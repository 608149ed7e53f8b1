/*
 * Decides whether an item would help now and returns the action that uses it. The effects are sent
 * as events, with a sound; nothing here changes the player directly or removes the item.
 */
namespace Drossen;

/// <summary>What heals, binds up and protects.</summary>
internal static class Consumables
{
    /// <summary>What using the item does; none if it would not help now.</summary>
    internal static Action? EffectOf(InventoryLootItemVO item)
    {
        // The state is tested when the action is asked for, not when it runs, so an action should
        // not be kept for later.
        var player = PlayerMain.Instance;
        bool isHurt = player.Life < player.MaxHealth, isArmorDamaged = player.Armor < player.MaxArmor;
        // A medikit at full health or bandages without bleeding fall through to the armour case,
        // where ArmorOf gives 0, and end as null.
        return item.id switch
        {
            "medikit25" or "medikit50" when isHurt => () => Heal(LifeOf(item), stopBleeding: item.id == "medikit50"),
            "bandages" when player.Bleeding => Bandage,
            _ when isArmorDamaged && ArmorOf(item) is > 0 and var armor => () => Mend(armor),
            _ => null,
        };
    }

    internal static int LifeOf(InventoryLootItemVO item) => item.id switch { "medikit25" => 25, "medikit50" => 50, _ => 0 };

    internal static int ArmorOf(InventoryLootItemVO item) => item.id switch { "armor50" => 50, "armor100" => 100, _ => 0 };

    private static void Heal(int life, bool stopBleeding)
    {
        EventManager.OnPlayerHealthRestore.Dispatch(life, stopBleeding);
        Play("UI/medikit-used", 0.35f);
    }

    private static void Bandage()
    {
        // Restores no life and only stops the bleeding.
        EventManager.OnPlayerHealthRestore.Dispatch(0, true);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "UI/BandagesUsed", 0.5f, ignoreMinTimePassed: true, pitch: Rng.Range(0.9f, 1.1f));
    }

    private static void Mend(int armor)
    {
        EventManager.OnArmorUse.Dispatch(armor);
        Play("UI/armor-collected", 0.35f);
    }

    private static void Play(string clip, float volume) => SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, clip, volume);
}
