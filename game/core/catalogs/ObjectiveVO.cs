/*
 * Holds the id and text of one objective in LocaleLevelVO.objectives.
 */
namespace Drossen;

public sealed class ObjectiveVO
{
    public string id = "", text = "";
}
