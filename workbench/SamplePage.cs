/*
 * Builds two scenes out of the interface's parts, filled with sample words and fixed values. Build
 * puts a menu, a page of text, a list, a model and some pictures on one canvas, each by a helper
 * that adds its part to the canvas it is given. BuildArchive lays out a long list with a
 * description under it. Both take their words from one table by the language of Font, and
 * positions count from the corner that is named, with y growing upwards.
 */
using Drossen.Content;

namespace Drossen.Workbench;

/// All parts of the interface on one page, to look at in each language and size.
internal static class SamplePage
{
    /// <summary>
    /// The place in the array decides the use: 0 is the title of the page, 1 to 5 the menu, 6 the
    /// long text, 7 and 8 the open and the done task, 9 and 10 the key hints. A new language needs
    /// all eleven in this order.
    /// </summary>
    private static readonly Dictionary<string, string[]> _texts = new()
    {
        ["EN"] = ["PUMP STATION — SECTOR 7", "Continue", "New game", "Options", "Languages", "Quit", "The lift stops between two floors. Something drags itself across the roof; the lamp flickers, and the radio repeats a number you have heard before.", "Find the valve wheel", "Restore the power", "Search", "Map"],
        ["ZH"] = ["泵站 — 第七区", "继续", "新游戏", "选项", "语言", "退出", "电梯停在两层之间。有什么东西正拖着身子爬过轿厢顶部；灯光闪烁，无线电反复播报着一个你曾经听过的数字。“别开门，”有人低声说。", "找到阀门手轮", "恢复供电", "搜索", "地图"],
        ["RU"] = ["НАСОСНАЯ СТАНЦИЯ — СЕКТОР 7", "Продолжить", "Новая игра", "Настройки", "Языки", "Выход", "Лифт останавливается между этажами. Что-то ползёт по крыше кабины; лампа мигает, а рация повторяет число, которое вы уже слышали.", "Найти маховик вентиля", "Восстановить питание", "Обыскать", "Карта"],
        ["DE"] = ["PUMPSTATION — SEKTOR 7", "Fortsetzen", "Neues Spiel", "Einstellungen", "Sprachen", "Beenden", "Der Aufzug hält zwischen zwei Stockwerken. Etwas schleift sich über das Kabinendach; die Lampe flackert, und das Funkgerät wiederholt eine Zahl, die du schon gehört hast.", "Das Ventilrad finden", "Strom wiederherstellen", "Durchsuchen", "Karte"],
        ["ES"] = ["ESTACIÓN DE BOMBEO — SECTOR 7", "Continuar", "Nueva partida", "Opciones", "Idiomas", "Salir", "El ascensor se detiene entre dos pisos. Algo se arrastra por el techo; la lámpara parpadea y la radio repite un número que ya has oído. ¿Quién llama?", "Encontrar el volante", "Restablecer la energía", "Registrar", "Mapa"],
        ["FR"] = ["STATION DE POMPAGE — SECTEUR 7", "Continuer", "Nouvelle partie", "Options", "Langues", "Quitter", "L’ascenseur s’arrête entre deux étages. Quelque chose se traîne sur le toit ; la lampe vacille et la radio répète un nombre déjà entendu : « N’ouvrez pas. »", "Trouver le volant de vanne", "Rétablir le courant", "Fouiller", "Carte"],
        ["JP"] = ["ポンプ室 — 第七区画", "つづける", "ニューゲーム", "オプション", "言語", "終了", "エレベーターが階と階のあいだで止まった。何かが屋根の上を這いずっている。ランプがちらつき、無線機は聞き覚えのある数字をくりかえす。「扉を開けるな」と、だれかがささやいた。", "バルブハンドルを探す", "電力を復旧する", "調べる", "地図"],
        ["IT"] = ["STAZIONE DI POMPAGGIO — SETTORE 7", "Continua", "Nuova partita", "Opzioni", "Lingue", "Esci", "L’ascensore si ferma tra due piani. Qualcosa striscia sul tetto; la lampada sfarfalla e la radio ripete un numero che hai già sentito. Perché?", "Trova il volantino", "Ripristina la corrente", "Cerca", "Mappa"],
    };

