namespace Drossen.Content;

/// What is shown over play: at the edges, out of the way.
internal static class HeadsUp
{
    private const float EDGE = 30, LINE = 20, NUMBERS = 64;

    [Template("UI/GameUI")]
    private static void GameUI(SceneObject o)
    {
        InPlay.Canvas(o);
        AddFeedback(o);
        AddState(o);
        AddEquipment(o);
        AddAbility(o);
        AddNearVolunteer(o);
        AddChain(o);
        AddHints(o);
    }

    private static void AddFeedback(SceneObject o)
    {
        var flash = o.AddChild("Feedback");
        flash.Add<GameUIFeedback>()._image = Terminal.Cover(flash, Color.Clear);
    }

    private static void AddState(SceneObject o)
    {
        var display = o.Add<GameUI>();
        display._audioSource = o.Add<AudioSource>();
        display._life = Large("Life", Corner.BottomLeft, EDGE, EDGE - 6, Hue.Paper);
        display._armor = Large("Armor", Corner.BottomLeft, EDGE, EDGE + 22, Hue.Soft);
        display._radiationLevel = Terminal.Text(o, "Radiation", "", Corner.BottomLeft, EDGE, EDGE + 54, Hue.Alarm);
        display._score = Terminal.Text(o, "Score", "", Corner.TopRight, -EDGE, -EDGE, Hue.Paper);
        display._cash = Terminal.Text(o, "Cash", "", Corner.TopRight, -EDGE, -EDGE - LINE, Hue.Amber);
        display._autoEndingLevelCountdown = Terminal.Text(o, "Countdown", "", Corner.Top, 0, -EDGE - 24, Hue.Amber);
        var time = Terminal.Text(o, "Time", "", Corner.TopLeft, EDGE + 14, -EDGE, Hue.Soft);
        time.Object.Add<GameUIRecordingTime>()._time = time;
        Terminal.Text(o, "Recording", "●", Corner.TopLeft, EDGE, -EDGE, Hue.Alarm);

        Label Large(string name, Vector2 corner, float x, float y, Color color)
        {
            var label = Terminal.Text(o, name, "", corner, x, y, color);
            label.FontSize = 24;
            return label;
        }
    }

    /// Names end where their numbers begin.
    private static void AddEquipment(SceneObject o)
    {
        var list = o.AddChild("Equipment");
        var indicator = list.Add<GameUIWeaponsGadgetIndicator>();
        indicator._primaryWeaponAmmoLabel = Terminal.Text(list, "Ammo", "", Corner.BottomRight, -EDGE, EDGE - 6, Hue.Amber);
        indicator._primaryWeaponAmmoLabel.FontSize = 24;
        indicator._primaryWeaponLabel = Terminal.Text(list, "Weapon", "", Corner.BottomRight, -EDGE, EDGE + 22, Hue.Paper);
        indicator._meleeWeaponLabel = Terminal.Text(list, "Melee", "", Corner.BottomRight, -EDGE, EDGE + 22 + LINE, Hue.Soft);
        (indicator._gadgetLabel, indicator._equippedGadgetLabel, indicator._gadgetAmountLabel) = Row(list, "gameUIGadgetLabel", 2);
    }

    private static void AddAbility(SceneObject o)
    {
        var row = o.AddChild("Ability");
        var indicator = o.Add<GameUIAbilitiesIndicator>();
        indicator._canvas = row.Add<Canvas>();
        (indicator._caption, indicator._primaryAbilityLabel, indicator._primaryAbilityCooldownPercLabel) = Row(row, "gameUIAbilitiesLabel", 3);
    }

    private static (Label Caption, Label Name, Label Number) Row(SceneObject o, string caption, int line)
    {
        float y = EDGE + 26 + line * LINE;
        return (Terminal.Static(o, caption, Corner.BottomRight, 0, y, Hue.Faint),
            Terminal.Text(o, "Name", "", Corner.BottomRight, -EDGE - 40, y, Hue.Paper),
            Terminal.Text(o, "Number", "", Corner.BottomRight, -EDGE, y, Hue.Amber));
    }

    private static void AddNearVolunteer(SceneObject o)
    {
        var reload = Bar(o, "Reload", 38, 0, 4, 36);
        reload.FillsUpward = true;
        reload.Object.Parent!.Add<ReloadBar>()._barFront = reload;

        var sprint = Bar(o, "Sprint", 0, -38, 50, 3);
        var bar = o.Add<SprintBar>();
        (bar._bar, bar._barFront) = (sprint.Object.Parent!.Get<Image>()!, sprint);
    }

    private static Image Bar(SceneObject o, string name, float x, float y, float width, float height)
    {
        var back = Terminal.Add<Image>(o, name, Corner.Center, x, y, width + 2, height + 2);
        back.Color = Color.Bytes(0, 0, 0, 150);
        return Terminal.Add<Image>(back.Object, "Front", Corner.Center, 0, 0, width, height);
    }

    private static void AddChain(SceneObject o)
    {
        var chain = Terminal.Add<Image>(o, "Chain", Corner.Right, -EDGE, 90, 60, 4);
        chain.Color = Color.Bytes(0, 0, 0, 150);
        var counter = chain.Object.Add<ChainCounter>();
        counter._bar = Terminal.Add<Image>(chain.Object, "Front", Corner.Left, 0, 0, 60, 4);
        counter._bar.Color = Hue.Amber;
        counter._value = Terminal.Text(chain.Object, "Value", "", Corner.TopRight, 0, 20, Hue.Amber);
    }

    private static void AddHints(SceneObject o)
    {
        var line = Terminal.Hints(o, "", Corner.Bottom, 0, 74);
        line.Color = Hue.Paper;
        line.Object.Add<GameUIPlayerHints>()._label = line;
    }
}
