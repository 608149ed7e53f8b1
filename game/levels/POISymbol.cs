namespace Drossen;

/// <summary>Marks something of interest on the map, from the first visit to its room until it is done. A way out is marked as soon as it is open, too.</summary>
public sealed class POISymbol : Component
{
    internal SceneObject _symbol = null!;
    /// <summary>It is done once this was used, and else with the objective.</summary>
    internal BaseSwitch? _switchListened;
    internal string _objectiveListened = "";
    /// <summary>Shown as soon as it is the next objective, before the first visit.</summary>
    internal bool _isKnown;
    internal bool _showsWhenOpen;
    private bool _isOver;

    public void ManuallyHide()
    {
        _isOver = true;
        _symbol.Active = false;
    }

    protected override void OnCreate()
    {
        _symbol.Active = false;
        if (_showsWhenOpen)
            EventManager.OnObjectiveCompleted.Add(ShowIfOpen);
    }

    private void ShowIfOpen(string objectiveId)
    {
        if (Objectives.Next == null)
            OnVisited();
    }

    protected override void OnStart()
    {
        _isOver = _switchListened == null && GameData.ObjectivesIds.Contains(_objectiveListened);
        if (IsNext || GameData.Knows(Object.Root.Name))
            OnVisited();
        Object.Root.GetBelow<LevelPartFloor>()?.OnVisitedRequest.Add(OnVisited);
        if (_switchListened != null)
            _switchListened.OnSwitchStateChange.Add(OnSwitchStateChange);
        if (_objectiveListened != "")
            EventManager.OnObjectiveCompleted.Add(OnObjectiveCompleted);
    }

    private bool IsNext => _isKnown && Objectives.Next?.id == _objectiveListened;

    private void OnVisited()
    {
        Object.Root.GetBelow<LevelPartFloor>()?.OnVisitedRequest.Remove(OnVisited);
        _symbol.Active = !_isOver;
    }

    private void OnSwitchStateChange()
    {
        Log.Info("POISymbol on switch state change");
        ManuallyHide();
    }

    private void OnObjectiveCompleted(string objectiveId)
    {
        if (objectiveId == _objectiveListened && _switchListened == null)
            ManuallyHide();
        else if (IsNext)
            OnVisited();
    }
}
