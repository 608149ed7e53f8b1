/*
 * A start and a direction; `At` measures distance in lengths of `Direction`.
 */
namespace Engine;

public readonly record struct Ray(Vector3 From, Vector3 Direction)
{
    public Vector3 At(float distance) => From + Direction * distance;
}
