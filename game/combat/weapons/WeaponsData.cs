/*
 * Holds the list of weapon records, empty until it is filled.
 */
namespace Drossen;

public sealed class WeaponsData
{
    public List<WeaponVO> weapons = [];
}
