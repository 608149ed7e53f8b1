using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class ScreensTests : HudFixture
{
    private static readonly string[] _scenes = ["StartScreen", "PreLevelScreen", "BetweenLevelsScreen", "FinalStatsScreen", "EndingDestruction", "DailyChallengeRecapScreen"];

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1280, 800)]
    [InlineData(1680, 720)]
    [InlineData(1024, 768)]
    [InlineData(900, 1000)]
    public void No_text_is_cut_or_lies_over_another_in_any_language(int width, int height)
    {
        (int, int) before = (Display.Width, Display.Height);
        (Display.Width, Display.Height) = (width, height);
        Input.Set(Key.F1, 1);       // hints need somebody at the keys
        GameData.saveGameData.employeeData = new() { id = "WW-88888-W", firstName = "Wilhelmina", lastName = "Featherstone", gender = "f", age = 44, height = 188 };
        GameData.saveGameData.primaryAbility = "BulletsDamageIncreaser";
        GameData.saveGameData.equippedMeleeWeapon = new(InventoryLootItemVO.ITEM_TYPE.MELEE_WEAPON, "ElectricBaton", 1);
        GameData.saveGameData.equippedShootingWeapon = new(InventoryLootItemVO.ITEM_TYPE.SHOOTING_WEAPON, "AmericanAutomaticRifle", 1);
        Level9.inspectedGeneratorsPortNumbers.AddRange(["8888", "7777"]);
        List<string> faults = [];
        foreach (var language in LanguageVO.ALL)
        {
            Speak(language.id);
            FillDisplay();
            Check($"{language.id} display");
            PauseScreen.Instance.Show();
            foreach (var view in Enum.GetValues<PauseScreen.VIEWS>())
            {
                PauseScreen.Instance.ChangeView(view);
                Check($"{language.id} {view}");
            }
            Close();
            foreach (InGameOverview view in (InGameOverview[])
            [
                InventoryView.Instance, UpgradesView.Instance, FlushPuzzleView.Instance, AntennasAlignmentPuzzleView.Instance, SpaceCenterWarehousePuzzleView.Instance,
                TransportCenterSimpleConsoleView.Instance, SSLWCenterAngledSimpleConsoleView.Instance,
            ])
            {
                view.Show();
                Check($"{language.id} {view.GetType().Name}");
                Close();
            }
        }
        foreach (var language in LanguageVO.ALL)
            foreach (string scene in _scenes)
            {
                Speak(language.id);
                Scenes.Load(scene);
                Run(1.2f);
                Check($"{language.id} {scene}");
                if (scene == "StartScreen")
                    foreach (var view in Enum.GetValues<StartScreen.VIEWS>().Where(StartScreen.Instance.HasView))
                    {
                        StartScreen.Instance.ChangeView(view);
                        Check($"{language.id} {view}");
                        foreach (var list in Scenes.All<ScrollArea>())
                            list.Offset = 0;
                        Check($"{language.id} {view}, its end");
                    }
            }
        Speak("EN");
        (Display.Width, Display.Height) = before;
        Assert.Empty(faults);

        static void FillDisplay()
        {
            EventManager.OnLevelStart.Dispatch();
            EventManager.OnGadgetSwap.Dispatch("SpecialGasMaskGadget");
            EventManager.OnPlayerRadiationLevelChange.Dispatch(120);
            EventManager.OnAutoEndingLevelCountdown.Dispatch(30);
            EventManager.OnHintRequest.Dispatch("[E] " + GameData.locale.sslwNotPoweredMessage);
        }

        static void Speak(string language)
        {
            GameData.locale = Read<Locale>("Locale" + language);
            Font.Language = GameData.language = language;
            EventManager.OnLanguageChange.Dispatch();
        }

        void Check(string where)
        {
            Run(0.1f);
            faults.AddRange(Crowding.Find().Select(fault => $"{where}: {fault}"));
        }

        static void Close()
        {
            GameData.currentOverview!.Hide();
            Run(0.4f);
        }
    }
}
