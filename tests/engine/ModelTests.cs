/*
 * Tests the text format that models are written in and the meshes made from it. Write puts a text
 * into test.txt in a temporary folder and loads that folder, while Note collects the errors logged
 * meanwhile. Models is static, so Dispose loads the game's own models again for whichever test
 * comes next.
 */
namespace Drossen.Tests.Engine;

[Collection("one game at a time")]
public class ModelTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;
    private readonly List<string> _errors = [];

    public ModelTests() => Log.Written += Note;

    public void Dispose()
    {
        Log.Written -= Note;
        Models.Load(Path.Combine(Resources.Root, "content", "models"));
        Directory.Delete(_folder, true);
    }

    private void Note(LogLevel level, string text)
    {
        if (level == LogLevel.Error)
            _errors.Add(text);
    }

    private void Write(string text)
    {
        File.WriteAllText(Path.Combine(_folder, "test.txt"), text);
        Models.Load(_folder);
    }

    [Fact]
    public void Every_model_of_the_game_can_be_made()
    {
        Assert.NotEmpty(Models.Names);
        // ToList fetches the models one after another first; only the making of meshes runs in
        // parallel.
        Parallel.ForEach(Models.Names.Select(Models.Get).ToList(), model =>
        {
            foreach (var mesh in (Mesh[])[model.Make(Detail.Cheap), model.Make(Detail.Whole)])
            {
                Assert.True(mesh.Indices.Length > 0, $"{model.Name} is empty");
                // One NaN or infinite coordinate makes the whole sum not finite, so a single check
                // covers all six numbers.
                Assert.True(mesh.Vertices.All(v => float.IsFinite(v.Position.LengthSquared() + v.Normal.LengthSquared())), $"{model.Name} has broken points");
            }
        });
        Assert.Empty(_errors);
    }

    [Theory]
    [InlineData("ell chest 0 0 0 1 1 1", "no bone chest")]
    [InlineData("ell 0 0 0 1 1", "size is missing")]
    [InlineData("ell 0 0 0 1 1 1 purpel", "no colour or option \"purpel\"")]
    [InlineData("bal 0 0 0 1 1 1", "\"bal\" is no part")]
    [InlineData("ell 0 0 zero 1 1 1", "should be a number")]
    [InlineData("use wheel 0 0 0", "no model wheel")]
    [InlineData("use test 0 0 0", "in a circle")]
    public void A_bad_line_is_named_and_the_game_goes_on(string line, string wrong)
    {
        // The bad line is the third, which shows that comments count in the line number.
        Write($"// a comment\nmodel test\n{line}\n");
        var model = Models.Get("test");
        Assert.Contains("test.txt:3: ", Assert.Single(_errors));
        Assert.Contains(wrong, _errors[0]);
        // A model whose only part is bad still has to give triangles.
        Assert.NotEmpty(model.Make(Detail.Cheap).Indices);
    }

    [Fact]
    public void A_model_that_is_like_another_changes_only_what_it_names()
    {
        Write("""
            model man
            colour coat #000
            bone* arm - 1 2 0
            part body
            ell 0 1 0  1 1 1 coat
            part hands
            ell* arm 2 2 0  .5 .5 .5
            model giant like man scale=2 mottle=0
            colour coat #fff
            part hands
            !box armR 2 2 0  .5 .5 .5
            """);
        var giant = Models.Get("giant");
        Assert.Empty(_errors);
        // The star after bone makes a right and a left one, and root comes first unasked.
        Assert.Equal(["root", "armR", "armL"], giant.Bones.Select(b => b.Name));
        Assert.Equal(new Vector3(2, 4, 0), giant.Bones[1].Place);
        // Sizes reach from the middle outwards, and scale doubles all: the body ends at -1 * 2 =
        // -2, the box at (2 + 0.5) * 2 = 5. Had the mirrored hands of man stayed, the left one
        // would reach -5.
        Assert.Equal((-2, 5), (giant.Bounds.Min.X, giant.Bounds.Max.X));
        var mesh = giant.Make(Detail.Whole);
        // The mask drops the top byte and keeps the colour. White must appear and black must not,
        // so the body inherited from man wears the new coat.
        Assert.Contains(mesh.Vertices, v => (v.Color & 0xffffff) == 0xffffff);
        Assert.All(mesh.Vertices, v => Assert.True((v.Color & 0xffffff) != 0));
    }

    [Fact]
    public void Triangles_show_their_outside()
    {
        Write("model test\nell 0 2 0  1 1 1\n!box 3 2 0  1 .5 1 .1 rot=20,30,0\n!cyl 6 2 0  .5 1 1\n!cap 9 2 0  9 4 1  .4 .2\n!tor 12 2 0  1 .2\n");
        var mesh = Models.Get("test").Make(Detail.Whole);
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[mesh.Indices[i]], mesh.Vertices[mesh.Indices[i + 1]], mesh.Vertices[mesh.Indices[i + 2]]);
            // The cross product of two edges points to the side from which the corners run
            // counterclockwise, and must agree with the normals. 0 is let through for triangles
            // without area.
            Assert.True(Vector3.Dot(Vector3.Cross(b.Position - a.Position, c.Position - a.Position), a.Normal + b.Normal + c.Normal) >= 0);
        }
    }
}
