namespace Drossen;

/// <summary>A machine that hurts whoever comes too near, friend or foe, and shows beforehand that it will.</summary>
public interface IHazard
{
    /// <summary>It hurts there now, or in a moment.</summary>
    bool Threatens(Vector3 place);
}
