/*
 * Takes a bar from the shared pool, fills it over the given seconds, leaves it full for 0.3
 * seconds and gives it back. Meanwhile OnLateFrame keeps it above its owner, and gives it back
 * early once the owner is destroyed or inactive.
 */
namespace Drossen;

/// <summary>A bar over a deployed gadget that fills until the gadget is active.</summary>
public sealed class ArmingBar : Component
{
    private const float Y_OFFSET = 60, FULL_DURATION = 0.3f;

    internal Element _container = null!;
    internal Image _front = null!;
    private SceneObject _owner = null!;

    /// <summary>
    /// Shows no bar when the pool returns null.
    /// </summary>
    internal static void Show(SceneObject owner, float seconds) => MiscPool.Instance.GetFromPool<ArmingBar>("ArmingBar")?.Begin(owner, seconds);

    private void Begin(SceneObject owner, float seconds)
    {
        _owner = owner;
        Run(Fill(seconds));
    }

    private IEnumerator<Wait> Fill(float seconds)
    {
        yield return Wait.For(Change.Over(seconds, part => _front.Fill = part));
        yield return Wait.Seconds(FULL_DURATION);
        Remove();
    }

    protected override void OnLateFrame()
    {
        if (IsAlive(_owner) && _owner.IsActive)
            _container.Follow(_owner.Transform, up: Y_OFFSET);
        else
            Remove();
    }

    private void Remove() => MiscPool.Instance.AddToPool(Object);
}