    [Scene("Sample")]
    internal static void Build()
    {
        // Throws KeyNotFoundException when the table lacks the language.
        var words = _texts[Font.Language];
        var canvas = new SceneObject("Sample").Add<Canvas>().Object;
        Terminal.Cover(canvas, Color.Parse("#0B1714"));
        BuildMenu(canvas, words);
        BuildPage(canvas, words);
        BuildList(canvas);
        Terminal.Glass(canvas);
        BuildModel(canvas);
        BuildPictures(canvas);
        Terminal.Hints(canvas, $"[E] {words[9]} | [TAB] {words[10]} | [◄/►] (2/3)", Corner.BottomLeft, 24, 14);
        Terminal.Text(canvas, "Cash", "¢ 1250   12°C   §4", Corner.BottomRight, -24, 14, Hue.Amber);
    }

    /// By layout numbers that were made for a canvas 1280 wide.
    [Scene("SampleList")]
    internal static void BuildArchive()
    {
        var canvas = new SceneObject("Sample").Add<Canvas>();
        // The numbers below rest on this width: the panel's 1240 and a margin of 20 on either side
        // make 1280.
        canvas.ReferenceWidth = 1280;
        // True for 2560x1080, false for 1920x1080. The lower list makes the panel end at 20 + 250
        // + 80 = 350 instead of 420, so the description can begin at 422 instead of 512.
        bool isWide = Display.Width > Display.Height * 2;
        float height = isWide ? 250 : 320;
        Terminal.Cover(canvas.Object, Color.Parse("#0B1714"));
        Terminal.Panel(canvas.Object, "ARCHIVE", Corner.TopLeft, 20, -20, 1240, height + 80)._note = "14/98";
        var area = Terminal.Add<ScrollArea>(canvas.Object, "List", Corner.TopLeft, 40, -70, 700, height);
        // 40 rows of 26 make 1040, far more than the area shows. Number and height of the rows
        // stand again in the loop and must agree with this.
        area.ContentHeight = 40 * 26;
        // Row 3 plays the chosen one, with the sign > and in white.
        for (int i = 0; i < 40; i++)
            Terminal.Row(area.Object, "Row", i == 3 ? ">Rusted valve wheel" : $"Item {i}", 0, i * -26, 700, 26).Color = i == 3 ? Color.White : Hue.Faint;
        // The list ends at 40 + 700 = 740, so the ruler stands 5 to the right of it.
        Terminal.Ruler(canvas.Object, Corner.TopLeft, 745, -70, height);
        var page = Terminal.Page(canvas.Object, "Description", Corner.TopLeft, 30, isWide ? -422 : -512, 1220, 100);
        page.Text = "Rusted valve wheel\n" + string.Join(' ', Enumerable.Repeat(_texts[Font.Language][6], 5));
    }

    private static void BuildMenu(SceneObject canvas, string[] words)
    {
        var panel = Terminal.Panel(canvas, "DROSSEN OS", Corner.TopLeft, 24, -24, 300, 300).Object;
        panel.Get<Panel>()!._note = "07";
        for (int i = 1; i <= 5; i++)
        {
            // Rows are 20 high and 22 apart, from -32 for the first to -120 for the fifth.
            var row = Terminal.Row(panel, words[i], words[i], 10, -10 - i * 22, 280, 20);
            // The second row looks chosen and the fifth is much fainter than the others, so three
            // states of a row show at once.
            if (i == 2)
                (row.Text, row.Color) = (">" + row.Text, Color.White);
            if (i == 5)
                row.Color = Color.Bytes(255, 255, 255, 30);
        }
        // The two rows of settings borrow the words for options and languages as their labels;
        // only the names of their objects are fixed.
        var volume = Terminal.Row(panel, "Volume", ">" + words[3], 10, -170, 280, 20);
        volume.Color = Color.White;
        // The value is a text of its own beside the label, so it has to be coloured separately.
        Terminal.Value(volume, "0.9", 110).Color = Color.White;
        // This value is Cyrillic in every language, so such letters also stand beside Latin,
        // Chinese or Japanese ones.
        Terminal.Value(Terminal.Row(panel, "Speed", words[4], 10, -192, 280, 20), "Русский", 110);
        // Two meters of 130, each 10 from its edge, leave 20 between them in the panel of 300. One
        // is well filled, the other low and in the colour of alarm.
        var meter = Terminal.Add<Meter>(panel, "Meter", Corner.TopLeft, 10, -226, 130, 14);
        (meter._value, meter.Color) = (0.63f, Hue.Signal);
        var low = Terminal.Add<Meter>(panel, "Low", Corner.TopRight, -10, -226, 130, 14);
        (low._value, low.Color) = (0.15f, Hue.Alarm);
        Terminal.Text(panel, "Life", "H45/100  A30/50", Corner.BottomLeft, 10, 24);
        Terminal.Text(panel, "Alarm", "12mSv", Corner.BottomRight, -10, 24, Hue.Alarm);
    }

