namespace Drossen;

/// A machine that hurts whoever comes too near, friend or foe, and shows beforehand that it will.
public interface IHazard
{
    /// It hurts there now, or in a moment.
    bool Threatens(Vector3 place);
}
