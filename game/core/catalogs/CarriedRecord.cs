namespace Drossen;

/// What a volunteer can carry, with the model that the inventory shows.
public abstract class CarriedRecord : CatalogRecord
{
    public string inventoryModel = "";
}
