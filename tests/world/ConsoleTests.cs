using Drossen.Content;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class ConsoleTests : GameFixture
{
    private readonly BotanicalLabConsoleView _view;

    public ConsoleTests()
    {
        Contents.Register();
        GameData.language = "EN";
        Level1.LoadConsole();
        _view = BotanicalLabConsoleView.Instance;
        _view.Show();
        Run(7);
    }

    private static void Run(float seconds)
    {
        for (; seconds > 0; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    /// What is printed after the line.
    private string Enter(string line)
    {
        int before = _view.Screen.Length;
        foreach (char character in line)
            Input.Type(new(character == ' ' ? Key.Space : Enum.GetValues<Key>().First(key => ConsoleViewUtils.AcceptedKeyCode(key) && key.Character() == character)));
        Input.Type(new(Key.Enter));
        Run(0.1f);
        return _view.Screen[(before + line.Length)..];
    }

    [Fact]
    public void Directories_are_walked_and_files_opened_by_name()
    {
        Assert.Contains("<DIRECTORY>         1976-03-02          greenhouse", Enter("dir"));
        Assert.EndsWith(@"C:\botanical-lab\greenhouse> ", Enter("cd greenhouse"));
        string log = Enter("open sample-9");
        Assert.Contains("1975-09-14          sample-9.log", log);
        Assert.Equal(log, Enter("open sample-9.log"));
        Assert.Contains(GameData.locale.consoleViewFileCorrupted, Enter("open sample-12"));
        Assert.Contains("ID: ir-204-11", Enter("id irrigation"));
        Assert.Contains("STATUS: RUNNING", Enter("status irrigation"));
        Assert.EndsWith(@"C:\botanical-lab> ", Enter("cd.."));
        Assert.EndsWith(@"C:\botanical-lab> ", Enter("cd.."));
    }

    [Theory]
    [InlineData("", "\"\" IS NOT A COMMAND")]
    [InlineData("reset fp-001-76", "\"reset\" IS NOT A COMMAND")]
    [InlineData("cd", "NO DIRECTORY \"\"")]
    [InlineData("open  welcome", "NO FILE \" welcome\"")]
    [InlineData("open floor-plans", "NO FILE \"floor-plans\"")]
    [InlineData("status welcome.log", "NO SYSTEM ANSWERS TO \"welcome.log\"")]
    public void What_is_not_there_is_answered(string line, string answer) => Assert.Contains(answer, Enter(line));

    /// What is typed is the same in every language.
    [Theory]
    [InlineData("DE"), InlineData("ES"), InlineData("FR"), InlineData("IT"), InlineData("JP"), InlineData("RU"), InlineData("ZH")]
    public void Every_language_has_the_same_tree(string language)
    {
        Assert.Equal(Names(Read<ConsoleRootData>("BotanicalLabConsoleViewRootDataEN").rootData), Names(Read<ConsoleRootData>("BotanicalLabConsoleViewRootData" + language).rootData));

        static IEnumerable<string> Names(ConsoleDirectoryData directory) =>
            [directory.name, .. directory.files.Select(file => $"{file.date} {file.name} {file.fileType} {file.id} {file.content == null}"), .. directory.directories.SelectMany(Names)];
    }
}
