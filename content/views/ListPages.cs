/*
 * Lays out pages with a list at the left and details at the right, and builds the row templates
 * for such lists. Fill makes the parts common to a ListView; FillShop calls it and adds cash,
 * loadout and hint, while AddModel puts a model under the description. AddModel needs the same top
 * as Fill, since both subtract the heading's height and measure from there. The item templates
 * build their rows through Row, three of them with a lock.
 */
namespace Drossen.Content;

/// <summary>The shop of abilities and the catalogues: the list at the left, what it is about at the right.</summary>
internal static class ListPages
{
    /// <summary>
    /// RIGHT is where the right-hand column begins, 30 units after the list. Parts there stretch
    /// along X, so their negative width, -LEFT - RIGHT, is taken off the parent's: RIGHT stays free
    /// at the left and LEFT at the right.
    /// </summary>
    private const float WIDTH = 376, TEXT_HEIGHT = 130, RIGHT = Terminal.LEFT + WIDTH + 30;

    internal static void Fill<T>(ListView<T> view, string heading, float top, AudioSource voice, Action leave) where T : MenuItem
    {
        (view._audioSource, view._leave) = (voice, leave);
        Terminal.Heading(view.Object, heading, top);
        // From here on top is the upper edge of the list. The height must be measured after this
        // step, or the list could run too far down.
        top -= Terminal.HEAD;
        float height = Terminal.RowsBelow(top, ListView<T>.HEIGHT);
        view._scrollableList = Terminal.Add<ScrollArea>(view.Object, "List", Corner.TopLeft, Terminal.LEFT, top, WIDTH, height);
        (view._scrolltrack, view._ruler) = Terminal.Ruler(view.Object, Corner.TopLeft, Terminal.LEFT + WIDTH + 4, top, height);
        view._description = Terminal.Page(view.Object, "Description", Corner.TopRight, -Terminal.LEFT, top, -Terminal.LEFT - RIGHT, TEXT_HEIGHT);
        (view._description.Stretch, view._description.Heading, view._description.Color, view._description.LineSpacing, view._description.ShowsKeys) = (Vector2.UnitX, Hue.Amber, Hue.Paper, 1.2f, true);
    }

    internal static void FillShop(Abilities view, float top, AudioSource voice, Action leave)
    {
        Terminal.Ground(view.Object, top, WIDTH, Terminal.HEAD + 13 * Rows.HEIGHT);
        Fill(view, "abilitiesTitle", top, voice, leave);
        view._cash = Terminal.Text(view.Object, "Cash", "", Corner.TopRight, -Terminal.LEFT, top + 4, Hue.Amber);
        view._cash.FontSize = 32;
        const float Edge = 14, Height = 74;
        var panel = Terminal.Panel(view.Object, () => GameData.Locale.loadoutLabel, Corner.TopRight, -Terminal.LEFT, top - Terminal.HEAD - TEXT_HEIGHT, -Terminal.LEFT - RIGHT, Height);
        panel.Stretch = Vector2.UnitX;
        var loadout = panel.Object.Add<LoadoutLabels>();
        (loadout._primaryAbility, loadout._secondaryAbility) = (Place(1), Place(2));
        // The object's name doubles as its text, so both hold the key abilitiesHint by the time
        // StaticLabelLocaleUpdater is added.
        var hint = Terminal.Page(view.Object, "abilitiesHint", Corner.TopRight, -Terminal.LEFT, top - Terminal.HEAD - TEXT_HEIGHT - Height - 12, -Terminal.LEFT - RIGHT, 60);
        (hint.Text, hint.Stretch, hint.Color, hint.Ground) = (hint.Object.Name, Vector2.UnitX, Hue.Soft, InPlay.Ground);
        hint.Object.Add<StaticLabelLocaleUpdater>();
        Portrait.Add(view.Object, Corner.BottomRight, -Terminal.LEFT, 58, 132, 132).Develop();

        // The space of row 0 is left to the panel's title: number 1 lies at -4 - Rows.HEIGHT,
        // number 2 one row lower. The bracketed number stays as written; the returned label begins
        // empty and goes to LoadoutLabels.
        Label Place(int number)
        {
            float y = -4 - number * Rows.HEIGHT;
            Terminal.Text(panel.Object, "Place", $"({number})", Corner.TopLeft, Edge, y, Hue.Faint);
            return Terminal.Text(panel.Object, "Ability", "", Corner.TopLeft, Edge + 34, y, Hue.Paper);
        }
    }

