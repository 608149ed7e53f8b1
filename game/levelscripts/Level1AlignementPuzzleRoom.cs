/*
 * Listens to the puzzle view and turns its marker steps into antenna positions along local Z. An
 * immediate change is placed at once, while any other runs as a routine with sound, and completes
 * the objective at its end if the antennas are aligned.
 */
namespace Drossen;

/// <summary>Its antennas go where the puzzle puts them. When the last one has arrived, and all stand in line, the objective is done.</summary>
public sealed class Level1AlignementPuzzleRoom : Component
{
    private const float ANTENNA_STEP_DISTANCE = 2.5f, ANTENNA_MOVE_DURATION = 5;

    internal string _objectiveId = "";
    internal List<SceneObject> _antennas = [];
    internal AudioSource _audioSource = null!;
    private Routine? _move;

    protected override void OnCreate()
    {
        EventManager.OnAntennasAlignmentPuzzleViewChange.Add(OnAntennasAlignmentPuzzleViewChange);
        // Subscribed first, so that a change reported during Init reaches this room.
        AntennasAlignmentPuzzleView.Instance.Init();
    }

    private void OnAntennasAlignmentPuzzleViewChange(int[] markersSteps, bool immediate, bool aligned)
    {
        // Two moves at once would both write the same positions. Stopping the old one also keeps
        // it from completing the objective after the markers have changed again.
        Stop(_move);
        if (immediate)
            Place(markersSteps, [.. _antennas.Select(antenna => antenna.Transform.LocalPosition.Z)], 1);
        else
            _move = Run(MoveAntennas(markersSteps, aligned));
    }

    private void Place(int[] markersSteps, float[] from, float share)
    {
        // Blends from the start to -steps * 2.5: two steps from 0 give -2.5 at half share and -5
        // at full. Needs at least as many antennas and start values as steps.
        for (int i = 0; i < markersSteps.Length; i++)
            _antennas[i].Transform.LocalPosition = _antennas[i].Transform.LocalPosition with { Z = from[i] + (-markersSteps[i] * ANTENNA_STEP_DISTANCE - from[i]) * share };
    }

    private IEnumerator<Wait> MoveAntennas(int[] markersSteps, bool aligned)
    {
        // Taken once, because Place expects fixed starting points for the whole move.
        float[] from = [.. _antennas.Select(antenna => antenna.Transform.LocalPosition.Z)];
        SfxManager.Instance.Play(_audioSource, "Environment/antennas-alignement-moving", loop: true, volume: 2);
        if (aligned)
            EventManager.OnCustomDurationFloatingNotificationRequest.Dispatch(GameData.Locale.antennasTurn, PlayerMain.Instance.Object, ANTENNA_MOVE_DURATION);
        yield return Wait.For(Change.Over(ANTENNA_MOVE_DURATION, t => Place(markersSteps, from, t)));
        SfxManager.Instance.Stop(_audioSource);
        SfxManager.Instance.PlayOneShot(_audioSource, "Environment/antennas-alignement-stop", 2);
        if (aligned)
            Objectives.Complete(_objectiveId);
    }
}
