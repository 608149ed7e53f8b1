/*
 * Names the shared palette once, as ready-made colours the views read directly, so a change to one
 * value here recolours whatever draws with it.
 */
namespace Drossen.Content;

/// <summary>The few colours of the company's terminals.</summary>
internal static class Hue
{
    internal static readonly Color
        Ground = Color.Parse("#06100DF0"), Raised = Color.Parse("#122A22"), Focus = Color.Parse("#1D5442"), Line = Color.Parse("#2F6150"), Soft = Color.Parse("#7DB8A0"),
        Signal = Color.Parse("#8FF0C4"), Amber = Color.Parse("#FFB84D"), Alarm = Color.Parse("#FF5B48"),
        Paper = Color.Parse("#F2F4E6"), Night = Color.Parse("#030806"),
        Faint = Color.Bytes(255, 255, 255, 75);
}
