/*
 * Builds the display over play: life and armor, score, cash and time, weapons, gadget and
 * abilities, the bars for reload and sprint, the chain of kills and the hints. GameUI calls one
 * method for each group; these add elements and give them to the components that keep them up to
 * date. Most groups lie in a corner made by AddCorner, which lets them fade. The order matters in
 * places: AddState adds the GameUI component that AddHints looks up, and the abilities go into the
 * list made for the equipment.
 */
namespace Drossen.Content;

/// <summary>What is shown over play: at the edges, out of the way.</summary>
internal static class HeadsUp
{
    /// <summary>
    /// EDGE is the distance kept from the screen's border, LINE the height of a line of text; both
    /// in canvas pixels.
    /// </summary>
    private const float EDGE = 30, LINE = 20;

    [Template("UI/GameUI")]
    private static void GameUI(SceneObject o)
    {
        InPlay.Canvas(o);
        o.Add<Overviews>()._audioSource = o.Add<AudioSource>();
        AddFeedback(o);
        AddState(o);
        var equipment = AddCorner(o, "Equipment", Corner.BottomRight, 250, 126, faint: 0.04f);      // up to five lines, of which none is missed for a moment
        // The ammunition has a corner of its own, so it keeps the usual 0.25 when faded while the
        // rest of the equipment goes down to 0.04.
        AddEquipment(AddCorner(o, "Ammunition", Corner.BottomRight, 100, 18), equipment);
        AddAbility(o, equipment, isSecond: false);
        AddAbility(o, equipment, isSecond: true);
        AddNearVolunteer(o);
        AddChain(o);
        AddHints(o);
        InPlay.Shade(o);
    }

    /// <summary>A corner of the display, how much of the picture it covers, and how much of it is left while an enemy is behind it.</summary>
    private static SceneObject AddCorner(SceneObject o, string name, Vector2 corner, float width, float height, float faint = 0.25f)
    {
        // What is faded is the parent of the returned list, so Terminal.Sized must return an
        // object whose parent carries an Element. Callers add their labels to the list.
        var list = Terminal.Sized(o, name, corner);
        var seeThrough = list.Add<SeeThrough>();
        (seeThrough._part, seeThrough._faint) = (list.Parent!.Get<Element>()!, faint);
        // Width and height count from the margin inward, so the area also takes in the margin: 120
        // by 66 becomes 150 by 96.
        seeThrough._area = Terminal.Place(list, "Area", corner, 0, 0, EDGE + width, EDGE + height);
        return list;
    }

    private static void AddFeedback(SceneObject o)
    {
        var flash = o.AddChild("Feedback");
        // The cover starts clear and is unseen until GameUIFeedback gives it a color.
        var cover = Terminal.Cover(flash, Color.Clear);
        cover.Picture = Rim();
        flash.Add<GameUIFeedback>()._image = cover;
    }

    /// <summary>Full at the edges and faint in the middle, where one must go on seeing.</summary>
    private static Picture Rim()
    {
        const int WIDTH = 160, HEIGHT = 90;
        var dots = new byte[WIDTH * HEIGHT * 4];
        // All bytes start at 255, which makes every dot white, so the image's own color decides
        // the tint. The loop then writes only the fourth byte, the opacity.
        Array.Fill(dots, byte.MaxValue);
        for (int i = 0; i < WIDTH * HEIGHT; i++)
        {
            // Takes the middle of each dot and maps it to -1 to 1 both ways, so that the rim is
            // the same on opposite sides.
            var off = new Vector2(i % WIDTH + 0.5f, i / WIDTH + 0.5f) / new Vector2(WIDTH, HEIGHT) * 2 - Vector2.One;
            // At a corner the squared length is nearly 2, which is held to 1 and gives full
            // opacity. At the middle of a side it is about 1, so part is 0.5 and its square leaves
            // a quarter.
            float part = Math.Clamp(off.LengthSquared() * 0.75f - 0.25f, 0.06f, 1);
            dots[i * 4 + 3] = (byte)(part * part * 255);
        }
        return new(WIDTH, HEIGHT, dots);
    }

