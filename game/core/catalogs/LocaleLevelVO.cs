/*
 * Carries the texts of one level, its objectives as a nested list.
 */
namespace Drossen;

public sealed class LocaleLevelVO
{
    public string id = "", name = "", story = "";
    public List<ObjectiveVO> objectives = [];
}
