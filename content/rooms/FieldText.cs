/*
 * Puts a value written as text into a named property or field of a component, found by reflection.
 * Set writes to the first component that has the name. Read makes the value or list through
 * ReadAll, which looks up objects and components by letter and leaves plain values to ReadValue. A
 * null on the way back means that the text does not fit the type, and Set turns it into an error
 * for the line.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Drossen.Content;

/// <summary>Sets fields of components from texts: `maxEnemies=3`. Where a field holds other things of the part, their letters name them.</summary>
internal sealed class FieldText(Func<char, IEnumerable<SceneObject>> things)
{
    private const BindingFlags ALL = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>On the first component of the object, or below it, that has the field.</summary>
    internal void Set(SceneObject o, string name, string text, TextLine line)
    {
        KnownNames.Check(name, text, line);
        foreach (var component in o.AllBelow<Component>(inactive: true))
        {
            var type = component.GetType();
            // For `maxEnemies` the order is a public property MaxEnemies, a field _maxEnemies, a
            // field maxEnemies. A private field declared in a base class is not found through the
            // derived type.
            if (type.GetProperty(char.ToUpperInvariant(name[0]) + name[1..]) is { CanWrite: true } property)
                property.SetValue(component, Read(property.PropertyType, text) ?? throw Wrong());
            else if ((type.GetField("_" + name, ALL) ?? type.GetField(name, ALL)) is { } field)
                field.SetValue(component, Read(field.FieldType, text) ?? throw Wrong());
            else
                continue;
            return;
        }
        throw line.Wrong($"{o.Name} has no {name}");

        TextError Wrong() => line.Wrong($"{name} can't be \"{text}\"");
    }

    private object? Read(Type type, string text)
    {
        if (!type.IsAssignableTo(typeof(IList)))
            return ReadAll(type, text).FirstOrDefault();
        // The element type is the first type argument, so the field has to be declared as a
        // generic list. Parts that yield nothing add nothing; only an empty result counts as
        // wrong.
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (string part in text.Split(','))
            foreach (object item in ReadAll(type.GenericTypeArguments[0], part))
                list.Add(item);
        return list.Count > 0 ? list : null;
    }

    private IEnumerable<object> ReadAll(Type type, string text)
    {
        if (type == typeof(SceneObject))
            return things(text[0]);
        // One letter may stand for several objects with several matches each; a field that is no
        // list takes the first.
        if (type.IsAssignableTo(typeof(Component)))
            return things(text[0]).SelectMany(o => o.AllBelow<Component>(inactive: true)).Where(type.IsInstanceOfType);
        return ReadValue(type, text) is { } value ? [value] : [];
    }

    private static object? ReadValue(Type type, string text)
    {
        if (type == typeof(string))
            return text.Replace("\\n", "\n");
        // Any text but "no" is true.
        if (type == typeof(bool))
            return text != "no";
        if (type == typeof(Color))
            return Color.Parse(text);
        if (type == typeof(AudioClip))
            return Resources.Clip("Audio/Sfx/" + text);
        if (type == typeof(Vector2))
            return text.Split(',') is [var x, var y] ? new Vector2(float.Parse(x, CultureInfo.InvariantCulture), float.Parse(y, CultureInfo.InvariantCulture)) : null;
        if (type.IsEnum)
            return Enum.TryParse(type, text, out object? value) ? value : null;
        if (type == typeof(InventoryLootItemVO))
            return ReadItem(text);
        // Numbers go through double, so a whole-number field rounds, halves to even: "2.5" gives 2
        // and "3.5" gives 4.
        return double.TryParse(text, CultureInfo.InvariantCulture, out double number) ? Convert.ChangeType(number, type) : null;
    }

    /// <summary>`AMMO:shortBullets:20`</summary>
    private static InventoryLootItemVO? ReadItem(string text) =>
        text.Split(':') is [var type, var id, var amount] && Enum.TryParse<InventoryLootItemVO.ItemType>(type, out var kind) && int.TryParse(amount, out int count)
        && new InventoryLootItemVO(kind, id, count) is { IsKnown: true } item
            ? item
            : null;
}