    private static void AddState(SceneObject o)
    {
        var display = o.Add<GameUI>();
        var state = AddCorner(o, "State", Corner.BottomLeft, 120, 66);
        (display._life, display._lifeBar) = AddMeter(state, "Life", EDGE - 6, Hue.Paper);
        display._lowLifeColor = Hue.Alarm;
        (display._armor, display._armorBar) = AddMeter(state, "Armor", EDGE + 30, Hue.Soft);
        display._bleeding = Terminal.Static(state, nameof(Locale.bleeding), Corner.BottomLeft, EDGE + 130, EDGE + 1, Hue.Alarm);
        // Stands one line above the radiation, so that both can be read at once.
        var blame = Terminal.Text(state, "DamageCauseLabel", "", Corner.BottomLeft, EDGE, EDGE + 66 + LINE, Hue.Alarm);
        blame.Ground = InPlay.Ground;
        blame.Object.Add<DamageCauseLabel>()._label = blame;
        display._radiationLevel = Terminal.Text(state, "Radiation", "", Corner.BottomLeft, EDGE, EDGE + 66, Hue.Alarm);

        var gains = AddCorner(o, "Gains", Corner.TopRight, 90, 36);
        display._score = Terminal.Text(gains, "Score", "", Corner.TopRight, -EDGE, -EDGE, Hue.Paper);
        display._cash = Terminal.Text(gains, "Cash", "", Corner.TopRight, -EDGE, -EDGE - LINE, Hue.Amber);

        var clock = AddCorner(o, "Clock", Corner.TopLeft, 80, 16);
        Terminal.Text(clock, "Recording", "●", Corner.TopLeft, EDGE, -EDGE, Hue.Alarm);
        var time = Terminal.Text(clock, "Time", "", Corner.TopLeft, EDGE + 14, -EDGE, Hue.Soft);
        time.Object.Add<GameUIRecordingTime>()._time = time;

        // The countdown is not made by AddCorner, so it has no SeeThrough here and is not faded
        // with the corners.
        display._autoEndingLevelCountdown = Terminal.Text(Terminal.Sized(o, "Countdown", Corner.Top), "Countdown", "", Corner.Top, 0, -EDGE - 24, Hue.Amber);
    }

    /// <summary>A figure over a bar in ten parts.</summary>
    private static (Label Figure, Image Bar) AddMeter(SceneObject list, string name, float y, Color color)
    {
        // Each part is 12 dots wide, the last 2 of them clear, so the bar measures 120 by 4
        // pixels, one for each dot.
        const int PARTS = 10, WIDTH = 12, GAP = 2, HEIGHT = 4;
        var figure = Terminal.Text(list, name, "", Corner.BottomLeft, EDGE, y + HEIGHT + 1, color);
        figure.FontSize = 24;
        var dots = new byte[PARTS * WIDTH * HEIGHT * 4];
        Array.Fill(dots, byte.MaxValue);
        // Counting on through the rows works because a row of 120 dots is a whole number of parts:
        // dot 130 is the eleventh of the second row, and 130 % 12 = 10 clears it.
        for (int i = 0; i < dots.Length / 4; i++)
            if (i % WIDTH >= WIDTH - GAP)
                dots[i * 4 + 3] = 0;
        var parts = new Picture(PARTS * WIDTH, HEIGHT, dots);
        // Ground and bar share one picture and one place, so their gaps coincide, and the dark
        // parts show how much is missing. The local Bar hides the method of the same name further
        // down.
        Bar("Ground", Color.Bytes(0, 0, 0, 150));
        return (figure, Bar("Bar", color));

        Image Bar(string kind, Color ink)
        {
            var bar = Terminal.Add<Image>(list, name + kind, Corner.BottomLeft, EDGE, y, PARTS * WIDTH, HEIGHT);
            (bar.Picture, bar.Color) = (parts, ink);
            return bar;
        }
    }

    /// <summary>The ammunition is what the eye looks for: it lies in the corner.</summary>
    private static void AddEquipment(SceneObject corner, SceneObject list)
    {
        var indicator = list.Add<GameUIWeaponsGadgetIndicator>();
        indicator._primaryWeaponAmmoLabel = Terminal.Text(corner, "Ammo", "", Corner.BottomRight, -EDGE, EDGE - 6, Hue.Amber);
        indicator._primaryWeaponAmmoLabel.FontSize = 24;
        indicator._primaryWeaponLabel = Terminal.Text(list, "Weapon", "", Corner.BottomRight, -EDGE, EDGE + 24, Hue.Paper);
        indicator._meleeWeaponLabel = Terminal.Text(list, "Melee", "", Corner.BottomRight, -EDGE, EDGE + 24 + LINE, Hue.Soft);
        (indicator._gadgetLabel, indicator._equippedGadgetLabel, indicator._gadgetAmountLabel) = Row(list, 2, "UseGadget");
    }

