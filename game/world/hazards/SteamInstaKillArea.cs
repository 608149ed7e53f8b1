namespace Drossen;

/// A curtain of steam that nobody walks through alive, until its objective is done.
public sealed class SteamInstaKillArea : Component, IHazard
{
    private const int DAMAGE = 999;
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
            other.GetAbove<IKillable>()?.Damage(DAMAGE, 0, Vector3.Zero);
    }

    public bool Threatens(Vector3 place) => Get<Collider>()!.Bounds is var bounds && Vector3.Clamp(place, bounds.Min, bounds.Max) is var nearest && Vector3.Distance(place, nearest) < GIRTH;
}
