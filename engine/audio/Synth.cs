/*
 * Turns a recipe into samples. Render builds a Synth for one use, AddLayers sums the layers into
 * _mix, and Finish then works on that sum in place. A layer becomes hits, spaced by its interval
 * or read from its step pattern; each is rendered into a rented buffer and added at its frame.
 * Layers of a long recipe run in parallel and write to the shared _mix under a lock. In a loop,
 * what passes the end wraps round to the start.
 */
using System.Buffers;

namespace Engine;

/// <summary>Renders a recipe: its layers hit by hit, then drive, filters, room and level over all.</summary>
internal sealed class Synth
{
    private const float LONG = 8, LONGEST_FADE = 2;
    private const float KNEE = 0.6f, HEADROOM = 0.29f;
    /// <summary>How far a take goes from the first one, in pitch, and each of its layers in volume.</summary>
    private const float OTHER_PITCH = 0.06f, OTHER_VOLUME = 0.3f;

    private readonly SoundRecipe _recipe;
    private readonly int _frames;
    private readonly float[][] _mix;
    private readonly SoundBook _book;
    private readonly int _take;
    private readonly float _bend = 1;

    private Synth(SoundRecipe recipe, SoundBook book, int take)
    {
        (_recipe, _book, _take) = (recipe, book, take);
        _frames = Frames(recipe);
        // Odd takes go down and even ones up, by 3 to 6 percent, so neighbours lie on opposite
        // sides of take 0, which keeps 1.
        if (take > 0)
            _bend = 1 + OTHER_PITCH * (take % 2 == 0 ? 1 : -1) * new Chance($"{recipe.Name} {take}").Range(0.5f, 1);
        _mix = recipe.IsStereo ? [new float[_frames], new float[_frames]] : [new float[_frames]];
    }

    /// <summary>
    /// Sounds also calls this before anything is rendered, so it must agree with the length of the
    /// arrays in _mix.
    /// </summary>
    internal static int Frames(SoundRecipe recipe) => (int)MathF.Round(recipe.Length * recipe.Rate);

    /// <summary>One array of samples for each channel.</summary>
    internal static float[][] Render(SoundRecipe recipe, SoundBook book, int take = 0)
    {
        var synth = new Synth(recipe, book, take);
        synth.AddLayers();
        synth.Finish();
        return synth._mix;
    }

    private void AddLayers()
    {
        if (_recipe.Length > LONG)
            Parallel.For(0, _recipe.Layers.Count, AddLayer);
        else
            for (int i = 0; i < _recipe.Layers.Count; i++)
                AddLayer(i);
    }

    private void AddLayer(int index)
    {
        var layer = _recipe.Layers[index];
        // Each layer has its own seed, so its random choices do not depend on the order in which
        // parallel layers run.
        var chance = new Chance($"{_recipe.Name} {index} {_take}");
        if (layer.Steps.Length > 0)
            AddSteps(layer, ref chance);
        else
            for (int i = 0; i < layer.Count; i++)
            {
                // The first hit is never late; jitter moves only the repeats, as a share of the
                // interval.
                float late = i > 0 ? layer.Interval * (i + layer.Jitter * chance.Next()) : 0;
                AddHit(layer, (layer.At + late) / layer.Speed, 1, MathF.Pow(layer.Fade, i), ref chance);
            }
    }

    private void AddSteps(SoundLayer layer, ref Chance chance)
    {
        // A step is a quarter of a beat: at 120 bpm a beat lasts 0.5 s and a step 0.125 s, so 2 s
        // hold 16 steps. A shorter pattern repeats.
        float step = _recipe.Beat / 4;
        int count = (int)MathF.Round(_recipe.Length / step);
        for (int i = 0; i < count; i++)
        {
            char sign = layer.Steps[i % layer.Steps.Length];
            if (sign == '.')
                continue;
            // Digits and then letters count semitones: 7 is 7, a is 10, c is 12 and doubles the
            // pitch. x and o are picked out first, as hits at the layer's own pitch.
            int semitones = sign is 'x' or 'o' ? 0 : char.IsAsciiDigit(sign) ? sign - '0' : sign - 'a' + 10;
            AddHit(layer, i * step + layer.At, MathF.Pow(2, semitones / 12f), sign == 'o' ? 0.5f : 1, ref chance);
        }
    }