    /// <summary>The model turns below the text.</summary>
    internal static void AddModel<T>(CatalogueView<T> view, float top) where T : MenuItem
    {
        top -= Terminal.HEAD;
        // Taking TEXT_HEIGHT off both the position and the height lets the view end level with the
        // list.
        var models = Terminal.Add<ModelView>(view.Object, "Models", Corner.TopRight, -Terminal.LEFT, top - TEXT_HEIGHT, -Terminal.LEFT - RIGHT, Terminal.RowsBelow(top, ListView<T>.HEIGHT) - TEXT_HEIGHT);
        models.Stretch = Vector2.UnitX;
        view._modelHolder = AddHolder(models);
        var padlock = Terminal.Add<Image>(models.Object, "Padlock", Corner.Center, 0, 0, 48, 48);
        (padlock.Picture, padlock.Color) = (Resources.Picture("UI/Padlock"), Hue.Line);
        view._modelPadlock = padlock;
    }

    /// <summary>A lit place for an exhibit.</summary>
    internal static SceneObject AddHolder(ModelView models)
    {
        (models.FieldOfView, models.Blocks) = (20, 200);
        // The tilt of -14 degrees sits on Slant, so turning the Holder inside it turns the exhibit
        // about an axis that is already tilted. The lamp hangs on models instead and does not turn
        // along.
        var slant = models.Object.AddChild("Slant");
        slant.Transform.LocalPosition = new(0, 0, 17);
        slant.Transform.LocalAngles = new(-14, 0, 0);
        var lamp = models.Object.AddChild("Lamp").Add<Light>();
        lamp.Transform.LocalPosition = new(-8, 10, 4);
        (lamp.Color, lamp.Intensity, lamp.Range) = (Color.Parse("#FFE6C4"), 14, 60);
        return slant.AddChild("Holder");
    }

    [Template("UI/AbilitiesItem")]
    private static void Ability(SceneObject o)
    {
        var row = Row<AbilitiesItem>(o);
        AddLock(row);
        // Hangs on the padlock's object, so AddLock has to run first.
        row._newLabel = Terminal.Static(row._padlock.Object, "newAvailable", Corner.Left, 28, 0, Hue.Amber);
    }

    [Template("UI/ItemsItem")]
    private static void Item(SceneObject o) => AddLock(Row<ItemsItem>(o));

    [Template("UI/CompendiumItem")]
    private static void Enemy(SceneObject o) => AddLock(Row<CompendiumItem>(o));

    [Template("UI/GameplayModifiersItem")]
    private static void Modifier(SceneObject o) => Row<GameplayModifiersItem>(o);

    private static T Row<T>(SceneObject o) where T : ValuedItem, new()
    {
        var row = Rows.Fill<T>(o, WIDTH, ListView<T>.HEIGHT);
        row._valueLabel = Terminal.Text(o, "Value", "", Corner.Right, -10, 0);
        return row;
    }

    private static void AddLock(LockableItem row)
    {
        // Padlock and censor bar are children of the row's text and move with it. The bar has
        // width 0 here, so it covers nothing until it is widened.
        var padlock = Terminal.Add<Image>(row._text.Object, "Padlock", Corner.Left, 0, 0);
        padlock.Picture = Resources.Picture("UI/Padlock");
        padlock.Fit();
        row._padlock = padlock;
        row._censorRect = Terminal.Add<Image>(row._text.Object, "Censor", Corner.Left, 0, 0, 0, 17);
        row._censorRect.Color = Hue.Line;
    }
}
