namespace Drossen.Workbench;

/// <summary>A target that counts the damage that it takes.</summary>
internal sealed class Dummy : Component, IKillable
{
    internal int Taken, Hits;
    private Body _body = null!;

    public int Life => int.MaxValue - Taken;
    /// <summary>How far it will slide.</summary>
    internal float Pushed => _body.Velocity.Length() / _body.Drag;

    protected override void OnCreate() => _body = Get<Body>()!;

    public void Take(in Blow blow)
    {
        Taken += blow.Damage;
        Hits++;
        _body.Push(blow.Away(Transform.Position) * (blow.Force / _body.Mass), Push.Impulse);
    }

    public void TakeBlast(in Blow blast, float radius) => Take(blast.Fade(Transform.Position, radius));
}
