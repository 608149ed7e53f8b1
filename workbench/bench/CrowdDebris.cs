/*
 * Keeps a loose body flying in the crowd test. Make builds a box or a ball with equal chance and
 * notes its place as _home; the loop begun in OnStart returns it there and throws it again every 3
 * to 8 seconds.
 */
namespace Drossen.Workbench;

/// <summary>Thrown anew whenever it has lain for a while.</summary>
internal sealed class CrowdDebris : Component
{
    internal Vector3 _home;
    private Body _body = null!;

    protected override void OnStart()
    {
        _body = Get<Body>()!;
        Run(Fly());
    }

    private IEnumerator<Wait> Fly()
    {
        while (true)
        {
            Transform.Position = _home;
            // Must come before the pushes, or the speed and spin of the last flight would add to
            // the new ones.
            _body.Stop();
            _body.Push(new(Rng.Range(-30f, 30), Rng.Range(5f, 15), Rng.Range(-30f, 30)), Push.Velocity);
            _body.Spin(Rng.OnSphere * 10, Push.Velocity);
            yield return Wait.Seconds(Rng.Range(3f, 8));
        }
    }

    internal static void Make(Vector3 place)
    {
        var o = new SceneObject("debris");
        o.Transform.Position = place;
        if (Rng.Chance(0.5f))
            o.Add<BoxCollider>().Size = new(Rng.Range(0.4f, 1.5f), Rng.Range(0.4f, 1.5f), Rng.Range(0.4f, 1.5f));
        else
            o.Add<SphereCollider>().Radius = Rng.Range(0.3f, 0.8f);
        var body = o.Add<Body>();
        (body.Drag, body.AngularDrag) = (0.2f, 1);
        o.Add<CrowdDebris>()._home = place;
    }
}
