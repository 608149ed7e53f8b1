namespace Drossen;

/// <summary>Sits down where he is asked to.</summary>
public sealed partial class PlayerMovements
{
    private SceneObject? _seat;

    internal bool IsSeated => IsAlive(_seat);

    /// <summary>Until he wants to walk or to fight.</summary>
    internal void SitDown(SceneObject seat)
    {
        _seat = seat;
        _body.IsKinematic = true;
        Transform.Position = seat.Transform.Position with { Y = 0 };
        foreach (string gait in (string[])["walking", "running"])
            _playerMain.Animator.Set(gait, false);
        _playerMain.Animator.Set("sitting", true);
    }

    /// <summary>Lets him stand up when he walks or fights. Returns whether he has.</summary>
    private bool StandsUp()
    {
        const float STEP = 3;
        Transform.Rotation = _seat!.Transform.Rotation;
        if (_movements == Vector3.Zero && !_playerMain.Aiming && !Input.Pressed("Shoot") && !Input.Pressed("Dash") && !IsAlive(Holder))
            return false;
        _seat = null;
        _body.IsKinematic = false;
        _playerMain.Animator.Set("sitting", false);
        var place = Transform.Position + Transform.Forward * STEP;
        Transform.Position = Navigation.Nearest(place, STEP, out var free) ? free : place;        // it may stand at a table
        return true;
    }
}
