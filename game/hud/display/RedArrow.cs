namespace Drossen;

/// <summary>Only gives its object this name, by which it is found.</summary>
public sealed class RedArrow : Component
{
    protected override void OnCreate() => Object.Name = nameof(RedArrow);
}
