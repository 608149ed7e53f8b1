namespace Engine;

/// <summary>An error in one of the texts in `content/`, with file and line.</summary>
internal sealed class TextError(string message) : Exception(message)
{
    /// <summary>Logs an error of this kind instead of throwing it, so that the game goes on without the faulty line.</summary>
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
