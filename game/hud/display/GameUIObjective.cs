/*
 * Shows one objective as a marked line of text and restyles it once an event brings its id. Init
 * must come before such an event, since the handler reads _data.
 */
namespace Drossen;

public sealed class GameUIObjective : Component
{
    private static readonly Color OBJECTIVE_COMPLETED_LABEL_COLOR = Color.Bytes(255, 255, 255, 45);

    internal Label _label = null!;
    private ObjectiveVO _data = null!;

    public Label Label => _label;

    protected override void OnCreate() => EventManager.OnObjectiveCompleted.Add(OnObjectiveCompleted);

    public void Init(ObjectiveVO data)
    {
        _data = data;
        _label.Text = "£ " + data.text;
    }

    /// <summary>
    /// The height that the text asks for; the list stacks its rows by it.
    /// </summary>
    public float GetHeight() => _label.PreferredSize.Y;

    private void OnObjectiveCompleted(string objectiveId)
    {
        if (objectiveId == _data.id)
            MarkAsCompleted();
    }

    /// <summary>Another mark in front of a dimmed text.</summary>
    public void MarkAsCompleted()
    {
        _label.Text = _label.Text.Replace('£', '¥');
        _label.Color = OBJECTIVE_COMPLETED_LABEL_COLOR;
    }
}
