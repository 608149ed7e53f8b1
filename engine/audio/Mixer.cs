/*
 * Mixes the playing voices, in blocks, into groups, adds the echo of the place and limits the sum.
 * Start, Stop and Enter change what Render reads, so they share one lock with it. Render lets Add
 * write each voice into the buffer of its group, empties the groups into the block, and hands the
 * sum to the limiter after the lock is released. Without a device Skip moves the same voices on
 * and renders nothing. Changes of gain are spread over a block, which is also how a stopped voice
 * fades out.
 */
namespace Engine;

/// <summary>Adds up all that sounds. It knows no device: a speaker asks it for samples, or the game's clock moves it on in silence.</summary>
internal sealed class Mixer
{
    /// <summary>
    /// 480 frames are 10 ms, the time over which a gain reaches its new value.
    /// </summary>
    internal const int RATE = 48000, BLOCK = 480;
    private const int MOST_VOICES = 64, SPARE = 32;     // what is cut off fades out in a spare one
    private const float LONGEST_HUM = 10;       // seconds; several radios play the same song in step

    private readonly Lock _gate = new();
    private readonly Voice[] _voices = new Voice[MOST_VOICES + SPARE];
    private readonly List<AudioGroup> _groups = [];
    /// <summary>
    /// These two take what has no group of its own. They are not in _groups, so Reset keeps them
    /// and Render adds them by itself.
    /// </summary>
    private readonly AudioGroup _output = new(""), _place = new("");
    /// <summary>The sound of this block that echoes from the walls of the present place.</summary>
    private readonly float[] _walls = new float[BLOCK * 2];
    /// <summary>The echo of the present place, and the last one while it fades.</summary>
    private Reverb? _echo, _lastEcho;
    private readonly Dictionary<Echo, Reverb> _echoes = [];
    private Limiter _limiter = new();
    private long _lastNumber;

    internal float Volume { get; set; } = 1;

    internal Mixer()
    {
        for (int i = 0; i < _voices.Length; i++)
            _voices[i] = new();
    }

    internal AudioGroup Group(string name)
    {
        lock (_gate)
        {
            foreach (var group in _groups)
                if (group.Name == name)
                    return group;
            _groups.Add(new(name));
            return _groups[^1];
        }
    }

    /// <summary>None for a silent place.</summary>
    internal Reverb? Prepare(Echo place)
    {
        // Works outside the lock, so that building a reverb does not hold up Render, which never
        // looks into _echoes.
        Reverb? echo = null;
        if (place.Seconds > 0 && !_echoes.TryGetValue(place, out echo))
            _echoes[place] = echo = new(place, RATE);
        return echo;
    }

    /// <summary>From now on what is not dry sounds in a place like this.</summary>
    internal void Enter(Echo place)
    {
        var echo = Prepare(place);
        lock (_gate)
        {
            // A reverb that is used again may still hold its old sound, so it is silenced. Only on
            // the way back to the place just left does it keep ringing, as its tail is still being
            // heard.
            if (echo != _lastEcho)
                echo?.Silence();
            (_lastEcho, _echo) = (_echo, echo);
        }
    }

    internal void Start(AudioSource source, Sound sound, float factor, float tune, bool isMain)
    {
        lock (_gate)
        {
            // A source has one main sound at a time; its one-shots go on.
            if (isMain)
                End(source, onlyMain: true);
            // Has to be asked before the new voice starts, or it would find itself as its own
            // twin.
            bool hasTwin = isMain && source.Loop && source.InStepWith == null && sound.Length < LONGEST_HUM && IsLooping(sound);
            var voice = FreeVoice();
            voice.Start(source, sound, factor, tune, isMain, ++_lastNumber);
            if (hasTwin)
                voice.JoinIn();
        }
    }

    private bool IsLooping(Sound sound)
    {
        foreach (var voice in _voices)
            if (!voice.IsFree && !voice.IsLeaving && voice.Loops && voice.Sound.First == sound.First)
                return true;
        return false;
    }

    internal void Stop(AudioSource source)
    {
        lock (_gate)
            End(source, onlyMain: false);
    }

    private void End(AudioSource source, bool onlyMain)
    {
        // Voices are told to leave, not freed, so that Add can bring them down to 0 without a
        // click.
        foreach (var voice in _voices)
            if (voice.Source == source && (voice.IsMain || !onlyMain))
                voice.Leave();
    }

