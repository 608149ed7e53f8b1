/*
 * Keeps health bars for reuse, made from the one template named here; HealthBar.Remove returns
 * them.
 */
namespace Drossen;

public sealed class HealthBarsPool : SingleKindPool<HealthBar>
{
    private static HealthBarsPool? _instance;

    public static HealthBarsPool Instance => Single.Of(ref _instance);

    protected override string Template => "UI/HealthBar";
}