    private void AddHit(SoundLayer layer, float start, float pitch, float volume, ref Chance chance)
    {
        pitch *= chance.Range(layer.Pitch.Low, layer.Pitch.High);
        volume *= chance.Range(layer.Amp.Low, layer.Amp.High);
        float pan = chance.Range(layer.Pan.Low, layer.Pan.High);
        if (_take > 0 && !layer.IsBed)
        {
            pitch *= _bend * (1 + 0.02f * chance.Next());
            volume *= 1 + OTHER_VOLUME * chance.Next();
        }
        // The Min keeps the index inside the array should the draw land on its upper end.
        if (layer.Notes is { } notes)
            pitch *= MathF.Pow(2, notes[Math.Min(notes.Length - 1, (int)chance.Range(0, notes.Length))] / 12);
        if (layer.Wide == 0)
            AddHit(layer, start, pitch, volume, pan, ref chance);
        else
        {
            // Two hits at 0.7 carry about the power of one, as 2 * 0.49 = 0.98.
            AddHit(layer, start, pitch, volume * 0.7f, pan - layer.Wide, ref chance);
            AddHit(layer, start, pitch, volume * 0.7f, pan + layer.Wide, ref chance);
        }
    }

    private void AddHit(SoundLayer layer, float start, float pitch, float volume, float pan, ref Chance chance)
    {
        float[]? used = layer.Tone == Tone.Used ? _book.Samples(layer.Used) : null;
        // In a loop, a bed is rendered longer than the loop by this fade, and Close folds the
        // surplus back into its start. A loop of 4 s gets 1 s, one of 40 s gets 2 s.
        int at = First(start), fade = layer.IsBed ? (int)(MathF.Min(LONGEST_FADE, _recipe.Length / 4) * _recipe.Rate) : 0;
        int length = layer.IsBed ? _frames + fade : (int)(layer.HitLength(_recipe.Length) * _recipe.Rate);
        // A part played at double pitch is used up in half the time. Parts have the mixer's rate,
        // hence the conversion to that of the recipe.
        if (used != null && !layer.IsBed)
            length = Math.Min(length, (int)(used.Length / (pitch * layer.Speed) * _recipe.Rate / Mixer.RATE));
        // Without a loop nothing may wrap to the start. A hit that begins past the end gets a
        // length of zero or less and is dropped before the buffer is rented.
        if (!_recipe.Loops)
            length = Math.Min(length, _frames - at);
        if (length <= 0)
            return;
        // The rented array may be longer than asked for, so only the slice is used.
        float[] scratch = ArrayPool<float>.Shared.Rent(length);
        var samples = scratch.AsSpan(0, length);
        Note.Render(samples, layer, _recipe, used, start, pitch, ref chance);
        if (fade > 0)
            samples = Close(samples, fade, layer.IsSteady);
        if (_mix.Length == 1)
            Add(samples, _mix[0], at, volume);
        else
        {
            // Equal power across the stereo field: in the middle both sides get 0.707 * 1.414,
            // about 1; at pan 1 the right gets 1.414 and the left nothing.
            var (right, left) = MathF.SinCos((Math.Clamp(pan, -1, 1) + 1) * MathF.PI / 4);
            Add(samples, _mix[0], at, volume * left * 1.414f);
            Add(samples, _mix[1], at, volume * right * 1.414f);
        }
        ArrayPool<float>.Shared.Return(scratch);
    }

    /// <summary>A hit that was moved before the start comes at once, or late in the loop.</summary>
    private int First(float start)
    {
        int at = (int)(start * _recipe.Rate);
        // With 4000 frames in the loop, -500 becomes 3500. An exact multiple gives 4000, which Add
        // wraps to 0.
        return at >= 0 ? at : _recipe.Loops ? at % _frames + _frames : 0;
    }

    /// <summary>Blends what runs past the end of the loop into its start.</summary>
    private static Span<float> Close(Span<float> samples, int fade, bool inPhase)
    {
        int end = samples.Length - fade;
        for (int i = 0; i < fade; i++)
        {
            float part = i / (float)fade;
            // At i = 0 only the surplus is heard, which follows on from the last sample kept.
            // Signals in phase add up linearly; others need square roots to hold their power,
            // 0.707 each halfway.
            samples[i] = inPhase ? float.Lerp(samples[end + i], samples[i], part) : samples[i] * MathF.Sqrt(part) + samples[end + i] * MathF.Sqrt(1 - part);
        }
        return samples[..end];
    }

