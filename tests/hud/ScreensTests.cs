/*
 * Looks for text that is cut off or overlaps, at five display sizes and in the languages of
 * LanguageVO.ALL. A first pass fills the game's display and goes through the pause screen and
 * other views, a second one loads the scenes in _scenes. Speak switches the language, Check lets a
 * few frames pass and collects what Crowding finds, and Close takes the open view away before the
 * next is shown. Faults are gathered in one list and asserted at the end, so a single run names
 * them together with their places.
 */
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
        // Long names with broad letters fill the labels; shorter ones would let a crowded layout
        // pass.
        GameData.SaveGameData.employeeData = new() { id = "WW-88888-W", firstName = "Wilhelmina", lastName = "Featherstone", gender = "f", age = 44, height = 188 };
        GameData.SaveGameData.primaryAbility = "BulletsDamageIncreaser";
        GameData.SaveGameData.equippedMeleeWeapon = new(InventoryLootItemVO.ItemType.MELEE_WEAPON, "ElectricBaton", 1);
        GameData.SaveGameData.equippedShootingWeapon = new(InventoryLootItemVO.ItemType.SHOOTING_WEAPON, "AmericanAutomaticRifle", 1);
        Level9.InspectedGeneratorsPortNumbers.AddRange(["8888", "7777"]);
        List<string> faults = [];
        foreach (var language in LanguageVO.ALL)
        {
            // The language comes first, because FillDisplay builds its hint from GameData.Locale
            // at the moment it is called.
            Speak(language.Id);
            FillDisplay();
            Check($"{language.Id} display");
            PauseScreen.Instance.Show();
            // ChangeView swaps views inside the one open pause screen, so a single Close after the
            // loop is enough.
            foreach (var view in Enum.GetValues<PauseScreen.View>())
            {
                PauseScreen.Instance.ChangeView(view);
                Check($"{language.Id} {view}");
            }
            Close();
            // The cast gives the collection expression its element type, as the views are of
            // different classes.
            foreach (InGameOverview view in (InGameOverview[])
            [
                InventoryView.Instance, UpgradesView.Instance, FlushPuzzleView.Instance, AntennasAlignmentPuzzleView.Instance, SpaceCenterWarehousePuzzleView.Instance,
                TransportCenterSimpleConsoleView.Instance, SSLWCenterAngledSimpleConsoleView.Instance,
            ])
            {
                view.Show();
                Check($"{language.Id} {view.GetType().Name}");
                Close();
            }
        }
        foreach (var language in LanguageVO.ALL)
            foreach (string scene in _scenes)
            {
                Speak(language.Id);
                Scenes.Load(scene);
                Run(1.2f);
                Check($"{language.Id} {scene}");
                // The start screen has several views of its own; HasView leaves out the enum
                // values it can't show.
                if (scene == "StartScreen")
                    foreach (var view in Enum.GetValues<StartScreen.View>().Where(StartScreen.Instance.HasView))
                    {
                        StartScreen.Instance.ChangeView(view);
                        Check($"{language.Id} {view}");
                        // Offset 0 is the end of a list, so what was scrolled out of sight gets a
                        // second check.
                        foreach (var list in Scenes.All<ScrollArea>())
                            list.Offset = 0;
                        Check($"{language.Id} {view}, its end");
                    }
            }
        // Language and size are static and would reach the next test. They are put back before the
        // assertion, since that throws when there are faults.
        Speak("EN");
        (Display.Width, Display.Height) = before;
        Assert.Empty(faults);

        static void FillDisplay()
        {
            EventManager.OnLevelStart.Dispatch();
            EventManager.OnGadgetSwap.Dispatch("SpecialGasMaskGadget");
            EventManager.OnPlayerRadiationLevelChange.Dispatch(120);
            EventManager.OnAutoEndingLevelCountdown.Dispatch(30);
            EventManager.OnHintRequest.Dispatch("[E] " + GameData.Locale.sslwNotPoweredMessage);
        }

        static void Speak(string language)
        {
            // Locale and language must be in place before the dispatch, so that listeners find the
            // new ones.
            GameData.Locale = Read<Locale>("Locale" + language);
            Font.Language = GameData.Language = language;
            EventManager.OnLanguageChange.Dispatch();
        }

        void Check(string where)
        {
            Run(0.1f);
            faults.AddRange(Crowding.Find().Select(fault => $"{where}: {fault}"));
        }

        static void Close()
        {
            // Needs an open view, since CurrentOverview is null while the game plays. The 0.4 s
            // let it vanish before another one is shown.
            GameData.CurrentOverview!.Hide();
            Run(0.4f);
        }
    }
}
