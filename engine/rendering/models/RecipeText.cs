namespace Engine;

/// The lines of one model as they stand in their file.
internal sealed record RecipeText(string Name, TextLine Head, List<TextLine> Lines);
