using System.Globalization;
using System.Numerics;

namespace Drossen;

/// <summary>A number that the player sets in the options. It converts to a plain number, and setting it applies and saves it. It is 0 until the settings have been read.</summary>
public sealed class Choice<T> where T : struct, INumber<T>
{
    public readonly GameEvent Changed = new();
    private readonly string _key;
    private readonly T _usual, _onHandheld;
    private readonly Action<T>? _act;
    private T _value;

    internal Choice(string key, T usual, Action<T>? act = null, T? onHandheld = null)
    {
        (_key, _usual, _act, _onHandheld) = (key, usual, act, onHandheld ?? usual);
        Settings.Choices.Add(Load);
    }

    public static implicit operator T(Choice<T> choice) => choice._value;

    internal void Set(T value)
    {
        Preferences.Set(_key, value.ToString(null, CultureInfo.InvariantCulture));
        Try(value);
    }

    /// <summary>Applies a value without saving it.</summary>
    internal void Try(T value)
    {
        _value = value;
        _act?.Invoke(value);
        Changed.Dispatch();
    }

    private void Load() =>
        Set(T.TryParse(Preferences.GetString(_key), CultureInfo.InvariantCulture, out var kept) && T.IsFinite(kept) ? kept : GameData.IsSteamDeck ? _onHandheld : _usual);
}
