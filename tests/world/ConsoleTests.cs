/*
 * Types commands into the terminal views key by key and compares what they print. The constructor
 * records each successful action in _told and opens the botanical lab. Open closes the view before
 * it and shows another, and Enter returns only the text that one line has added to the screen.
 * Actions reach _told when a view closes, so tests that look at it close the view first. The last
 * test opens no further view: it compares the data trees of the languages.
 */
namespace Drossen.Tests;

/// <summary>
/// xUnit runs the tests of one collection one after another, which they need because Input, Scenes,
/// EventManager and the view instances are static and shared.
/// </summary>
[Collection("one game at a time")]
public class ConsoleTests : PuzzleFixture
{
    private ConsoleView _view = null!;
    private readonly List<string> _told = [];

    public ConsoleTests()
    {
        EventManager.OnConsoleViewActionSuccess.Add((action, value) => _told.Add($"{action} {value}"));
        Open(BotanicalLabConsoleView.Instance);
    }

    private void Open(ConsoleView view)
    {
        // At the call from the constructor _view is still null, so there is nothing to close.
        if (_view != null)
            Close();
        _view = view;
        _view.Show();
        // Enter measures the screen before it types, so text that was still being printed then
        // would be mixed into the first answer.
        Run(7);
    }

    private static void Close()
    {
        Press(Key.Escape);
        Run(0.5f);
    }

    /// <summary>What is printed after the line.</summary>
    private string Enter(string line)
    {
        // The screen repeats what is typed, so the answer starts at the old length plus that of
        // the line: with 200 characters before "dir" the slice begins at 203. What it returns ends
        // with the next prompt.
        int before = _view.Screen.Length;
        // Each character is turned back into the accepted key that prints it, and a space has a
        // branch of its own. First throws for a character that no accepted key prints.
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
        // The extension may be left out: both answers must agree to the last character.
        Assert.Equal(log, Enter("open sample-9.log"));
        Assert.Contains(GameData.Locale.consoleViewFileCorrupted, Enter("open sample-12"));
        Assert.Contains("ID: ir-204-11", Enter("id irrigation"));
        Assert.Contains("STATUS: RUNNING", Enter("status irrigation"));
        Assert.EndsWith(@"C:\botanical-lab> ", Enter("cd.."));
        // The second "cd.." is typed at the root already and must stay there.
        Assert.EndsWith(@"C:\botanical-lab> ", Enter("cd.."));
    }

    [Fact]
    public void Typing_and_Enter_put_a_picture_away()
    {
        Enter("cd greenhouse");
        Enter("open camera-2");
        Assert.True(_view._imageContainer.Active);
        // The picture is still open when "dir" is typed, so the line must both put it away and be
        // carried out.
        Assert.Contains("sample-9.log", Enter("dir"));
        Assert.False(_view._imageContainer.Active);
        Enter("open camera-2");
        // An empty line only puts the picture away: not even a new prompt is printed.
        Assert.Equal("", Enter(""));
        Assert.False(_view._imageContainer.Active || _view.PreventClose);
    }

    /// <summary>
    /// Each line is typed at the root of the botanical lab. Only the first space parts a command
    /// from its argument, so the second one in "open  welcome" stays in the name.
    /// </summary>
    [Theory]
    [InlineData("", "\"\" IS NOT A COMMAND")]
    [InlineData("reset fp-001-76", "\"reset\" IS NOT A COMMAND")]
    [InlineData("cd", "NO DIRECTORY \"\"")]
    [InlineData("open  welcome", "NO FILE \" welcome\"")]
    [InlineData("open floor-plans", "NO FILE \"floor-plans\"")]
    [InlineData("status welcome.log", "NO SYSTEM ANSWERS TO \"welcome.log\"")]
    public void What_is_not_there_is_answered(string line, string answer) => Assert.Contains(answer, Enter(line));

    [Fact]
    public void The_train_is_reset_by_the_number_of_its_guidance()
    {
        Open(TransportCenterConsoleView.Instance);
        Assert.Contains("kq-617-25", Enter("reset kq-617-25"));
        Enter("cd trains");
        Assert.Contains("ID: kq-617-25", Enter("id guidance"));
        Enter("reset kq-617-25");
        // Escape comes while the reset is under way and must not end the session: five seconds
        // later the same view still answers.
        Press(Key.Escape);
        Run(5);
        Assert.Contains("STATUS: CALIBRATED", Enter("status guidance"));
        Assert.EndsWith("CALIBRATED. THE TRAIN IS HERE.\n\nC:\\transport-center\\trains> ", Enter("reset kq-617-25"));
        // Nothing is told while the view is open. The first Close reports the reset, and showing
        // and closing the view again must not report it twice.
        Assert.Empty(_told);
        Close();
        _view.Show();
        Close();
        Assert.Equal(["reset kq-617-25"], _told);
    }

