namespace Drossen;

/// <summary>Something that is said in a room.</summary>
public sealed class LineVO
{
    public string id = "", EN = "", ZH = "", RU = "", DE = "", ES = "", FR = "", JP = "", IT = "";

    /// <summary>In the player's language.</summary>
    public string Text => (string)typeof(LineVO).GetField(GameData.Language ?? "EN")!.GetValue(this)!;
}
