namespace Drossen.Tests;

/// An enemy of whom only the name and the flags matter.
internal sealed class Puppet : AbstractEnemy
{
    protected override void OnCreate() { }
    protected override void OnEnable() { }
    protected override void OnDisable() { }
    protected override void OnFrame() { }
    public override void Activate() { }
}
