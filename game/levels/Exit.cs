namespace Drossen;

/// The way out of a level, closed until every objective is done.
public partial class Exit : AbstractInteractable
{
    /// Blinks from the first visit to the exit's part.
    internal SceneObject _arrow = null!;

    public void ShowArrow() { }
}
