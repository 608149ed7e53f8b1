namespace Drossen;

/// <summary>A catalogue, with pages to read about the entry in focus, and its model where it has one.</summary>
public abstract class CatalogueView<T> : ListView<T> where T : MenuItem
{
    private const int MAX_LINES_PER_PAGE = 5;
    private const float MODEL_ROTATION_SPEED = 45;

    internal SceneObject? _modelHolder;
    /// <summary>In place of a model that is not to be seen yet.</summary>
    internal Element? _modelPadlock;
    private TypedPages _pages = null!;
    private Routine? _reading;

    protected abstract GameEvent<int, int> PageShown { get; }
    protected abstract string Text { get; }
    /// <summary>Types the text faster and with less noise, for short entries.</summary>
    protected virtual bool IsSkimmed => true;
    protected virtual string? Model => null;
    protected virtual Vector3 ModelAngles => default;

    protected override void OnCreate()
    {
        base.OnCreate();
        _pages = new(this, _description, MAX_LINES_PER_PAGE, _audioSource, PageShown, IsSkimmed ? 0.5f : 1, IsSkimmed ? 2 * Typewriter.SPEED : Typewriter.SPEED);
    }

    protected override void Describe()
    {
        Stop(_reading);
        _reading = Run(Read());
        if (_modelHolder == null)
            return;
        _modelPadlock!.Enabled = Model == null;
        if (Model == null)
            Exhibit.Clear(_modelHolder);
        else
            Exhibit.Show(_modelHolder, Model, ModelAngles);
    }

    /// <summary>The line of keys learns of the view first.</summary>
    private IEnumerator<Wait> Read()
    {
        yield return Wait.EndOfFrame;
        _pages.Begin(() => Text);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        _modelHolder?.Transform.Turn(0, MODEL_ROTATION_SPEED * Time.RealDelta, 0);
    }

    protected override void ReadKeys(bool isClicked) => _pages.Read();
}