    /// <summary>Returns a free voice, or takes the one that will be missed least.</summary>
    private Voice FreeVoice()
    {
        Voice? free = null, least = null, oldest = null;
        int count = 0;
        foreach (var voice in _voices)
            if (voice.IsFree)
                free = voice;
            else if (voice.IsLeaving)
                oldest = oldest == null || voice.Number < oldest.Number ? voice : oldest;
            else
            {
                count++;
                if (least == null || voice.Weight < least.Weight)
                    least = voice;
            }
        // With 64 sounding, the one of least weight starts to fade and makes way for the new one,
        // so there are never more than 64 beside those that leave.
        if (count >= MOST_VOICES)
            least!.Leave();
        if (free != null)
            return free;
        // All 96 are taken, so at least 32 are leaving. The one that started first is cut off at
        // once.
        oldest ??= least!;
        oldest.Free();
        return oldest;
    }

    internal void CollectSources(List<AudioSource> sources)
    {
        // A source with several voices is listed once; held and leaving voices don't count.
        lock (_gate)
            foreach (var voice in _voices)
                if (!voice.IsFree && !voice.IsLeaving && !voice.IsHeld && !sources.Contains(voice.Source!))
                    sources.Add(voice.Source!);
    }

    /// <summary>The same timing without a device.</summary>
    internal void Skip(float seconds)
    {
        // What is leaving needs no fade where nobody hears it, and is freed at once. Held voices
        // stay where they are.
        lock (_gate)
            foreach (var voice in _voices)
                if (!voice.IsFree && (voice.IsLeaving || !voice.IsHeld && !voice.Advance(seconds * voice.Speed)))
                    voice.Free();
    }

    /// <summary>Renders the sounds that started while there was no sound card.</summary>
    internal void Request()
    {
        lock (_gate)
            foreach (var voice in _voices)
                if (!voice.IsFree)
                    voice.Sound.Request();
    }

    internal void Reset()
    {
        lock (_gate)
        {
            foreach (var voice in _voices)
                if (!voice.IsFree)
                    voice.Free();
            // Render only visits the groups in this list, so a group obtained before must be asked
            // for again through Group, or it is not heard.
            _groups.Clear();
            _echo = _lastEcho = null;
            _echoes.Clear();
            _limiter = new();
            Volume = 1;
        }
    }

    /// <summary>Interleaved stereo.</summary>
    internal void Render(Span<float> samples)
    {
        while (samples.Length > 0)
        {
            // The last block may be shorter. The lock is taken anew for each block, so others get
            // their turn between two of them.
            var block = samples[..Math.Min(samples.Length, BLOCK * 2)];
            samples = samples[block.Length..];
            block.Clear();
            lock (_gate)
            {
                foreach (var voice in _voices)
                    if (!voice.IsFree && !voice.IsHeld)
                        Add(voice, block.Length / 2);
                foreach (var group in _groups)
                    group.AddTo(block);
                // Must come before _place.AddTo, which empties the frames and resets HasSound; the
                // echo needs both.
                for (int i = 0; i < block.Length; i++)
                    _walls[i] += _place.Frames[i];
                _echo?.Answer(_walls, !_place.HasSound, block);
                // The last place gets no new sound, only its tail rings out.
                _lastEcho?.Answer([], true, block);
                Array.Clear(_walls);
                _place.AddTo(block);
                _output.AddTo(block);
            }
            _limiter.Run(block, Volume);
        }
    }

