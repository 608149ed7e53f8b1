namespace Drossen;

/// Found by its name.
public sealed class RedArrow : Component
{
    protected override void OnCreate() => Object.Name = nameof(RedArrow);
}
