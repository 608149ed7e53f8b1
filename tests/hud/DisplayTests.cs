/*
 * Checks the texts that the display shows over play: hints, causes of damage, objectives, timers,
 * chains of kills and floating sentences. Most tests dispatch an event or call a pool or manager
 * directly, run the loop where time matters, and read the label that results.
 */
namespace Drossen.Tests;

[Collection("one game at a time")]
public class DisplayTests : HudFixture
{
    [Fact]
    public void Hints_name_the_keys_of_what_is_in_use()
    {
        var hints = new SceneObject("Hints").Add<Label>();
        hints.Object.Add<KeysHint>()._label = hints;
        // A press on the keyboard makes it the device in use, whose keys the hints then name.
        Press(Key.F1);
        EventManager.OnBetweenLevelsScreenViewChange.Dispatch(BetweenLevelsScreen.View.MENU);
        Assert.Equal("[Space/Enter] Confirm", hints.Text);
        // Pages count from 0 here and from 1 in the text: page 1 of 3 reads (2/3).
        EventManager.OnStoryUpdate.Dispatch(1, 3);
        Assert.Equal("[◄/►] Page | [Space/Enter] Continue | (2/3)", hints.Text);
        Bindings.Of(Controller.Keyboard).Single(binding => binding.Action == "Unequip").Key = Key.None;
        EventManager.OnBetweenLevelsScreenViewChange.Dispatch(BetweenLevelsScreen.View.ABILITIES);
        Assert.Contains("[key not set] " + GameData.Locale.unequip, hints.Text);
        // Bindings outlive the test, so the key taken away above has to come back.
        Bindings.Restore(Controller.Keyboard);
    }

    [Fact]
    public void Who_clicks_on_a_hint_presses_its_key()
    {
        Press(Key.I);
        var hints = Inventory.Instance.Object.AllBelow<KeysHint>()[0]._label;
        // Place of the word in the whole text, to be compared with what At gives for a pixel.
        int back = hints.Text.IndexOf(GameData.Locale.back);
        var line = hints.ScreenPosition + new Vector2(0, 10);
        Input.MoveMouse(Enumerable.Range(0, Display.Width).Select(x => line + new Vector2(x, 0)).First(pixel => hints.At(pixel) == back));
        Press(Key.MouseLeft);
        Run(0.4f);
        Assert.Null(GameData.CurrentOverview);
    }

    [Fact]
    public void What_took_much_is_named_small_wounds_of_one_hand_together()
    {
        var blame = Scenes.First<DamageCauseLabel>()!._label;
        Player.Reset(Player.Transform.Position);
        Wound("steam");
        // One wound of 10 is too small to be named alone.
        Assert.False(blame.Enabled);
        int before = Player.Life;
        Wound("a press");
        Wound("a press");
        Assert.True(blame.Enabled);
        // Both wounds from the press are added up and stand before the steam. The loss is
        // measured, not assumed: if each took its full 10, the text would begin with "-20 A
        // PRESS".
        Assert.StartsWith($"-{before - Player.Life} A PRESS  -", blame.Text);
        Assert.EndsWith("STEAM", blame.Text);
        Run(4);
        Assert.False(blame.Enabled);

        void Wound(string cause)
        {
            Run(0.1f);
            Player.Take(new(10, Player.Transform.Position, Cause: cause));
        }
    }

    [Fact]
    public void The_pause_screen_ticks_off_what_is_done()
    {
        var pause = PauseScreen.Instance;
        EventManager.OnLevelStart.Dispatch();
        // Done before the screen is first shown, so the tick has to come from what was remembered,
        // not from an event seen while open.
        EventManager.OnObjectiveCompleted.Dispatch(GameData.LevelData.Objectives[0].id);
        pause.Show();
        Assert.StartsWith("¥", pause.Object.AllBelow<GameUIObjective>()[0].Label.Text);
    }

