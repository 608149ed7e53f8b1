/*
 * Wraps one list of lines, empty rather than null until filled.
 */
namespace Drossen;

public sealed class LinesData
{
    public List<LineVO> lines = [];
}
