/*
 * A container for the ammo records, empty until it is filled.
 */
namespace Drossen;

public sealed class AmmoData
{
    public List<AmmoVO> ammo = [];
}