    [Fact]
    public void A_timer_tells_its_end_once_and_forgets_who_asked()
    {
        int ends = 0;
        var timer = TimerNotificationsPool.Instance.GetFromPool();
        timer.Init(3, Player.Object);
        timer.OnTimerComplete.Add(() => ends++);
        Assert.Equal("03.00", timer._label.Text);
        Run(2.95f);
        // Of 3 seconds 0.05 are left: the label still shows a tenth, and the end has not been
        // told.
        Assert.Equal(("00.10", 0), (timer._label.Text, ends));
        Run(0.3f);
        Assert.Equal(1, ends);
        TimerNotificationsPool.Instance.AddToPool(timer);
        // The next timer from the pool runs out without calling the handler that was added to the
        // first.
        TimerNotificationsPool.Instance.GetFromPool().Init(0.1f, Player.Object);
        Run(0.3f);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void Floating_texts_come_back_in_the_order_in_which_they_were_given_away()
    {
        var pool = FloatingNotificationsPool.Instance;
        var all = Enumerable.Range(0, 3).Select(_ => pool.GetFromPool()).ToList();
        all.ForEach(pool.AddToPool);
        // Given back twice, the first text must not move behind the others, which would make the
        // order 1, 2, 0.
        pool.AddToPool(all[0]);
        Assert.Equal(all, Enumerable.Range(0, 3).Select(_ => pool.GetFromPool()));
    }

    [Fact]
    public void A_refusal_said_again_takes_its_own_place()
    {
        // Reading Instance makes sure that the manager is there before anything is said.
        _ = FloatingNotificationManager.Instance;
        foreach (string sentence in (string[])["No room left", "No room left", "No power"])
            FloatingNotification.Say(sentence, Player.Object);
        // Three calls leave two labels, since the repeated sentence replaces itself. Labels are in
        // capitals, while Withdraw takes the sentence as it was said.
        Assert.Equal(["NO POWER", "NO ROOM LEFT"], Scenes.All<FloatingNotification>().Select(text => text._label.Text).Order());
        FloatingNotificationManager.Withdraw("No power");
        Assert.Equal("NO ROOM LEFT", Assert.Single(Scenes.All<FloatingNotification>())._label.Text);
        FloatingNotification.Say("No power", Player.Object);
        FloatingNotificationManager.Withdraw("No room left");
        Assert.Equal("NO POWER", Assert.Single(Scenes.All<FloatingNotification>())._label.Text);
    }

    [Fact]
    public void A_chain_of_kills_ends_with_its_level()
    {
        // The counter is hidden until the first kill, so the search has to include inactive
        // objects.
        var chain = GameUI.Instance.Object.GetBelow<ChainCounter>(inactive: true)!;
        EventManager.OnEnemyKilled.Dispatch(new("Enemy"));
        Assert.True(chain.Object.Active);
        EventManager.OnLevelStart.Dispatch();
        Assert.False(chain.Object.Active);
        Assert.Equal(1, chain.Multiplier);
    }

    [Fact]
    public void What_is_said_goes_with_the_speaker_and_stays_in_the_picture()
    {
        _ = FloatingNotificationManager.Instance;
        var speaker = new SceneObject("Speaker");
        speaker.Transform.Position = Player.Transform.Position + new Vector3(40, 0, 0);
        FloatingNotification.Say("The last lift left at six", speaker);
        Run(0.6f);
        var label = Scenes.First<FloatingNotification>()!._label;
        float atEdge = label.Position.X;
        // Positions count from the middle of the canvas. The middle of the label plus half its
        // width is its right edge: on a canvas 1920 wide, a label of 300 may stand at 810 at most.
        Assert.InRange(atEdge + label.PreferredSize.X / 2, 0, label.GetAbove<Canvas>()!.Width / 2);
        speaker.Transform.Position = Player.Transform.Position;
        Run(0.1f);
        Assert.InRange(label.Position.X, -100, 100);
        // Shows that the label really had been held at the edge before the speaker came back to
        // the middle.
        Assert.True(atEdge > 200);
    }

    [Fact]
    public void While_he_is_hunted_sentences_leave_him_and_what_he_must_press_stays()
    {
        _ = FloatingNotificationManager.Instance;
        var hunter = EnemiesPool.Instance.GetFromPool<AbstractEnemy>("ZombieDrossen")!;
        hunter.Transform.Position = Player.Transform.Position + new Vector3(30, 0, 0);
        hunter.Activate();
        Run(0.5f);
        FloatingNotification.Say("It starts. Everything down here will want to stand near it.", Player.Object);
        FloatingNotification.Say("Tear free", Player.Object);
        Run(0.1f);
        // "TEAR FREE" has 9 letters, so true stands for the long sentence and false for the
        // prompt. A second text of either kind would make ToDictionary throw.
        var places = Scenes.All<FloatingNotification>().ToDictionary(text => text._label.Text.Length > 9, text => text._label.Position.Y);
        Assert.True(places[true] > places[false] + 100);
    }

    [Fact]
    public void After_a_task_is_done_sentences_stand_above_him_again()
    {
        _ = FloatingNotificationManager.Instance;
        EventManager.OnFloatingNotificationRequest.Dispatch("Done", Player.Object, true);
        // Long enough for "Done" to vanish, or Single below would find two texts.
        Run(5);
        FloatingNotification.Say("Tear free", Player.Object);
        Run(0.1f);
        var label = Assert.Single(Scenes.All<FloatingNotification>())._label;
        Assert.True(label.ScreenPosition.Y > Camera.Main!.ToScreen(Player.Transform.Position).Y);
    }
}
