namespace Drossen;

/// <summary>A part behind a wall that can be broken; nobody sees into it before that.</summary>
public sealed class SecretLevelPart : Component
{
    internal bool IsHidden { set => Object.GetBelow<LevelShape>()!.IsRoofed = value; }
}
