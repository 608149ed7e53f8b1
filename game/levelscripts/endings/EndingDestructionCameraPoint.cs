namespace Drossen;

/// Where the observer looks next, and how closely.
public sealed class EndingDestructionCameraPoint : Component
{
    /// Seconds; without any the view leaps.
    internal float _reachDuration, _stayDuration, _waitBeforeZoom;
    internal int _zoomSteps;
    /// What happens there, once he looks as closely as he will.
    internal Action? _seen;
}
