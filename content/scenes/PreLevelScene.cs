/*
 * Builds the screen that comes before a level, out of three groups: the volunteer's pass on the
 * left, the mission's lines to its right, and a count of the volunteers that are left. Build makes
 * the PreLevelScreen component first, because AddBadge and AddMission hang their labels on its
 * object and store them in its fields. Nearly all labels start empty, so this code settles only
 * place, colour and size. AddMission must store _mission before it calls AddObituary, which uses
 * that object as its parent.
 */
namespace Drossen.Content;

internal static class PreLevelScene
{
    [Scene("PreLevelScreen")]
    private static void Build()
    {
        var o = Terminal.Screen("PreLevelScreen", level: Scenery.CLEAR);
        var screen = o.Add<PreLevelScreen>();
        screen._audioSource = o.Add<AudioSource>();
        Terminal.KeyLine(o);
        AddBadge(screen);
        AddMission(screen);

        // One object holds the caption and the number, so both can be shown or hidden together.
        screen._ngPlusVolunteers = o.AddChild("VolunteersLeft");
        Terminal.Static(screen._ngPlusVolunteers, "volunteers", Corner.Center, 0, 40);
        screen._ngPlusVolunteersLeft = Terminal.Text(screen._ngPlusVolunteers, "Number", "", Corner.Center, 0, -10, Hue.Amber);
        screen._ngPlusVolunteersLeft.FontSize = 64;

        screen._allDead = Terminal.Page(o, "AllDead", Corner.Center, 0, 0, 640, 60);
        (screen._allDead.Align, screen._allDead.Color) = (Corner.Center, Hue.Alarm);
    }

    /// <summary>The volunteer's pass, with a portrait.</summary>
    private static void AddBadge(PreLevelScreen screen)
    {
        const float Width = 300;
        var badge = Terminal.Panel(screen.Object, () => GameData.Locale.pauseMenuStatsLabel, Corner.Center, -240, 0, Width, 360).Object;
        screen._identity = badge;
        // The portrait is 276 wide, which leaves 12 at either side. It ends 244 below the top of a
        // badge 360 high, so 116 remain for the four lines placed from the bottom.
        Portrait.Add(badge, Corner.Top, 0, -32, Width - 24, 212).Develop();
        screen._employeeID = Terminal.Text(badge, "ID", "", Corner.BottomLeft, 16, 82, Hue.Amber);
        screen._employeeName = Terminal.Text(badge, "Name", "", Corner.BottomLeft, 16, 58);
        screen._employeeAge = Terminal.Text(badge, "Age", "", Corner.BottomLeft, 16, 36, Hue.Soft);
        screen._employeeHeight = Terminal.Text(badge, "Height", "", Corner.BottomLeft, 16, 14, Hue.Soft);
        // The negative height puts this line below the badge's lower edge, though it still belongs
        // to the badge and goes where it goes.
        screen._aptitude = Terminal.Text(badge, "Aptitude", "", Corner.BottomLeft, 0, -24, Hue.Signal);
    }

    private static void AddMission(PreLevelScreen screen)
    {
        var mission = screen.Object.AddChild("Mission");
        screen._mission = mission;
        // The badge is 300 wide around -240 and so ends at -90, which leaves a gap of 40 before
        // this column.
        const float Left = -50;
        // Each line is placed from the middle of the screen, but its pivot is its own upper left
        // corner. So y is the top of the text, and a larger font set afterwards grows down and to
        // the right without moving that corner.
        Label Line(string name, float y, Color color)
        {
            var label = Terminal.Text(mission, name, "", Corner.Center, Left, y, color);
            (label.Pivot, label.Align, label.Ground) = (Corner.TopLeft, Corner.TopLeft, InPlay.Ground);
            return label;
        }
        screen._levelName = Line("Level", 180, Hue.Paper);
        screen._levelName.FontSize = 32;
        screen._day = Line("Day", 132, Hue.Soft);
        screen._time = Line("Time", 108, Hue.Amber);
        screen._time.FontSize = 48;
        var heading = Line("Heading", 20, Hue.Amber);
        // This is a locale key and not the words to be shown, and it is set before the updater is
        // added to the same object.
        heading.Text = "objectivesLabel";
        heading.Object.Add<StaticLabelLocaleUpdater>();
        // The box reaches from -6 down to -156, which is 24 above the line where the obituary
        // stands.
        screen._objectives = Line("Objectives", -6, Hue.Paper);
        (screen._objectives.Wrap, screen._objectives.Size, screen._objectives.LineSpacing) = (true, new(470, 150), 1.25f);
        AddObituary(screen, Left);
    }

    /// <summary>Stands on the line on which the badge ends, and grows upward.</summary>
    private static void AddObituary(PreLevelScreen screen, float left)
    {
        var text = screen._obituary = Terminal.Page(screen._mission, "Obituary", Corner.Center, left, -180, 470, 0);
        (text.Pivot, text.Align, text.Heading, text.Color, text.LineSpacing, text.Ground) = (Corner.BottomLeft, Corner.BottomLeft, Hue.Amber, Hue.Soft, 1.15f, InPlay.Ground);
    }
}
