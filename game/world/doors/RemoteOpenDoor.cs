/*
 * Shows a hint until Open disables it, drops the collider and parts the leaves in a single step.
 */
namespace Drossen;

/// <summary>A door that can't be opened here. Using it tells why; a script opens it.</summary>
public sealed class RemoteOpenDoor : AbstractInteractable
{
    internal string _messageLocaleID = "";
    internal float _openingRange;
    internal SceneObject _doorLeft = null!, _doorRight = null!;
    internal Collider _collider = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.Locale.Text(_messageLocaleID);
    }

    public void Open()
    {
        Disabled = true;
        _collider.Enabled = false;
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Environment/big-door-open-close");
        var range = new Vector3(_openingRange, 0, 0);
        // Each leaf moves by the whole range from where it stands, so 3 widens the gap by 6; call
        // Open only once.
        _doorLeft.Transform.LocalPosition -= range;
        _doorRight.Transform.LocalPosition += range;
    }
}