    [Fact]
    public void A_command_that_a_predecessor_has_found_gives_way_to_another()
    {
        // This must be known before the view opens, for the prompt is then found already filled
        // in.
        GameData.Learn(Level6.GPS);
        Open(TransportCenterConsoleView.Instance);
        Input.Type(new(Key.E, Repeats: true));      // it has opened the view and is still held
        Run(0.1f);
        Assert.EndsWith("> reset " + Level6.GPS, _view.Screen);
        Assert.Contains("ID: kq-617-25", Enter("id guidance"));
    }

    [Fact]
    public void Power_goes_to_the_system_from_ports_that_are_known_and_back()
    {
        Level9.InspectedGeneratorsPortNumbers.AddRange(["3737", "5252", "1414"]);
        Open(SSLWCenterAngledConsoleView.Instance);
        Assert.Contains("9898", Enter("dirpower 9898"));
        // 5252 counts once though it is sent twice, and 3737 is taken back, so 5252 and 1414
        // remain and make 100.
        foreach (string line in new[] { "dirpower 3737", "dirpower 5252", "dirpower 5252", "dirpower 1414", "undirpower 3737" })
        {
            Enter(line);
            Run(4);
        }
        Assert.Equal(100, Level9.SslwPower);
        Assert.Contains(GameData.Locale.sslwPower100, Enter("status sslw-power-monitor"));
        Close();
        Assert.Equal(["dirpower 100"], _told);

        SSLWCenterAngledSimpleConsoleView.Instance.Show();
        Run(0.4f);
        // The buttons follow the order in which the ports were added: 3737 is off, the other two
        // are still on from the typed commands.
        Assert.Equal([false, true, true], SSLWCenterAngledSimpleConsoleView.Instance._buttons.Select(button => button.Completed));
        Input.Set(Key.Space, 1);
        Run(1);
        Input.Set(Key.Space, 0);
        Run(0.3f);
        // A button let go too early loses its progress bit by bit, not at once. Holding it for two
        // more seconds completes it and brings 100 to 150.
        Assert.InRange(SSLWCenterAngledSimpleConsoleView.Instance._buttons[0].Progress, 0.1f, 0.4f);
        Input.Set(Key.Space, 1);
        Run(2);
        Assert.Equal(150, Level9.SslwPower);
    }

    /// <summary>Whoever plays with a gamepad gets a button, and can finish the level too.</summary>
    [Fact]
    public void A_gamepad_holds_a_button_where_others_type()
    {
        Close();
        // A gamepad button pressed before the console is used makes it open the view with a button
        // to hold. South is then let go, so that the hold starts with a fresh press.
        Input.Set(Key.South, 1);
        Run(0.05f);
        Scenes.First<TransportCenterConsole>()!.StartInteracting(default);
        Input.Set(Key.South, 0);
        Run(0.4f);
        Input.Set(Key.South, 1);
        Run(2);
        Input.Set(Key.South, 0);
        Press(Key.East);
        Run(0.5f);
        Assert.Equal(["reset kq-617-25"], _told);
    }

    /// <summary>What is typed is the same in every language.</summary>
    [Theory]
    [InlineData("DE"), InlineData("ES"), InlineData("FR"), InlineData("IT"), InlineData("JP"), InlineData("RU"), InlineData("ZH")]
    public void Every_language_has_the_same_trees(string language)
    {
        foreach (string place in new[] { "BotanicalLab", "TransportCenter", "SSLWCenter" })
            Assert.Equal(Names(Read<ConsoleRootData>($"{place}ConsoleViewRootDataEN").rootData), Names(Read<ConsoleRootData>($"{place}ConsoleViewRootData{language}").rootData));

        // Flattens a tree into its name, its files and then its subdirectories, in order. Of the
        // content it notes only whether there is any, so translated text may differ while a
        // missing one is found.
        static IEnumerable<string> Names(ConsoleDirectoryData directory) =>
            [directory.name, .. directory.files.Select(file => $"{file.date} {file.name} {file.fileType} {file.id} {file.content == null}"), .. directory.directories.SelectMany(Names)];
    }
}
