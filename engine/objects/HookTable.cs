/*
 * Finds by reflection which hooks a component class overrides and which order number it has. Of
 * does this once for a type and answers from _tables afterwards.
 */
using System.Reflection;

namespace Engine;

/// <summary>Which hooks a class of components overrides, and its place among others.</summary>
internal sealed class HookTable
{
    private static readonly Dictionary<Type, HookTable> _tables = [];
    internal readonly int Overridden, Order;

    private HookTable(Type type)
    {
        // A hook still declared by Component is not overridden. Component needs a non-public On
        // method for each Hook value, or the lookup gives null and this throws.
        foreach (var hook in Enum.GetValues<Hook>())
            if (type.GetMethod("On" + hook, BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType != typeof(Component))
                Overridden |= 1 << (int)hook;
        Order = type.GetCustomAttribute<HookOrderAttribute>(true)?.Order ?? 0;
    }

    internal bool Has(Hook hook) => (Overridden & 1 << (int)hook) != 0;

    internal static HookTable Of(Type type)
    {
        if (!_tables.TryGetValue(type, out var table))
            _tables[type] = table = new(type);
        return table;
    }
}
