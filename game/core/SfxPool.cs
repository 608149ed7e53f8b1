namespace Drossen;

/// <summary>The sound effects by name, below "Audio/Sfx/".</summary>
public static class SfxPool
{
    private static readonly Dictionary<string, AudioClip?> _clips = [];

    /// <summary>One clip serves any number of sources at a time.</summary>
    public static AudioClip? GetFromPool(string type)
    {
        if (!_clips.TryGetValue(type, out var clip))
        {
            clip = Resources.Clip("Audio/Sfx/" + type)?.Copy();
            if (clip != null)
                clip.Name = type;
            _clips[type] = clip;
        }
        return clip;
    }
}
