namespace Drossen;

/// A gadget. Its id is also the name of its class.
public sealed class GadgetVO : CarriedRecord
{
    public bool eligibleForInitialEquipmentNGPlusIronMan;
    public int ngPlusIronManStartingAmount;

    protected override List<LocaleNameDescriptionVO> Texts => GameData.Locale.gadgets;
}
