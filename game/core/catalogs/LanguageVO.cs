namespace Drossen;

/// <summary>A language to choose: the end of its file's name, and what it calls itself.</summary>
public sealed record LanguageVO(string Id, string Label)
{
    public static readonly LanguageVO[] ALL =
    [
        new("EN", "English"), new("ZH", "汉语"), new("RU", "Ру́сский"), new("DE", "Deutsch"),
        new("ES", "Español"), new("FR", "Français"), new("JP", "日本語"), new("IT", "Italiano"),
    ];
}
