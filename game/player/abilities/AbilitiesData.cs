/*
 * Holds the list of ability records, empty rather than null by default.
 */
namespace Drossen;

public sealed class AbilitiesData
{
    public List<AbilityVO> abilities = [];
}
