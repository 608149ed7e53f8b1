namespace Engine;

/// What content offers by path, without extension. What is missing gives null, and one log line.
public static class Resources
{
    public static AudioClip? Clip(string path) => Audio.Clip(path);
}
