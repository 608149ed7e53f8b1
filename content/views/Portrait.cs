namespace Drossen.Content;

/// <summary>The volunteer, head and shoulders, in the suit that the level will show: as coarse and green as the company's scanner sees him.</summary>
internal sealed class Portrait : Component
{
    private const float WAIT = 0.3f;

    internal Renderer _volunteer = null!;
    /// <summary>Over a picture that develops before one's eyes, where time runs.</summary>
    internal CustomUIImage? _paper;

    internal static Portrait Add(SceneObject parent, Vector2 corner, float x, float y, float width, float height)
    {
        var view = Terminal.Add<ModelView>(parent, "Portrait", corner, x, y, width, height);
        (view.FieldOfView, view.Blocks, view.Color) = (15, (int)width / 2, new(0.55f, 1, 0.8f));
        view.Object.Add<FloatingUIElement>();
        var edge = Terminal.Add<Box>(view.Object, "Edge", Corner.Center, 0, 0);
        (edge.Stretch, edge.Color) = (Vector2.One, Hue.Line);
        var portrait = view.Object.Add<Portrait>();
        portrait._volunteer = view.Object.AddChild("Volunteer").Add<Renderer>();
        portrait._volunteer.Transform.LocalPosition = new(0, -5.15f, 12.4f);
        portrait._volunteer.Transform.LocalAngles = new(0, 158, 0);
        portrait._volunteer.Object.Add<Animator>().Controller = "volunteer";       // breathes
        return portrait;
    }

    internal void Develop()
    {
        var paper = Terminal.Cover(Object, Hue.Raised);
        _paper = paper.Object.Add<CustomUIImage>();
        (_paper._image, _paper._imageColor) = (paper, paper.Color);
    }

    protected override void OnEnable()
    {
        _paper?.Hide(immediate: false, WAIT);
        var run = GameData.SaveGameData;
        if (run.playerModelIndex < 0)
            run.playerModelIndex = Rng.Range(0, GameData.TOT_PLAYER_MESH_VARIANTS);     // as the level would
        _volunteer.Model = ModelOf(run.playerModelIndex);
    }

    internal static string ModelOf(int index) => index <= 0 ? "volunteer" : "volunteer" + index;
}
