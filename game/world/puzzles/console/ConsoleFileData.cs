namespace Drossen;

/// <summary>A log or a picture to open, or a system that answers to commands.</summary>
public sealed class ConsoleFileData
{
    public enum FileType { LOG, IMAGE, SYSTEM }

    public string date = "", time = "";
    public bool dontShowDateTime;
    public string name = "", fileType = "";
    /// <summary>The text of a log, the name of a picture. Without it the file is damaged.</summary>
    public string? content;
    public string id = "", readableName = "", preActionStatus = "";
    public List<string> preActionInfo = [];
    public string action = "";
    public List<string> actionProgressInfo = [];
    public string postActionStatus = "";
    public bool actionSuccess;

    public bool Is(FileType type) => fileType == type.ToString();
}
