/*
 * Holds whether a closed opening is to show a passage symbol on the map, and the symbol linked to
 * it, for subclasses to use.
 */
namespace Drossen;

/// <summary>Closes an opening that leads nowhere.</summary>
public abstract class AbstractClosingElement : Component
{
    internal bool _showMapPassageSymbol;
    private protected MapPassageSymbol? _mapPassageSymbol;

    public bool ShowMapPassageSymbol => _showMapPassageSymbol;

    public void LinkMapPassageSymbol(MapPassageSymbol mapPassageSymbol) => _mapPassageSymbol = mapPassageSymbol;
}
