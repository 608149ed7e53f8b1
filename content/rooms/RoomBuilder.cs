namespace Drossen.Content;

/// <summary>Builds the object of a level part: its shell, which is always there, and what shows when the level starts.</summary>
internal sealed class RoomBuilder
{
    private const float FLOOR_DEPTH = 4, WALL_HEIGHT = 10, PILLAR = 2.6f, PIT_EDGE = 2;
    /// <summary>Enemies find their ways on a grid of one unit and would walk into anything thinner.</summary>
    private const float THINNEST = 1.2f;

    /// <summary>A collider for the corner between two soft walls, which is drawn round.</summary>
    private static readonly Vector3[] _wedge = [new(0, 0, 0), new(2.4f, 0, 0), new(0, 0, 2.4f), new(0, WALL_HEIGHT, 0), new(2.4f, WALL_HEIGHT, 0), new(0, WALL_HEIGHT, 2.4f)];

    private readonly Room _room;
    private readonly SceneObject _root, _shell, _props, _misc;
    private readonly ILookup<char, SceneObject> _things;
    private readonly FieldText _fields;
    /// <summary>The lights of the room, each with the object that it comes from.</summary>
    private readonly List<(SceneObject Thing, Light Light)> _lights = [];

    internal RoomBuilder(Room room, SceneObject root)
    {
        (_room, _root) = (room, root);
        var part = AddPart(root, room);
        if (room.IsSecret)
            root.Add<SecretLevelPart>();
        _shell = root.AddChild("Shell");
        (_props, _misc) = (root.AddChild("Props"), root.AddChild("Misc"));
        var enemies = root.AddChild("Enemies");
        if (!room.IsAlone)      // the part hides them until the level starts
            (part._props, part._misc, part._enemies) = (_props, _misc, enemies);
        part._floor = AddFloor();
        AddWalls();
        AddLitter();
        var made = room.Things.ConvertAll(thing => (Thing: thing, Object: Add(thing)));
        _things = made.ToLookup(pair => pair.Thing.Meaning.Letter, pair => pair.Object);
        _fields = new(letter => _things[letter]);
        foreach (var (thing, o) in made)
            TextError.Report(() => SetFields(thing.Meaning, o));
        var allWords = FloorWords.In(room);
        foreach (var words in allWords)
            if (made.Find(pair => pair.Thing == words.Thing).Object.Get<UprightText>() is { } text && (text._turnsAcross = words.TurnAcross(allWords)))
                (text._isBrokenAcross, text._scaleAcross, text._asideAcross) = (words.IsBroken, words.Scale, words.Place - words.Thing.Place);
        foreach (var line in room.Scripts)
            TextError.Report(() => AddScript(line));
        var happenings = new HappeningReader(room, root, made, _lights.ToLookup(pair => pair.Thing, pair => pair.Light));
        foreach (var line in room.Happenings)
            TextError.Report(() => happenings.Read(line));
    }

    /// <summary>Adds only the component that the layouts of a level are made with.</summary>
    internal static LevelPart AddPart(SceneObject root, Room room)
    {
        var part = root.Add<LevelPart>();
        (part._mandatory, part._minIndexInCombination, part._maxIndexInCombination) = (room.IsMandatory, room.MinIndex, room.MaxIndex);
        foreach (var opening in room.Openings)
        {
            var o = root.AddChild($"{room.Name}Anchor{part._anchors.Count}");
            o.Transform.LocalPosition = opening.Place;
            var anchor = o.Add<LevelPartAnchor>();
            anchor.Heading = opening.Angle;
            part._anchors.Add(anchor);
        }
        return part;
    }

    private LevelPartFloor AddFloor()
    {
        var shape = _shell.Add<LevelShape>();
        (shape.Cells, shape.Style) = (_room.Cells, _room.Style);
        var o = _shell.AddChild("Floor");
        o.Layer = Layers.Number("FloorRoof");
        AddBoxes(o, (x, z) => _room.Cells[x, z].Kind is not (CellKind.Nothing or CellKind.Pit), -FLOOR_DEPTH, 0, CellMap.SIZE);
        o.Add<Renderer>();
        var floor = o.Add<LevelPartFloor>();
        floor._zoomIncrement = _room.Zoom;
        return floor;
    }

    private void AddWalls()
    {
        var o = _shell.AddChild("Walls");
        o.Layer = Layers.Number("Environment");
        AddBoxes(o, _room.Cells.IsWall, 0, WALL_HEIGHT, CellMap.SIZE);
        AddBoxes(o, (x, z) => _room.Cells[x, z].Kind == CellKind.Pillar, 0, WALL_HEIGHT, PILLAR);
        if (_room.Style.IsSoft)
            AddCorners(o);
        var pits = _shell.AddChild("Pits");
        pits.Layer = Layers.IgnoreRaycast;      // bullets and looks go over them, what is thrown falls in, the player does not
        AddBoxes(pits, (x, z) => _room.Cells[x, z].Kind == CellKind.Pit, 1, PIT_EDGE, CellMap.SIZE);
    }

