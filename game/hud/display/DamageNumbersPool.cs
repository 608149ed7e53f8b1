/*
 * Lends out damage numbers and takes them back, creating more from its template when none is free.
 */
namespace Drossen;

public sealed class DamageNumbersPool : SingleKindPool<DamageNumber>
{
    private static DamageNumbersPool? _instance;

    public static DamageNumbersPool Instance => Single.Of(ref _instance);

    protected override string Template => "UI/DamageNumber";
}