    /// <summary>What rings past the end of a loop is heard at its start.</summary>
    private void Add(ReadOnlySpan<float> samples, float[] mix, int at, float volume)
    {
        lock (mix)
            while (samples.Length > 0)
            {
                // A hit longer than the loop goes round as often as it needs.
                at %= _frames;
                int count = Math.Min(samples.Length, _frames - at);
                for (int i = 0; i < count; i++)
                    mix[at + i] += samples[i] * volume;
                samples = samples[count..];
                at += count;
            }
    }

    private void Finish()
    {
        if (_recipe.Drive > 0)
            Drive();
        foreach (float[] channel in _mix)
        {
            Cut(channel, _recipe.HighPass, Filter.Part.High);
            if (_recipe.LowPass > 0)
                Cut(channel, _recipe.LowPass, Filter.Part.Low);
        }
        if (_recipe.Reverb is [var seconds, var wet, ..])
            AddRoom(seconds, wet);
        if (!_recipe.Loops)
            FadeOut();
        // Level comes last because it measures the sound with drive, filters, room and fade
        // already in it.
        Level();
    }

    /// <summary>Close to a hyperbolic tangent, at a tenth of its cost.</summary>
    internal static float Soften(float x)
    {
        // At 3 the formula gives exactly 1 (3 * 36 / 108); beyond that it would grow past 1.
        x = Math.Clamp(x, -3, 3);
        return x * (27 + x * x) / (27 + 9 * x * x);
    }

    private void Drive()
    {
        // The floor avoids dividing by zero in silence. One peak for both channels keeps their
        // balance.
        float peak = 1e-6f;
        foreach (float[] channel in _mix)
            foreach (float x in channel)
                peak = MathF.Max(peak, MathF.Abs(x));
        foreach (float[] channel in _mix)
            foreach (ref float x in channel.AsSpan())
                x = Soften(x / peak * _recipe.Drive);
    }

    /// <summary>In a loop, filters and room first hear its end, so that they reach its start in full swing.</summary>
    private int LeadIn(float seconds) => _recipe.Loops ? Math.Min(_frames, (int)(seconds * _recipe.Rate)) : 0;

    private void Cut(float[] channel, float frequency, Filter.Part part)
    {
        var filter = new Filter();
        // This run on a copy only fills the filter's state, and its output is thrown away. Without
        // a loop the copy is empty.
        filter.Run(channel.AsSpan(_frames - LeadIn(0.2f)).ToArray(), frequency, 1.4f, _recipe.Rate, part);
        filter.Run(channel, frequency, 1.4f, _recipe.Rate, part);
    }

    private void AddRoom(float seconds, float wet)
    {
        var room = new Reverb(_recipe.Reverb!.Length > 2 ? new(seconds, wet, _recipe.Reverb[2]) : new(seconds, wet), _recipe.Rate);
        Span<float> left = _mix[0], right = _mix.Length > 1 ? _mix[1] : [];
        int lead = LeadIn(seconds);
        if (lead > 0)
            room.Run(left[^lead..].ToArray(), right.IsEmpty ? [] : right[^lead..].ToArray());
        room.Run(left, right);
    }

    private void FadeOut()
    {
        // 12 percent of the length, between 0.01 and 0.3 s: a sound of 1 s fades for 0.12 s.
        int fade = (int)(Math.Clamp(0.12f * _recipe.Length, 0.01f, 0.3f) * _recipe.Rate);
        foreach (float[] channel in _mix)
            for (int i = 0; i < fade; i++)
                channel[^(i + 1)] *= i / (float)fade;
    }

    /// <summary>Brings the loudest part to its level, with a soft knee under full scale.</summary>
    private void Level()
    {
        float loudest = Loudness.Loudest(_mix, _recipe.Rate, _recipe.Length > 2 * LONG ? 3 : 0.2f);
        // The square root turns power into amplitude: at -20 dB the target is 0.1, so a loudest of
        // 0.04 gives a gain of 0.1 / 0.2 = 0.5.
        float gain = MathF.Pow(10, _recipe.Loudness / 20) / MathF.Sqrt(MathF.Max(loudest, 1e-9f));
        foreach (float[] channel in _mix)
            foreach (ref float x in channel.AsSpan())
            {
                float y = x * gain, size = MathF.Abs(y);
                // Up to 0.6 nothing changes; above it the curve flattens, reaching its ceiling of
                // 0.89 at a size of 1.47.
                if (size > KNEE)
                    y = MathF.CopySign(KNEE + HEADROOM * Soften((size - KNEE) / HEADROOM), y);
                // Undoes the usual volume in advance: at 0.5 the samples are stored twice as
                // large.
                x = y / _recipe.UsualVolume;
            }
    }
}
