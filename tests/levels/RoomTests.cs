/*
 * Checks how rooms written as text become rooms of the game. Most tests take the sound description
 * in _sound, change or add some lines, and give it to Read, which returns the rooms and the errors
 * found. Others build a CellMap by hand and test the floor mesh or the outline of the walls, and
 * two go through the rooms of all levels. Errors name the line and column, both counted from 1, so
 * _sound must keep its order and length.
 */
using Drossen.Content;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class RoomTests
{
    private static readonly string[] _sound =
    [
        "S Objects/Level/PlayerSpawnPoint",
        "b Objects/Level/PreviousDeadPlayerTransform",
        "k Objects/Level/KeyItemSpawner",
        "e Objects/Level/EnemiesSpawner radius=2",
        "B Barrel solid",
        "part Hall mandatory index=3..5",
        "###+++###",
        "#...B...#",
        "#.e.@...#",
        "#b.....k#",
        "#########",
        "",
        "e radius=3.5",
    ];

    private static (List<Room> Rooms, List<string> Errors) Read(IEnumerable<string> lines)
    {
        // This class has no fixture that registers the contents, so each reading does it first.
        Contents.Register();
        List<string> errors = [];
        return (new RoomReader("Level0", "parts.txt", [.. lines], null, errors).Rooms, errors);
    }

    [Fact]
    public void A_map_says_all_of_a_part()
    {
        var (rooms, errors) = Read(_sound);
        Assert.Empty(errors);
        var room = Assert.Single(rooms);
        Assert.Equal((true, 3, 5), (room.IsMandatory, room.MinIndex, room.MaxIndex));
        // Places are measured from the cell marked @, and a cell is 4 wide. The opening lies two
        // rows up, at its outer edge: 2.5 * 4 = 10. The spawner stands two cells to the left: -8.
        Assert.Equal(new Opening(new(0, 0, 10), 0), Assert.Single(room.Openings));
        var spawner = Assert.Single(room.AllOf(RoomRules.ENEMIES));
        // The line after the map has changed the radius from 2 to 3.5.
        Assert.Equal((new Vector3(-8, 0, 0), 3.5f), (spawner.Place, spawner.Meaning.Number("radius")));
    }

    [Fact]
    public void Things_get_what_their_signs_say()
    {
        // A second "B" line replaces the barrel, while "also B" puts one more thing on the same
        // cell. The text holds a backslash and an n, which the reader has to turn into a line
        // break.
        var (rooms, errors) = Read([.. _sound, "B Objects/Props/Words text=\"HALL 3\\nKEEP LEFT\" size=1 color=#FF0000", "also B Objects/Props/Sound clip=Environment/hum-machine range=30"]);
        Assert.Empty(errors);
        var o = new SceneObject("Hall");
        _ = new RoomBuilder(Assert.Single(rooms), o);
        var text = o.GetBelow<WorldText>(inactive: true)!;
        Assert.Equal(("HALL 3\nKEEP LEFT", 1, Color.Parse("#FF0000")), (text.Text, text.Size, text.Color));
        Assert.Equal(("Audio/Sfx/Environment/hum-machine", 30), (o.AllBelow<AudioSource>(inactive: true)[^1].Clip!.Name, o.AllBelow<AudioSource>(inactive: true)[^1].Range));
    }

    /// <summary>
    /// The number after "solid" is the whole width, so 2 reaches 1 to each side: 0.9 is stopped and
    /// 1.5 is not. Of two numbers the first goes along X, which is why "4,2" stops at 1.5 and "2,4"
    /// does not. The yaw of 0 keeps these axes in line with the room's.
    /// </summary>
    [Theory]
    [InlineData("solid", 1.5f, true), InlineData("solid=2", 1.5f, false), InlineData("solid=2", 0.9f, true), InlineData("solid=4,2", 1.5f, true), InlineData("solid=2,4", 1.5f, false)]
    public void A_tree_stops_shots_with_its_trunk_alone(string solid, float aside, bool stops)
    {
        var (rooms, errors) = Read([.. _sound, $"B Crate {solid} yaw=0"]);
        Assert.Empty(errors);
        var crate = Assert.Single(Assert.Single(rooms).Things, thing => thing.Meaning.Letter == 'B');
        Assert.Equal(stops, crate.Blocks(crate.Place + new Vector3(aside, 0, 0)));
    }

    [Fact]
    public void A_room_has_variants_with_other_things()
    {
        // Each "or" begins another variant from the part as it stood before the variants' own
        // lines: the crate of the first is not in the third, and the shaking of the second stays
        // there. The first is the room itself, and Variants holds the others.
        var (rooms, errors) = Read([.. _sound, "also B Crate x=2", "or", "B none", "when start: shake", "or", "B Stool"]);
        Assert.Empty(errors);
        Room[] variants = [Assert.Single(rooms), .. rooms[0].Variants];
        Assert.Equal(["Barrel Crate", "", "Stool"], variants.Select(variant => string.Join(' ', variant.Things.Where(thing => thing.Meaning.Letter == 'B').Select(thing => thing.Meaning.What))));
        Assert.Equal([0, 1, 0], variants.Select(variant => variant.Happenings.Count));
    }

    [Fact]
    public void A_pit_is_no_way_but_a_sight()
    {
        // Pits fill the row from wall to wall, so nobody could get from the middle to the opening.
        var (rooms, _) = Read(_sound.Select(text => text == "#...B...#" ? "#~~~~~~~#" : text));
        Assert.Empty(rooms);        // the opening lies beyond it
        var cells = new CellMap(3, 1) { [0, 0] = new(CellKind.Floor), [1, 0] = new(CellKind.Pit), [2, 0] = new(CellKind.Wall) };
        Assert.False(cells.IsFloor(1, 0));
        Assert.Equal(-9, LevelMesh.Floor(cells, new()).Bounds.Min.Y);
    }

    [Fact]
    public void A_bridge_leads_over_a_pit()
    {
        // The spawner is 2 away from the row of pits. A radius of 3.5 would reach over them, and 1
        // stays on the floor.
        var (rooms, errors) = Read(_sound.Select(text => text switch { "#...B...#" => "#~~~=~~~#", "e radius=3.5" => "e radius=1", _ => text }));
        Assert.Empty(errors);
        // Rows count from the bottom of the map, so the second line from the top is row 3.
        Assert.Equal(CellKind.Bridge, rooms[0].Cells[4, 3].Kind);
    }

    [Fact]
    public void Water_flows_on_from_where_the_map_says_it_does()
    {
        var (rooms, errors) = Read(_sound.Select(text => text switch { "#...B...#" => "#>~~=~~~#", "e radius=3.5" => "e radius=1", _ => text }));
        Assert.Empty(errors);
        // The arrow stands in cell 1 and the bridge in cell 4, so the flow in cell 5 must have
        // been carried on beneath the bridge. To the right is a positive X.
        var flow = rooms[0].Cells[5, 3].Flow;
        Assert.True(flow.X > 0.1f && MathF.Abs(flow.Y) < 0.1f);
    }

    [Fact]
    public void Nobody_falls_out_beside_what_closes_an_opening() =>
        Assert.Contains(Read(_sound.Select(text => text == "###+++###" ? "## +++###" : text)).Errors, error => error.Contains("there is no wall beside this opening"));

    [Fact]
    public void A_scene_needs_no_opening()
    {
        // The opening is walled up and a place for the player's start is added. With "alone"
        // neither is an error, though a common part may have no such place.
        var lines = _sound.Select(text => text switch { "###+++###" => "#########", "#b.....k#" => "#b..S..k#", _ => text }).ToList();
        Assert.Contains(Read(lines).Errors, error => error.Contains("there is no opening"));
        Assert.Empty(Read(lines.Select(text => text.StartsWith("part") ? text + " alone" : text)).Errors);
    }

    [Fact]
    public void Soft_walls_leave_each_cell_on_its_side()
    {
        // The map reads the same from above and below, so it does not matter that z counts its
        // lines from the top here. The wall in the middle must survive the softening too.
        string[] map = ["#######", "##...##", "#..#..#", "##...##", "#######"];
        var cells = new CellMap(7, 5);
        for (int z = 0; z < 5; z++)
            for (int x = 0; x < 7; x++)
                cells[x, z] = new(map[z][x] == '#' ? CellKind.Wall : CellKind.Floor);
        var outline = Outline.OfRooms(cells, new() { Roughness = 1 });
        // The outline is above 0 on floors and not above 0 in walls, tested at the middle of each
        // cell.
        for (int z = 0; z < 5; z++)
            for (int x = 0; x < 7; x++)
                Assert.Equal(cells.IsFloor(x, z), outline.At(new(cells.Middle(x, z).X, cells.Middle(x, z).Z)) > 0);
    }

    [Fact]
    public void What_spreads_lies_over_the_floors_before_it()
    {
        var cells = new CellMap(3, 1) { [0, 0] = new(CellKind.Floor), [1, 0] = new(CellKind.Floor, 1), [2, 0] = new(CellKind.Floor) };
        Finish earth = new(Pattern.Earth, Color.White), sand = new(Pattern.Sand, Color.White, Spread: 0);
        // With the same finish in both places the floor stays flat. Only the finish with a Spread
        // of its own may rise above its neighbours.
        Assert.Equal(0, LevelMesh.Floor(cells, new() { Floors = [earth, earth] }).Bounds.Max.Y);
        Assert.True(LevelMesh.Floor(cells, new() { Floors = [earth, sand] }).Bounds.Max.Y > 0);
    }

    [Fact]
    public void Large_pieces_of_floor_cover_each_cell_once()
    {
        string[] map = ["#######", "#.....#", "#.,,..#", "#.,,.##", "#######"];
        var cells = new CellMap(7, 5);
        for (int z = 0; z < 5; z++)
            for (int x = 0; x < 7; x++)
                cells[x, z] = map[z][x] == '#' ? new(CellKind.Wall) : new(CellKind.Floor, (byte)(map[z][x] == ',' ? 1 : 0));
        // Half the upward part of the cross product is a triangle's area seen from above. A piece
        // laid twice adds to the sum, and one turned downwards takes away from it.
        var mesh = LevelMesh.Floor(cells, new());
        float area = 0;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
            area += Vector3.Cross(mesh.Vertices[mesh.Indices[i + 1]].Position - mesh.Vertices[mesh.Indices[i]].Position, mesh.Vertices[mesh.Indices[i + 2]].Position - mesh.Vertices[mesh.Indices[i]].Position).Y / 2;
        // There are 5 + 5 + 4 = 14 floor cells of 16 each, 224 in all. The tolerance of 3 is far
        // below one cell, so a missing or doubled cell is noticed.
        Assert.Equal(14 * CellMap.SIZE * CellMap.SIZE, area, tolerance: 3);
    }

    [Fact]
    public void A_floor_must_be_one_of_the_style()
    {
        var errors = Read(_sound.Select(text => text switch { "#...B...#" => "#..;B...#", _ when text.StartsWith("part") => text + " style=Caves", _ => text })).Errors;
        Assert.Equal("parts.txt:8: Hall, column 4: the style has no floor ;", Assert.Single(errors));
    }

    /// <summary>Each level's are read when it is first asked for, so a fault might wait there.</summary>
    [Fact]
    public void The_rooms_of_all_levels_are_sound()
    {
        List<string> errors = [];
        Contents.Register();
        void Listen(LogLevel level, string text) => errors.Add(text);
        // Listening begins before the rooms are asked for, since faults are told while they are
        // read. Whatever is logged counts, at any level. It ends before the last check, so a
        // failure there leaves no listener behind.
        Log.Written += Listen;
        Assert.NotEmpty(Rooms.All);
        Log.Written -= Listen;
        Assert.Empty(errors);
    }

    /// <summary>What has been read is put away in later runs, and each run has new codes.</summary>
    [Fact]
    public void Notes_with_a_code_lie_there_in_every_run()
    {
        Contents.Register();
        var meanings = Rooms.All.SelectMany(room => room.Things).Select(thing => thing.Meaning).ToList();
        string?[] notes = [.. meanings.Select(meaning => meaning.Text("pickableItemIdWithCode")).Where(note => note != null)];
        Assert.NotEmpty(notes);
        // A note that no thing has as its itemId gives null here, which fails just as a thing that
        // is not persistent does.
        Assert.All(notes, note => Assert.Equal("yes", meanings.Find(meaning => meaning.Text("itemId") == note)?.Text("persistentItem")));
    }

    /// <summary>
    /// Each row swaps one line of _sound for a faulty one. In the row with x=15 the thing moves
    /// from column 5 by 15 / 4, nearly four cells, and so lands in the wall of column 9.
    /// </summary>
    [Theory]
    [InlineData("part Hall mandatory index=3..5", "part Hall manditory", "parts.txt:6: a part has no \"manditory\"")]
    [InlineData("###+++###", "###++####", "parts.txt:7: Hall, column 4: an opening is 3 cells wide, not 2")]
    [InlineData("###+++###", "###+++.##", "parts.txt:7: Hall, column 7: there is no wall round this floor")]
    [InlineData("#...B...#", "#..BBB..#", "parts.txt:7: Hall, column 5: there is no way to this opening")]
    [InlineData("#...B...#", "#..#B...#", "parts.txt:7: Hall, column 3: two corners touch here, and it looks as if one could pass between them")]
    [InlineData("#...B...#", "#...?...#", "parts.txt:8: Hall, column 5: nobody says what ? is")]
    [InlineData("#.e.@...#", "#.e.....#", "parts.txt:6: Hall: mark a cell near the middle with @")]
    [InlineData("#.e.@...#", "#.e.@..k#", "parts.txt:6: Hall: there must be one place for a key item, not 2")]
    [InlineData("#b.....k#", "#b..S..k#", "parts.txt:6: Hall: there must be no place where the player starts, not 1")]
    [InlineData("B Barrel solid", "B Objects/Props/Words text=KEEP size=9", "parts.txt:8: Hall, column 5: something lies on the words KEEP")]
    [InlineData("B Barrel solid", "B CorpseWorker x=15", "parts.txt:8: Hall, column 9: CorpseWorker lies in a wall")]
    [InlineData("e radius=3.5", "h Barrel", "parts.txt:13: h stands nowhere on the map")]
    [InlineData("e radius=3.5", "?", "parts.txt:13: \"?\" is no letter of the map")]
    [InlineData("B Barrel solid", "style Baroque", "parts.txt:5: there is no style Baroque")]
    public void Whatever_is_wrong_is_told_with_its_line(string line, string instead, string error)
    {
        var (rooms, errors) = Read(_sound.Select(text => text == line ? instead : text));
        // One error is enough to drop the room. The message is only looked for among the others,
        // as one fault may bring more: without its line, B has no meaning on the map.
        Assert.Empty(rooms);
        Assert.Contains(error, errors);
    }
}
