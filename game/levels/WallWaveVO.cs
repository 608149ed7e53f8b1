/*
 * A row that WallWaveElement.DrawKind tests against a fresh random number.
 */
namespace Drossen;

public sealed class WallWaveVO
{
    public string enemyId = "";
    public float until;
}
