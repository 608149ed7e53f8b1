namespace Drossen;

/// <summary>Anything that takes damage. Find it with `GetAbove` from the collider that was hit.</summary>
public interface IKillable
{
    int Life { get; }
    SceneObject Object { get; }

    void Take(in Blow blow);

    /// <param name="blast">The blow at the centre of the explosion; `Blow.Fade` reduces it by distance.</param>
    void TakeBlast(in Blow blast, float radius);
}