    private static void AddAbility(SceneObject o, SceneObject list, bool isSecond)
    {
        var row = list.AddChild("Ability");
        var indicator = o.Add<GameUIAbilitiesIndicator>();
        (indicator._canvas, indicator._isSecond, indicator._step) = (row.Add<Canvas>(), isSecond, LINE);
        (indicator._caption, indicator._primaryAbilityLabel, indicator._primaryAbilityCooldownPercLabel) = Row(row, 3, isSecond ? "ExecuteSecondaryAbility" : "ExecutePrimaryAbility");
    }

    /// <summary>The name ends where its number begins; its key goes before it.</summary>
    private static (Label Key, Label Name, Label Number) Row(SceneObject o, int line, string action)
    {
        float y = EDGE + 28 + line * LINE;
        var label = Terminal.Hints(o, "", Corner.BottomRight, 0, y);
        // The key is passed as a function and not as finished text, so it can be asked for again
        // when the player changes his keys.
        NamedKeys.Write(label, () => $"[{Controls.GetKeyLabel(action)}]");
        return (label,
            Terminal.Text(o, "Name", "", Corner.BottomRight, -EDGE - 40, y, Hue.Paper),
            Terminal.Text(o, "Number", "", Corner.BottomRight, -EDGE, y, Hue.Amber));
    }

    private static void AddNearVolunteer(SceneObject o)
    {
        // Bar returns the front, and the whole bar is its parent; that is why the parent is looked
        // up below. The reload bar stands upright and fills upward, the sprint bar lies flat.
        var reload = Bar(o, "Reload", 4, 36);
        reload.FillsUpward = true;
        var reloading = o.Add<ReloadBar>();
        (reloading._bar, reloading._barFront) = (reload.Object.Parent!.Get<Element>()!, reload);

        var sprint = Bar(o, "Sprint", 50, 3);
        var running = o.Add<SprintBar>();
        (running._bar, running._barFront) = (sprint.Object.Parent!.Get<Element>()!, sprint);
    }

    private static Image Bar(SceneObject o, string name, float width, float height)
    {
        // Two pixels larger each way than the front, which leaves a dark rim of one pixel around
        // it.
        var back = Terminal.Add<Image>(o, name, Corner.Center, 0, 0, width + 2, height + 2);
        back.Color = Color.Bytes(0, 0, 0, 150);
        return Terminal.Add<Image>(back.Object, "Front", Corner.Center, 0, 0, width, height);
    }

    private static void AddChain(SceneObject o)
    {
        var part = Terminal.Place(o, "Kills", Corner.Right, 0, 0);
        // Wired by hand, not by AddCorner, because here the part to fade is the element itself and
        // not its parent.
        var seeThrough = part.Object.Add<SeeThrough>();
        (seeThrough._part, seeThrough._area) = (part, Terminal.Place(part.Object, "Area", Corner.Right, 0, 110, EDGE + 60, 50));
        var chain = Terminal.Add<Image>(part.Object, "Chain", Corner.Right, -EDGE, 90, 60, 4);
        chain.Color = Color.Bytes(0, 0, 0, 150);
        var counter = chain.Object.Add<ChainCounter>();
        // Hangs from the left end, so that end stays in place when the bar's width changes.
        counter._bar = Terminal.Add<Image>(chain.Object, "Front", Corner.Left, 0, 0, 60, 4);
        counter._bar.Color = Hue.Amber;
        counter._value = Terminal.Text(chain.Object, "Value", "", Corner.TopRight, 0, 2, Hue.Amber);
        counter._value.Align = Corner.BottomRight;
    }

    private static void AddHints(SceneObject o)
    {
        var line = Terminal.Hints(Terminal.Sized(o, "Hints", Corner.Bottom), "", Corner.Bottom, 0, 74);
        (line.Color, line.Ground) = (Hue.Paper, InPlay.Ground);
        line.Object.Add<GameUIPlayerHints>()._label = line;
        // Added to the same parent as the hints and 30 pixels higher, so that both can be shown
        // together.
        var lesson = Terminal.Hints(line.Object.Parent!, "", Corner.Bottom, 0, 104);
        (lesson.Color, lesson.Ground) = (Hue.Amber, InPlay.Ground);
        // Needs the GameUI component that AddState has added to the same object; if the hints were
        // built first, there would be none to find.
        var message = o.Get<GameUI>()!._message = lesson.Object.Add<GameUIMessage>();
        // The label draws its own ground, so one element serves as both text and background.
        message._label = message._bg = lesson;
        lesson.Object.Active = false;
    }
}