    /// <summary>Soft walls are drawn with round corners; these colliders follow them, so that nobody gets stuck on steps.</summary>
    private void AddCorners(SceneObject walls)
    {
        foreach (var (x, z) in from x in Enumerable.Range(0, _room.Cells.Width) from z in Enumerable.Range(0, _room.Cells.Height) where _room.Cells.IsOpen(x, z) select (x, z))
            for (int turn = 0; turn < 4; turn++)
            {
                var (i, j) = turn switch { 0 => (-1, -1), 1 => (-1, 1), 2 => (1, 1), _ => (1, -1) };
                if (!IsSoft(x + i, z) || !IsSoft(x, z + j))
                    continue;
                var corner = walls.AddAt("Corner", _room.Cells.Middle(x, z) + new Vector3(i, 0, j) * CellMap.SIZE / 2);
                corner.Layer = walls.Layer;
                corner.Transform.LocalAngles = new(0, turn * 90, 0);
                corner.Add<HullCollider>().Points = _wedge;
            }

        bool IsSoft(int x, int z) => _room.Cells.IsWall(x, z) && !_room.Style.IsBuilt(_room.Cells[x, z]);
    }

    /// <summary>Covers the cells with as few boxes as possible.</summary>
    private void AddBoxes(SceneObject o, Func<int, int, bool> isPart, float from, float to, float side)
    {
        foreach (var (low, high) in Rectangles.Cover(_room.Cells.Width, _room.Cells.Height, isPart))
        {
            Vector3 a = _room.Cells.Middle(low.X, low.Z), b = _room.Cells.Middle(high.X, high.Z);
            var box = o.Add<BoxCollider>();
            box.Center = (a + b) / 2 + new Vector3(0, (from + to) / 2, 0);
            box.Size = new(b.X - a.X + side, to - from, b.Z - a.Z + side);
        }
    }

    /// <summary>Scatters rubbish and old blood on the floor.</summary>
    private void AddLitter()
    {
        var dice = _room.Dice;
        for (int i = 0; i < _room.LitterCount; i++)
        {
            int x = dice.Next(_room.Cells.Width), z = dice.Next(_room.Cells.Height);
            var place = _room.Cells.Middle(x, z) + new Vector3(dice.NextSingle() * 3 - 1.5f, 0, dice.NextSingle() * 3 - 1.5f);
            if (_room.Cells[x, z].Kind != CellKind.Floor)
                continue;
            var o = _props.AddAt("Litter", place);
            o.Transform.LocalAngles = new(0, dice.Next(360), 0);
            o.Transform.LocalScale = new(0.8f + dice.NextSingle() * 0.5f);
            if (i % 4 > 0 && _room.Litter.Count > 0)
                o.Add<Renderer>().Model = _room.Litter[dice.Next(_room.Litter.Count)];
            else
                AddBlood(o, 3 + dice.NextSingle() * 4);
        }
    }

    private static void AddBlood(SceneObject o, float size)
    {
        o.Transform.LocalAngles = o.Transform.LocalAngles with { X = 90 };
        var blood = o.Add<Decal>();
        (blood.Material, blood.Size) = (SharedMaterials.StaticBloodsplatMaterials[(int)o.Number % 4], new(size));
    }

    private SceneObject Add(Thing thing)
    {
        var o = thing.Meaning.IsTemplate ? Templates.Create(thing.Meaning.What, _misc) ?? _misc.AddChild("Missing") : AddModel(_props, thing);
        if (Arrange(o, thing, _shell) is { } light)
            _lights.Add((o, light));
        if (thing.Meaning.Text("sometimes") != null)
            o.Add<RandomlyEnabled>()._enabledRatio = thing.Meaning.Number("sometimes");
        return o;
    }

    /// <summary>Applies place, name, scale and light as the map gives them. The light becomes a child of `shell`, which is visible before the level starts.</summary>
    internal static Light? Arrange(SceneObject o, Thing thing, SceneObject shell)
    {
        Light? lamp = null;
        var meaning = thing.Meaning;
        o.Transform.LocalPosition = thing.Place;
        o.Transform.LocalAngles = new(0, thing.Yaw, 0);
        if (meaning.Text("name") is { } name)
            o.Name = name;
        if (meaning.Text("scale") is { } scale)
            TextError.Report(() => o.Transform.LocalScale = scale.Contains(',') ? meaning.Line.Triple(scale, "scale") : new(meaning.Number("scale")));
        if (meaning.Text("light") is { } light)
            TextError.Report(() => lamp = AddLight(meaning.Line, light, thing, shell));
        return lamp;
    }

