namespace Drossen;

/// <summary>What a catalog lists. It keeps no texts: they are looked up in the current language at each reading.</summary>
public abstract class CatalogRecord
{
    public string id = "";

    protected abstract List<LocaleNameDescriptionVO> Texts { get; }

    public virtual string Name => Locale.Find(Texts, id).name;
    public virtual string Description => Locale.Find(Texts, id).description;
}