    private void Add(Voice voice, int frames)
    {
        var source = voice.Source!;
        var sound = voice.Sound;
        if (!sound.IsReady)
        {
            if (voice.IsLeaving)
                voice.Free();
            return;                     // starts as soon as it is rendered
        }
        // Frames of the sound for each frame of output: at pitch 1 a sound of 24000 Hz moves on by
        // 0.5.
        double step = voice.Speed / RATE;
        float volume = voice.IsLeaving ? 0 : source.Volume * voice.Factor * sound.Gain;
        float left = volume * source.LeftGain, right = volume * source.RightGain;
        // A negative gain marks a voice that has not been mixed yet. It begins at its full gain
        // instead of sliding up to it, and falls in step only now, as the leader has moved on if
        // the sound had to be rendered first.
        if (voice.Left < 0)
        {
            (voice.Left, voice.Right) = (left, right);
            if (voice.IsMain && source.InStepWith is { } leader)
                KeepStep(voice, leader);
        }
        // Too far away or turned down: nothing is added, but time goes on, so that the sound is at
        // the right position when it is heard again.
        if (left + right + voice.Left + voice.Right == 0)
        {
            if (voice.IsLeaving || !voice.Advance(step * frames))
                voice.Free();
            return;
        }
        // A group of its own keeps a sound out of the echo, as only _place feeds the walls.
        var group = source.Group ?? (sound.IsDry ? _output : _place);
        group.HasSound = true;
        // AddRun moves two gains. The far sound is equal on both sides, so the right one is a copy
        // that is thrown away.
        float far = group == _place ? volume * source.FarGain : 0, farRight = voice.Far;
        float leftStep = (left - voice.Left) / frames, rightStep = (right - voice.Right) / frames, farStep = (far - voice.Far) / frames;
        bool goesOn = true, isFar = far + voice.Far > 0;
        // A loop may end within the block, so it is filled in runs. With 100 frames left and a
        // step of 0.5, the first run is 200 frames and the next starts with the 280 that remain.
        for (int at = 0; at < frames && goesOn;)
        {
            int run = frames - at;
            // At pitch 0 the position stands still and the end never comes; dividing by the step
            // would fail.
            if (step > 0)
                run = (int)Math.Min(run, Math.Ceiling((sound.Frames - voice.Position) / step));
            AddRun(voice, group.Frames.AsSpan(at * 2, run * 2), step, ref voice.Left, ref voice.Right, leftStep, rightStep);
            if (isFar)
                AddRun(voice, _walls.AsSpan(at * 2, run * 2), step, ref voice.Far, ref farRight, farStep, farStep);
            at += run;
            goesOn = voice.Advance(run * step);
        }
        // A leaving voice has reached gain 0 by now. The others get the exact gains, so that
        // rounding in the small steps does not add up.
        if (!goesOn || voice.IsLeaving)
            voice.Free();
        else
            (voice.Left, voice.Right, voice.Far) = (left, right, far);
    }

    private void KeepStep(Voice voice, AudioSource leader)
    {
        // Converted by the rates: a leader at frame 24000 of a 48000 Hz sound puts a 24000 Hz
        // sound at 12000. The remainder fits it into a shorter sound. If the leader plays nothing,
        // the voice starts where it is.
        foreach (var other in _voices)
            if (other.Source == leader && other.IsMain && !other.IsLeaving)
                voice.Position = other.Position * voice.Sound.Rate / other.Sound.Rate % voice.Sound.Frames;
    }

    /// <summary>Up to the end of the sound at most; between two samples it draws a line.</summary>
    private static void AddRun(Voice voice, Span<float> target, double step, ref float leftGain, ref float rightGain, float leftStep, float rightStep)
    {
        const float PART = 1f / (1L << 32);
        var samples = voice.Sound.Samples.AsSpan();
        // Fixed point: the upper 32 bits are the frame, the lower 32 the part of the way to the
        // next one. Position 2.25 gives frame 2 and 0.25.
        long position = (long)(voice.Position * (1L << 32)), move = (long)(step * (1L << 32));
        float left = leftGain, right = rightGain;
        if (voice.Sound.Channels == 1)
            for (int i = 0; i + 1 < target.Length; i += 2)
            {
                // In the last frame this reads one sample further, so Samples must hold one more
                // frame than Frames says.
                int at = (int)(position >> 32);
                float a = samples[at], x = a + (samples[at + 1] - a) * ((uint)position * PART);
                target[i] += x * left;
                target[i + 1] += x * right;
                left += leftStep;
                right += rightStep;
                position += move;
            }
        else
            for (int i = 0; i + 1 < target.Length; i += 2)
            {
                // Left and right alternate, so the next frame is two samples on.
                int at = (int)(position >> 32) * 2;
                float part = (uint)position * PART, a = samples[at], b = samples[at + 1];
                target[i] += (a + (samples[at + 2] - a) * part) * left;
                target[i + 1] += (b + (samples[at + 3] - b) * part) * right;
                left += leftStep;
                right += rightStep;
                position += move;
            }
        (leftGain, rightGain) = (left, right);
    }
}
