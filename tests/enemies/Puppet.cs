namespace Drossen.Tests;

/// <summary>An enemy of whom only the name and the flags matter.</summary>
internal sealed class Puppet : AbstractEnemy
{
    protected override void OnCreate() { }
    protected override void OnEnable() { }
    protected override void OnDisable() { }
    protected override void OnFrame() { }
    public override void Activate() { }
}
