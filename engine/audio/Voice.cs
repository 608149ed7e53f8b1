namespace Engine;

/// <summary>One sound that a source plays. The mixer owns it; the source's live values rule it.</summary>
internal sealed class Voice
{
    internal AudioSource? Source;
    internal Sound Sound = null!;
    internal float Factor, Tune;
    internal bool IsMain;
    /// <summary>In frames of the sound.</summary>
    internal double Position;
    /// <summary>The gains at the end of the last block; below 0 for a new voice.</summary>
    internal float Left, Right, Far;
    internal long Number;

    /// <summary>It belongs to no source any more, and fades out within a block.</summary>
    internal bool IsLeaving;

    internal bool IsFree => Source == null;
    internal bool Loops => IsMain && Source!.Loop;
    /// <summary>Frames of the sound in a second.</summary>
    internal double Speed => (double)Source!.Pitch * Tune * Sound.Rate;
    internal bool IsHeld => !IsLeaving && Source!.IsPaused;

    /// <summary>How much would be missed without it. A loop never comes back by itself, so it stays even when it is muted.</summary>
    internal float Weight => Loops ? 100 : (1 - (float)(Position / Sound.Frames)) * Source!.Volume * Factor;

    internal void Start(AudioSource source, Sound sound, float factor, float tune, bool isMain, long number)
    {
        (Source, Sound, Factor, Tune, IsMain, Number) = (source, sound, factor, tune, isMain, number);
        (Position, Left, Right, Far, IsLeaving) = (0, -1, -1, 0, false);
        source.VoiceCount++;
    }

    /// <summary>Starts softly and at another position than other voices with the same loop: together they would sound like a single, much louder one.</summary>
    internal void JoinIn()
    {
        Position = Sound.Frames * (0.618034 * Number % 1);
        (Left, Right) = (0, 0);
    }

    /// <summary>The source counts it no more.</summary>
    internal void Leave()
    {
        if (IsLeaving)
            return;
        IsLeaving = true;
        Source!.VoiceCount--;
    }

    internal void Free()
    {
        Leave();
        Source = null;
    }

    /// <summary>Moves on; false when the sound is over.</summary>
    internal bool Advance(double frames)
    {
        Position += frames;
        if (Position < Sound.Frames)
            return true;
        if (!Loops)
            return false;
        Position %= Sound.Frames;
        return true;
    }
}
