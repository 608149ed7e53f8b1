namespace Drossen;

/// <summary>Works by itself where a gadget has put it, on the player's side, and shows what it has left until that is spent.</summary>
public abstract class DeployedGadget : Component
{
    internal AudioSource _audioSource = null!;
    /// <summary>What it starts with each time that it is deployed.</summary>
    internal int _ammo;
    private int _ammoLeft;
    private GadgetAmmoCounter? _ammoCounter;

    protected bool Dismissed { get; private set; }
    /// <summary>The counter shows only for a while after each shot.</summary>
    protected virtual bool HidesAmmo => false;
    /// <summary>Seconds until it does its work.</summary>
    protected virtual float Delay => 0;

    protected override void OnEnable()
    {
        Object.SetLayerBelow(Layers.Number("Player"));
        (_ammoLeft, Dismissed) = (_ammo, false);
        _ammoCounter = MiscPool.Instance.GetFromPool<GadgetAmmoCounter>("GadgetAmmoCounter");
        _ammoCounter?.Init(Object, HidesAmmo);
        _ammoCounter?.UpdateLabel(_ammoLeft);
        _ammoCounter?.Show();
        if (Delay > 0)
            ArmingBar.Show(Object, Delay);
    }

    protected void SpendAmmo()
    {
        if (Dismissed)
            return;
        _ammoCounter?.UpdateLabel(--_ammoLeft);
        if (_ammoCounter is { Shown: false } && !GameData.GameOver)
            _ammoCounter.Show();
        if (_ammoLeft == 0)
            Dismiss();
    }

    /// <summary>Called once, when it has no ammunition left.</summary>
    protected virtual void Dismiss()
    {
        Dismissed = true;
        if (_ammoCounter != null)
            MiscPool.Instance.AddToPool(_ammoCounter.Object);
        _ammoCounter = null;
    }

    protected override void OnDisable() => StopAll();
}
