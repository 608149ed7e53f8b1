namespace Drossen;

/// <summary>A gadget. Its id is also the name of its class.</summary>
public sealed class GadgetVO : CarriedRecord
{
    public bool eligibleForInitialEquipmentNGPlusIronMan;
    public int ngPlusIronManStartingAmount;

    protected override List<LocaleNameDescriptionVO> Texts => GameData.Locale.gadgets;
}
