/*
 * Plays the in-game map and checks what it shows. The constructor builds a Level0 layout, puts the
 * mouse in the middle of the screen, opens the map and lets half a second pass, so each test
 * starts with an open map. Tests then feed Input, dispatch events or change the level, let time go
 * by with Run, and look at the viewer and the scene. Where the map has to show a changed level, it
 * is closed and opened again first.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

/// <summary>
/// xUnit runs the classes of one collection one after another. That is needed because the player,
/// the scenes, the input and GameData are static and shared by them.
/// </summary>
[Collection("one game at a time")]
public class MapTests : GameFixture
{
    private readonly InGameMapViewer _map;

    public MapTests()
    {
        Contents.Register();
        LevelStage.Prepare("Level0");
        SaveManager.LoadSaveGameData();
        // The layout is picked for a part with "Secret" in its id; without one, the test of the
        // secret floors would have nothing to look at.
        LevelStage.Build(Catalogs.ReadLayouts("Level0").combinations.Find(layout => layout.levelPartsData.Exists(part => part.id.Contains("Secret")))!);
        PlayerMain.Instance.Reset(new(1, 0, 1));
        Input.MoveMouse(new(Display.Width / 2, Display.Height / 2));
        _map = InGameMapViewer.Instance;
        _map.Show();
        Run(0.5f);
    }

    private static void Run(float seconds)
    {
        // Time passes in whole frames of 1/60 s, and any rest above 0 costs another one: 0.04 s
        // takes three frames.
        for (; seconds > 0; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    private static void Press(Key key)
    {
        // The key is held for some frames and then let go for some, so the game meets both changes
        // and a second Press of the same key is a new one.
        Input.Set(key, 1);
        Run(0.05f);
        Input.Set(key, 0);
        Run(0.05f);
    }

    private static void Type(params Key[] keys)
    {
        // The keys are all handed over before the next frame runs, so their order has to be kept
        // without any time between them.
        foreach (var key in keys)
            Input.Type(new(key));
        Run(0.05f);
    }

    [Fact]
    public void Notes_are_typed_where_the_right_button_points_and_go_the_same_way()
    {
        Press(Key.MouseRight);
        // F5 writes nothing and Backspace takes the 1 away, so "AB 1" becomes "AB " and then "AB
        // 2". Enter ends the typing, after which TypingTooltip is null.
        Type(Key.A, Key.B, Key.Space, Key.D1, Key.F5, Key.Backspace, Key.D2, Key.Enter);
        Assert.Null(_map.TypingTooltip);
        var note = Assert.Single(Scenes.All<InGameMapViewerTooltip>());
        Assert.Equal("AB 2", note._text.Text);

        // The mouse has not moved since the constructor, so this press meets the note just written
        // and removes it. The next press finds the place empty and begins another.
        Press(Key.MouseRight);
        Assert.Empty(Scenes.All<InGameMapViewerTooltip>());
        Press(Key.MouseRight);
        Type(Key.Enter);            // nothing written
        Assert.Empty(Scenes.All<InGameMapViewerTooltip>());
    }

    [Fact]
    public void The_floors_wear_the_map_while_it_is_open_but_secrets_stay_secret()
    {
        var floors = Scenes.All<LevelPartFloor>().ConvertAll(floor => floor.Get<Renderer>()!);
        // One floor is visited, so that it must look different from the others when the map opens
        // again.
        floors[0].Get<LevelPartFloor>()!.RequestVisited();
        _map.Hide();
        Run(0.5f);
        Assert.All(floors, floor => Assert.Equal((null, true), (floor.Material, floor.Enabled)));
        _map.Show();
        // No frame runs between Show and this line, so the floors have to change within the call.
        Assert.Equal(SharedMaterials.FloorMapMaterial, floors[0].Material);
        var secrets = floors.FindAll(floor => floor.GetAbove<SecretLevelPart>() != null);
        Assert.NotEmpty(secrets);
        Assert.DoesNotContain(secrets, floor => floor.Enabled);
        Assert.All(floors.Skip(1).Except(secrets), floor => Assert.Equal((SharedMaterials.FloorMapHiddenMaterial, true), (floor.Material, floor.Enabled)));
    }

    [Fact]
    public void Whoever_glances_at_the_map_finds_himself()
    {
        // Twelve looks, 0.1 s apart, would catch a marker that changes with time and has moments
        // when none of its parts is active.
        for (int i = 0; i < 12; i++)
        {
            Run(0.1f);
            Assert.Contains(_map._playerMarker.AllBelow<Renderer>(), mark => mark.IsActive);
        }
        Assert.Equal(PlayerMain.Instance.Transform.Position.X, _map._playerMarker.Transform.Position.X);
    }

    private List<string> Legend() => [.. _map._legend.Where(row => row.Row.Object.Active).Select(row => row.Kind.ToString())];

    private void Reopen()
    {
        _map.Hide();
        Run(0.5f);
        _map.Show();
        Run(0.1f);
    }

    [Fact]
    public void The_legend_names_what_is_marked_and_the_way_out_waits_at_the_edge_of_the_picture()
    {
        Reopen();
        Assert.Equal(["TASK"], Legend());
        foreach (var objective in GameData.LevelData.Objectives)
            Objectives.Complete(objective.id);
        Reopen();
        Assert.Equal(["EXIT"], Legend());
        var sign = Assert.Single(Scenes.All<MapSign>());
        var seen = _map._camera.ToScreen(sign.Transform.Position);
        Assert.True(seen.X > 0 && seen.X < Display.Width && seen.Y > 0 && seen.Y < Display.Height, $"{seen}");
        Assert.True(sign._arrow.Active);
        // The arrow is judged on the ground alone, so the height is dropped from the way to the
        // sign's parent. A product above 0.99 allows it to be about 8 degrees off.
        var way = sign.Object.Parent!.Transform.Position - sign.Transform.Position;
        Assert.True(Vector3.Dot(Vector3.Normalize(way with { Y = 0 }), sign._arrow.Transform.DirectionToWorld(Vector3.UnitY)) > 0.99f);
    }

    [Fact]
    public void Signs_cover_neither_one_another_nor_what_is_written()
    {
        var rooms = Scenes.All<LevelPart>().ConvertAll(part => part.Object);
        rooms.Add(PlayerMain.Instance.Object);
        // Three signs on the same spot in each room, and three on the player, have to be moved
        // apart by the map.
        foreach (var room in rooms)
            for (int i = 0; i < 3; i++)
                Templates.Create("Objects/Level/KeySign", room);
        Reopen();
        var taken = Scenes.All<MapSign>().ConvertAll(sign => sign.Covered(_map._camera));
        Assert.True(taken.Count > 30);
        taken.AddRange(_map._texts.Select(text => text.Written));
        taken.Add(_map._legendPanel.Rect);
        taken.Add(MapPlaces.Cover(_map._camera, _map._playerMarkerLight.Transform, Vector2.One));
        // Each pair is compared once. An overlap counts only if it is larger than 1 both ways: 5
        // by 0.5 passes, 5 by 2 does not.
        for (int i = 0; i < taken.Count; i++)
            for (int n = i + 1; n < taken.Count; n++)
                Assert.False(taken[i].Within(taken[n]) is { Width: > 1, Height: > 1 }, $"{taken[i]} lies on {taken[n]}");
    }

    [Fact]
    public void The_next_task_has_a_line_from_where_the_last_was_done()
    {
        _map.Hide();
        Navigation.Build();
        Run(2);
        var line = Scenes.All<PowerLine>().Find(line => line._objectiveId != "")!;
        var volunteer = PlayerMain.Instance;
        // The player is put halfway along the line, so its first piece has to move to him when the
        // event comes, while its last one stays near the line's own place.
        volunteer.Reset(line.Object.Children[line.Object.Children.Count / 2].Transform.Position);
        EventManager.OnObjectiveCompleted.Dispatch("another");
        Run(2);
        Assert.InRange(Vector3.Distance(line.Object.Children[0].Transform.Position, volunteer.Transform.Position), 0, 5);
        Assert.InRange(Vector3.Distance(line.Object.Children[^1].Transform.Position, line.Transform.Position), 0, 9);
    }

    [Fact]
    public void Who_comes_after_somebody_knows_the_rooms_that_he_saw()
    {
        _map.Hide();
        Run(0.5f);
        var room = Scenes.All<POISymbol>().Find(symbol => symbol._objectiveListened != "")!.Object.Root;
        room.GetBelow<LevelPartFloor>()!.RequestVisited();
        Assert.True(GameData.Knows(room.Name));
        SaveManager.SaveGameAfterGameOver();
        SaveManager.LoadSaveGameData();
        // The name is kept before the room is destroyed and given to the new one, because GameData
        // knows rooms by name.
        string name = room.Name;
        room.Destroy();
        Run(0.1f);
        var again = Templates.Create("Levels/Level0/" + name)!;
        again.Name = name;
        EventManager.OnLevelStart.Dispatch();
        Run(0.1f);
        _map.Show();
        Assert.Equal(SharedMaterials.FloorMapKnownMaterial, again.GetBelow<LevelPartFloor>()!.Get<Renderer>()!.Material);
    }

    [Fact]
    public void The_zoom_has_two_ends()
    {
        foreach (var (turn, end) in new[] { (1, 40), (-1, 110) })
        {
            // The wheel is set anew before each single frame. The second round starts at 40, so
            // 200 frames must be enough for the whole way to 110.
            for (int i = 0; i < 200; i++)
            {
                Input.Set(Key.Wheel, turn);
                Run(1 / 60f);
            }
            Assert.Equal(end, _map._camera.FieldOfView);
        }
    }
}
