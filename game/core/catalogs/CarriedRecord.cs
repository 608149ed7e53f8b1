namespace Drossen;

/// <summary>What a volunteer can carry, with the model that the inventory shows.</summary>
public abstract class CarriedRecord : CatalogRecord
{
    public string inventoryModel = "";
}