    internal static SceneObject AddModel(SceneObject parent, Thing thing)
    {
        var o = parent.AddChild(thing.Meaning.What);
        var renderer = o.Add<Renderer>();
        renderer.Model = thing.Meaning.What;
        if (thing.Meaning.Text("controller") is { } controller)
            o.Add<Animator>().Controller = controller;
        if (thing.Meaning.IsAfloat)
            o.Add<Afloat>();
        if (thing.Model!.ShowsBodies)
            AddFlesh(o, thing);
        if (thing.Meaning.Text("solid") == null)
            return o;
        o.Layer = Layers.Number("Environment");
        var box = o.Add<BoxCollider>();
        var bounds = LetShotsOver(thing.Body, thing.Meaning.Text("slim") != null);
        (box.Center, box.Size) = (bounds.Center, Vector3.Max(bounds.Size, new(THINNEST, 0, THINNEST)));
        var (longer, shorter) = (MathF.Max(bounds.Size.X, bounds.Size.Z), MathF.Min(bounds.Size.X, bounds.Size.Z));
        renderer.Shade = MathF.Min(longer, shorter * 2) * 0.75f;      // it is round: that of a long table or pipe would blacken the room
        return o;
    }

    /// <summary>Objects that are about as high as shots fly are made a little lower, since they look as if one could shoot over them; so are slim ones, which one hardly sees.</summary>
    private static Bounds LetShotsOver(Bounds body, bool isSlim)
    {
        const float KNEE = GameData.PROJECTILES_HEIGHT_FROM_GROUND + 0.2f, BELOW = GameData.PROJECTILES_HEIGHT_FROM_GROUND - 0.3f;
        return body.Max.Y > BELOW && (isSlim || body.Max.Y < KNEE) ? new(body.Min, body.Max with { Y = BELOW }) : body;
    }

    /// <summary>Lets harmless figures react to shots: they look like waiting enemies.</summary>
    private static void AddFlesh(SceneObject o, Thing thing)
    {
        const float MARGIN = 0.15f, WIDEST = 7;
        var bounds = thing.Model!.Bounds;
        if (thing.Place.Y + bounds.Max.Y < GameData.PROJECTILES_HEIGHT_FROM_GROUND)
            return;         // shots go over who lies, or stands in a pit
        var flesh = o.AddChild("Flesh");
        flesh.Layer = Layers.Number("Destructible");
        var box = flesh.Add<BoxCollider>();
        (box.Center, box.Size, box.IsTrigger) = (bounds.Center, bounds.Size + new Vector3(2 * MARGIN, 0, 2 * MARGIN), true);
        var body = o.Add<StillBody>();
        (body._flesh, body._breaks) = (box, MathF.Max(bounds.Size.X, bounds.Size.Z) < WIDEST);
    }

    /// <summary>`#FFBD75,1.5,26`: colour, strength, range.</summary>
    private static Light AddLight(TextLine line, string text, Thing thing, SceneObject shell)
    {
        string[] words = text.Split(',');
        if (words.Length != 3)
            throw line.Wrong("a light has a colour, a strength and a range: #FFBD75,1.5,26");
        var o = shell.AddChild("Light");
        var place = thing.Place + Angle.Direction(thing.Yaw) * 2.2f;
        o.Transform.LocalPosition = thing.Meaning.IsOnWall ? place : place with { Y = Math.Max(0, place.Y) + 5 };      // what glows in a pit lights the room
        var light = o.Add<Light>();
        (light.Color, light.Intensity, light.Range, light.Baked) = (Color.Parse(words[0]), line.Parse(words[1], "strength"), line.Parse(words[2], "range"), true);
        if (!thing.Meaning.IsOnWall)
            return light;
        // Dust hangs in what it throws down into the room.
        light.Transform.LocalAngles = new(48, thing.Yaw, 0);
        (light.Kind, light.Angle, light.Dust) = (LightKind.Spot, 75, 0.16f);
        return light;
    }

    private void SetFields(Meaning meaning, SceneObject o)
    {
        foreach (var (key, value) in meaning.Fields)
            _fields.Set(o, key, value, meaning.Line);
    }

    /// <summary>`script Level1PasswordRoom pad=p`: a component of the whole part.</summary>
    private void AddScript(TextLine line)
    {
        line.Start();
        string name = line.Word("the name of the script");
        if (typeof(LevelPart).Assembly.GetType("Drossen." + name) is not { } type)
            throw line.Wrong($"there is no script {name}");
        _root.Add(type);
        while (!line.IsAtEnd)
        {
            var (key, value) = line.Option();
            _fields.Set(_root, key, value, line);
        }
    }
}
