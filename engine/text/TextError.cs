namespace Engine;

/// An error in one of the texts in `content/`, with file and line.
internal sealed class TextError(string message) : Exception(message)
{
    /// Logs an error of this kind instead of throwing it, so that the game goes on without the faulty line.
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
