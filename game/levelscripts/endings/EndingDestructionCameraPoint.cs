namespace Drossen;

/// <summary>Where the observer looks next, and how closely.</summary>
public sealed class EndingDestructionCameraPoint : Component
{
    /// <summary>Seconds; without any the view leaps.</summary>
    internal float _reachDuration, _stayDuration, _waitBeforeZoom;
    internal int _zoomSteps;
    /// <summary>What happens there, once he looks as closely as he will.</summary>
    internal Action? _seen;
}
