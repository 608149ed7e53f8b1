/*
 * Reads the options row and ring of one line, then yields a shape once for each place in the row
 * times each place in the ring; both counts start at 1, so a line with neither gives the shape
 * once.
 */
namespace Engine;

/// <summary>Repeats a part: "row=4,0,.6,0" makes four, each a step farther; "ring=6" makes six round the upright axis of the model.</summary>
internal struct Copies()
{
    private const int MOST = 100;

    private int _row = 1, _ring = 1;
    private Vector3 _step;

    internal bool Read(TextLine line, string key, string value)
    {
        if (key == "ring")
            _ring = Count(line, line.Parse(value, key));
        else if (key == "row")
        {
            int comma = value.IndexOf(',');
            if (comma < 0)
                throw line.Wrong("a row needs a number and a step: row=4,0,.6,0");
            _row = Count(line, line.Parse(value[..comma], key));
            _step = line.Triple(value[(comma + 1)..], key);
        }
        else
            return false;
        return true;
    }

    /// <summary>
    /// A fraction is cut off, so 2.9 gives 2, while 0.9 and 100.5 are refused.
    /// </summary>
    private static int Count(TextLine line, float count) => count is >= 1 and <= MOST ? (int)count : throw line.Wrong($"1 to {MOST} copies, not {count}");

    internal readonly IEnumerable<Shape> Of(Shape shape)
    {
        for (int i = 0; i < _row; i++)
            for (int k = 0; k < _ring; k++)
            {
                var copy = i == 0 ? shape : shape.Moved(_step * i);
                // Turned after it is moved, so a row points outward in each direction of the ring:
                // ring=4 puts them 90 degrees apart.
                yield return k == 0 ? copy : copy.Turned(Angle.About(Vector3.UnitY, 360f * k / _ring));
            }
    }
}
