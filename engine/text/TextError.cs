namespace Engine;

/// What is wrong in a text recipe, with its file and line.
internal sealed class TextError(string message) : Exception(message)
{
    /// A bad text is said and skipped; the game goes on.
    internal static void Report(Action read)
    {
        try
        {
            read();
        }
        catch (TextError e)
        {
            Log.Error(e.Message);
        }
    }
}
