namespace Drossen;

/// <summary>Raises the damage of one kind of hit for a while, whoever deals it.</summary>
public abstract class DamageIncreaser(float cooldownTime) : AbstractAbility(ABILITY_DURATION, cooldownTime)
{
    private const float ABILITY_DURATION = 6, MULTIPLIER_EXECUTING_VALUE = 1.5f;

    private DeviceActiveIcon? _icon;

    protected abstract float Multiplier { set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _icon = Templates.Create<DeviceActiveIcon>("UI/DeviceActiveIcon");
    }

    protected override void StartEffect()
    {
        SfxManager.Instance.Play(_audioSource, "Abilities/generic-activation", volume: 2);
        _icon?.Show();
        Multiplier = MULTIPLIER_EXECUTING_VALUE;
        Run(ExpireAfter(ABILITY_DURATION));
    }

    protected override void EndEffect()
    {
        _icon?.Hide();
        Multiplier = 1;
    }

    /// <summary>Nothing of it outlives the volunteer.</summary>
    protected override void OnDestroy()
    {
        base.OnDestroy();
        Multiplier = 1;
        _icon?.Object.Destroy();
    }
}
