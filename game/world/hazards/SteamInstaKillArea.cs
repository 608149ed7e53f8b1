namespace Drossen;

/// <summary>A curtain of steam that nobody walks through alive, until its objective is done.</summary>
public sealed class SteamInstaKillArea : Component, IHazard
{
    /// <summary>Enough at every difficulty, and for whoever wears full armor.</summary>
    private const int DAMAGE = 9999;
    private const float GIRTH = 1.3f;

    internal string _disableWithObjectiveCompleteId = "";

    protected override void OnStart() => EventManager.OnObjectiveCompleted.Add(objectiveId =>
    {
        if (objectiveId == _disableWithObjectiveCompleteId)
            Object.Destroy();
    });

    protected override void OnTriggerEnter(Collider other)
    {
        if ((Layers.Mask("Player", "Enemies") & 1 << other.Object.Layer) != 0)
            other.GetAbove<IKillable>()?.Take(new(DAMAGE, Nearest(other.Object.Transform.Position), Cause: GameData.Locale.deathBySteam));
    }

    public bool Threatens(Vector3 place) => DistanceFrom(place) < GIRTH;

    internal bool IsDeadly(Vector3 place) => DistanceFrom(place) < GIRTH / 2;

    private float DistanceFrom(Vector3 place) => Vector3.Distance(place, Nearest(place));

    private Vector3 Nearest(Vector3 place)
    {
        var bounds = Get<Collider>()!.Bounds;
        return Vector3.Clamp(place, bounds.Min, bounds.Max);
    }
}
