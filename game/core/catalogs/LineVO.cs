namespace Drossen;

/// Something that is said in a room.
public sealed class LineVO
{
    public string id = "", EN = "", ZH = "", RU = "", DE = "", ES = "", FR = "", JP = "", IT = "";

    /// In the player's language.
    public string Text => (string)typeof(LineVO).GetField(GameData.Language ?? "EN")!.GetValue(this)!;
}
