/*
 * Takes a direction and a splat type, and draws nothing itself.
 */
namespace Drossen;

public sealed class Bloodsplat : Component
{
    public enum TYPE { HIT, DEATH }
    public void Init(Vector3 direction, TYPE type) { }
}
