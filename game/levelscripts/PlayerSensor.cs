namespace Drossen;

/// <summary>A volume that tells each time that the player walks in. Its owner switches it off.</summary>
public abstract class PlayerSensor : Component
{
    private protected abstract GameEvent Entered { get; }

    protected override void OnTriggerEnter(Collider other)
    {
        if (DoorsLockTrigger.IsPlayer(other))
            Entered.Dispatch();
    }
}
