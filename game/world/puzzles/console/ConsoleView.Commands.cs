/*
 * Carries out the commands entered at a terminal and keeps the path to the current directory.
 * Enter splits the typed line and calls Execute, which picks a method; that one looks only in the
 * current directory, prints its result and ends with a new prompt. GoToRoot must have filled the
 * path before anything reads the current directory or the prompt.
 */
namespace Drossen;

/// <summary>The commands that every terminal knows, and the directory it is in.</summary>
public abstract partial class ConsoleView
{
    /// <summary>
    /// Width of a padded column, and length of an extension with its dot: "notes.log" without its
    /// last 4 characters is "notes".
    /// </summary>
    private const int COLUMN = 20, EXTENSION = 4;
    /// <summary>
    /// Help shows just the commands named here or in OwnCommands, while Execute has its own cases:
    /// a new command needs both.
    /// </summary>
    private static readonly string[] _commands = ["help", "dir", "open", "cd", "cd..", @"cd\", "status", "id"];

    /// <summary>From the root to the current one.</summary>
    private readonly List<ConsoleDirectoryData> _history = [];

    protected abstract ConsoleRootData RootData { get; }
    /// <summary>What only this terminal knows.</summary>
    private protected virtual string[] OwnCommands => [];

    /// <summary>
    /// Fails on an empty path, so the root has to stay in it.
    /// </summary>
    private protected ConsoleDirectoryData CurrentDirectory => _history[^1];
    /// <summary>
    /// With the directories A and B in the path it reads C:\A\B&gt; and a space.
    /// </summary>
    private string Prompt => $@"C:\{string.Join('\\', _history.Select(directory => directory.name))}> ";

    private void GoToRoot()
    {
        _history.Clear();
        _history.Add(RootData.rootData);
    }

    /// <summary>Opens the directory of a system and types a command for it, so that only Enter is missing. Another command replaces it. For volunteers whose predecessor has found it.</summary>
    private protected void Prepare(string command, string systemId)
    {
        // Searches one level below the current directory, by the system's id and not its name.
        // Without a match nothing changes.
        if (CurrentDirectory.directories.Find(directory => directory.files.Exists(file => file.id == systemId)) is not { } place)
            return;
        // Entered before the blank line, because that prints the prompt, which must already show
        // the new directory.
        _history.Add(place);
        BlankLines(1);
        _currentLineText = $"{command} {systemId}";
        _isPrepared = true;
    }

    /// <summary>The argument is all that follows the first space.</summary>
    private protected virtual void Execute(string command, string argument)
    {
        // Names must match exactly: "cd.." leaves the directory, but "cd .." looks for a
        // subdirectory called "..". An empty line ends up in the default case.
        switch (command)
        {
            case "help": Help(); break;
            case "dir": ListDirectory(); break;
            case "open": OpenFile(argument); break;
            case "cd": OpenDirectory(argument); break;
            case "cd..": LeaveDirectory(); break;
            // The path is reset first, so the prompt printed after it shows the root.
            case @"cd\": GoToRoot(); BlankLines(1); break;
            case "status": GetStatus(argument); break;
            case "id": GetSystemId(argument); break;
            default: Answer(GameData.Locale.consoleViewCommandNotFound.Replace("{COMMAND}", command)); break;
        }
    }

    private protected void Answer(params IEnumerable<string> lines)
    {
        foreach (string line in lines)
            OutputLine(line);
        BlankLines(1);
    }

    private void Help()
    {
        BlankLines(1, prompt: false);
        // The first word of each help line must be the bare command name, since the filter
        // compares it.
        foreach (string line in GameData.Locale.consoleViewHelpList)
            if (AvailableCommand(line.Split(' ')[0]))
                OutputLine(line);
        BlankLines(2);
    }

    private void ListDirectory()
    {
        BlankLines(1, prompt: false);
        OutputLine("Content of " + CurrentDirectory.name);
        BlankLines(1, prompt: false);
        Answer([
            .. CurrentDirectory.directories.Select(directory => Row("DIRECTORY", directory.date, directory.name)),
            .. CurrentDirectory.files.Select(file => Row(file.fileType, file.date, file.name)),
        ]);

        // "<DIRECTORY>" has 11 characters and gets 9 spaces, so the dates line up at column 20.
        static string Row(string type, string date, string name) => $"{Space($"<{type}>")}{date}          {name}";
    }

    private bool AvailableCommand(string command) => _commands.Contains(command) || OwnCommands.Contains(command);

    private static string Space(string content) => content.PadRight(COLUMN);

    private void OpenDirectory(string name)
    {
        if (CurrentDirectory.directories.Find(directory => directory.name == name) is not { } found)
        {
            Answer(GameData.Locale.consoleViewDirectoryNotFound.Replace("{DIRECTORY}", name));
            return;
        }
        _history.Add(found);
        BlankLines(1);
    }

    private void LeaveDirectory()
    {
        // The root is never removed; there the command just prints a new prompt.
        if (_history.Count > 1)
            _history.RemoveAt(_history.Count - 1);
        BlankLines(1);
    }

    private void OpenFile(string name)
    {
        // Systems are passed over and reported as not found. Of two files that differ only in
        // their extension, the short name opens the first.
        if (CurrentDirectory.files.Find(file => FileExists(name, file.name) && !file.Is(ConsoleFileData.FileType.SYSTEM)) is not { } found)
        {
            Answer(GameData.Locale.consoleViewFileNotFound.Replace("{FILE}", name));
            return;
        }
        BlankLines(1, prompt: false);
        if (found.content == null)
            OutputLine(GameData.Locale.consoleViewFileCorrupted);
        else if (found.Is(ConsoleFileData.FileType.LOG))
        {
            OutputLine($"{Space(found.date)}{Space(found.name)}{found.content.Length} bytes");
            OutputLine(found.content);
        }
        else
            OpenImage(found);
        BlankLines(1);
    }

    /// <summary>With or without its extension.</summary>
    private static bool FileExists(string searched, string fullName) =>
        searched == fullName || fullName.Length >= EXTENSION && searched == fullName[..^EXTENSION];

    private void OpenImage(ConsoleFileData file)
    {
        // Keeps the view open on Back, so that the key only puts the picture away, which also
        // clears this flag.
        _preventClose = true;
        _image.Picture = Resources.Picture("UI/ConsoleViewImages/" + file.content);
        _imageDateTime.Text = file.dontShowDateTime ? "" : $"{file.date} {file.time}";
        _imageContainer.Active = true;
    }

    private protected virtual void GetStatus(string systemName)
    {
        // A missing system has already been reported by FindSystem, prompt included, so nothing is
        // added here.
        if (FindSystem(systemName) is { } system)
            Answer(system.actionSuccess
                ? [system.readableName, "STATUS: " + system.postActionStatus]
                : [system.readableName, "STATUS: " + system.preActionStatus, .. system.preActionInfo]);
    }

    private void GetSystemId(string systemName)
    {
        if (FindSystem(systemName) is { } system)
            Answer(system.readableName, "ID: " + system.id);
    }

    /// <summary>Says so where there is none, and otherwise leaves a line free for the answer.</summary>
    private ConsoleFileData? FindSystem(string name)
    {
        var system = CurrentDirectory.files.Find(file => file.name == name && file.Is(ConsoleFileData.FileType.SYSTEM));
        if (system == null)
            Answer(GameData.Locale.consoleViewSystemNotFound.Replace("{SYSTEM}", name));
        else
            BlankLines(1, prompt: false);
        return system;
    }
}
