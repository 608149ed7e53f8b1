namespace Engine;

/// <summary>The lines of one model as they stand in their file.</summary>
internal sealed record RecipeText(string Name, TextLine Head, List<TextLine> Lines);