    private static void BuildPage(SceneObject canvas, string[] words)
    {
        // 368 is the menu with its margin (24 + 300), a gap of 20 and the right margin of 24. On a
        // canvas 1280 wide the panel gets 912 and begins at 344, where the menu has ended at 324.
        var panel = Terminal.Panel(canvas, words[0], Corner.TopRight, -24, -24, canvas.Get<Canvas>()!.Width - 368, 300).Object;
        panel.Get<Panel>()!._note = "2/3";
        var big = Terminal.Text(panel, "Big", "0417", Corner.TopRight, -12, -30, Hue.Amber);
        big.FontSize = 32;
        // 24 less than the panel leaves 12 on each side. The last four characters are held back
        // and the cursor is on, which shows the page as it looks while still being written.
        var page = Terminal.Page(panel, "Page", Corner.TopLeft, 12, -74, panel.Get<Panel>()!.Size.X - 24, 120);
        (page.Text, page.Shown, page.Cursor) = (words[6], words[6].Length - 4, true);
        Terminal.Text(panel, "Open", "£ " + words[7], Corner.BottomLeft, 12, 52);
        Terminal.Text(panel, "Done", "¥ " + words[8], Corner.BottomLeft, 12, 32, Hue.Soft);
    }

    private static void BuildModel(SceneObject canvas)
    {
        var view = Terminal.Add<ModelView>(canvas, "Models", Corner.Center, 0, 0);
        view.Stretch = Vector2.One;
        var holder = view.Object.AddChild("Holder");
        // Place, turn and size are set on the holder, so the model below it keeps its own
        // transform as it is.
        holder.Transform.LocalPosition = new(33, -4.8f, 50);
        holder.Transform.LocalAngles = new(0, 160, 0);
        holder.Transform.LocalScale = new(1.9f);
        holder.AddChild("Model").Add<Renderer>().Model = "infected";
    }

    private static void BuildPictures(SceneObject canvas)
    {
        // The numbers are offsets to the right: the pictures stand at 80, 110 and 140.
        foreach (var (name, x) in new[] { ("UI/Arrow", 0), ("UI/Crosshair", 30), ("UI/Padlock", 60) })
        {
            var image = Terminal.Add<Image>(canvas, name, Corner.Bottom, 80 + x, 150);
            image.Picture = Resources.Picture(name);
            // Comes after the picture is set, since there is nothing to fit to before.
            image.Fit();
        }
    }

    private static void BuildList(SceneObject canvas)
    {
        // The area shows 140 of a content of 400, which is 20 rows of 20; change the loop and the
        // content height together.
        var area = Terminal.Add<ScrollArea>(canvas, "List", Corner.BottomLeft, 24, 48, 500, 140);
        (area.ContentHeight, area.Offset) = (400, 0.7f);
        for (int i = 0; i < 20; i++)
        {
            // Row 9 plays the chosen one and is longer than the rest; the others get two digits,
            // as LOG03.
            var row = Terminal.Row(area.Object, "Row", i == 9 ? ">C:\\ARCHIVE\\LOG09  <DIRECTORY>" : $"C:\\ARCHIVE\\LOG{i:00}", 0, i * -20, 480, 20);
            if (i == 9)
                row.Color = Color.White;
        }
        // The rows end at 24 + 480 = 504, just left of the ruler at 510.
        var (_, thumb) = Terminal.Ruler(canvas, Corner.BottomLeft, 510, 48, 140);
        // Nothing here ties the ruler to the area's offset, so the thumb is moved by hand, by half
        // the ruler's height.
        thumb.Position += new Vector2(0, 70);
        var stroke = Terminal.Add<Stroke>(canvas, "Stroke", Corner.Bottom, 80, 80);
        (stroke.To, stroke.Color) = (new(90, 60), Hue.Signal);
        // A text that is both enlarged and turned, to see how letters bear it; z keeps the scale
        // 1.
        var turned = Terminal.Text(canvas, "Turned", "x3", Corner.Bottom, 240, 100, Hue.Amber);
        turned.Transform.LocalScale = new(2.6f, 2.6f, 1);
        turned.Transform.LocalAngles = new(0, 0, 12);
    }
}
