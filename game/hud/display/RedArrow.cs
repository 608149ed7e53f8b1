namespace Drossen;

/// Only gives its object this name, by which it is found.
public sealed class RedArrow : Component
{
    protected override void OnCreate() => Object.Name = nameof(RedArrow);
}
