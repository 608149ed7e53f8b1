/*
 * Renders one hit of a layer into a span of samples. Render sets up a Note and feeds it the span
 * in short blocks; for each block Fill makes the tone, from the oscillator or from another sound's
 * samples, then passes it through Speak, Bend and a volume ramp. Filters, comb, phases and volume
 * carry on from where the last block ended, so blocks must come in order and without gaps. Time in
 * here is layer time: seconds of output multiplied by the layer's Speed.
 */
namespace Engine;

/// <summary>One hit of a layer as samples: its tone, bent by filters, comb and drive, under its volume.</summary>
internal struct Note
{
    /// <summary>
    /// Curves, wander and filter settings are read once a block. Speak's stack buffers have this
    /// size too, so a block must not be longer.
    /// </summary>
    private const int BLOCK = 32;
    private const float LOWEST_COMB = 20;

    private readonly SoundLayer _layer;
    private readonly float[]? _used;
    private readonly float _rate, _pitch, _duration, _loop, _beat, _start;
    private readonly Filter[] _throat;
    private readonly float[] _comb;
    private Chance _chance;
    private Oscillator _oscillator;
    private Filter _band, _low, _high;
    private float _wander, _wanderAim, _wanderPart, _volume, _held;
    private double _usedAt;
    private int _heldFor, _combAt;

    private Note(SoundLayer layer, SoundRecipe recipe, float[]? used, int frames, float start, float pitch, ref Chance chance)
    {
        _layer = layer;
        _used = used;
        _rate = recipe.Rate;
        _pitch = pitch * layer.Speed;
        _duration = frames / _rate * layer.Speed;
        _loop = layer.IsBed ? recipe.Length * layer.Speed : 0;
        (_beat, _start) = (recipe.Beat, start);
        _throat = new Filter[layer.Formants.Length > 0 ? layer.Formants[0].Length : 0];
        // The two spare frames keep the longest delay clear of the frame being written: at a rate
        // of 48000 it is 2400 frames in a ring of 2402.
        _comb = layer.Comb != null ? new float[(int)(_rate / LOWEST_COMB) + 2] : [];
        _oscillator = new(layer, _rate, _pitch, ref chance);
        _chance = chance.Fork();
        _wanderAim = _chance.Next();
    }

    internal static void Render(Span<float> target, SoundLayer layer, SoundRecipe recipe, float[]? used, float start, float pitch, ref Chance chance)
    {
        var note = new Note(layer, recipe, used, target.Length, start, pitch, ref chance);
        // Without this the first block would swell from 0 and blunt the attack.
        note._volume = note.VolumeAt(0);
        for (int at = 0; at < target.Length; at += BLOCK)
            note.Fill(target.Slice(at, Math.Min(BLOCK, target.Length - at)), at / note._rate * layer.Speed);
    }

    private void Fill(Span<float> block, float time)
    {
        // Takes the time before it is wrapped, since the pump counts beats from the start of the
        // hit, not of the loop.
        float next = VolumeAt(time + block.Length / _rate * _layer.Speed);
        if (_loop > 0)
            time %= _loop;
        // Comes before the tone and the formants, because both read _wander.
        Wander(block.Length);
        if (_used != null)
            Copy(block);
        else
            _oscillator.Fill(block, Steady(FrequencyAt(time)), _layer.Modulation?.At(time, _duration) ?? 0);
        if (_throat.Length > 0)
            Speak(block, time);
        Bend(block, time);
        float step = (next - _volume) / block.Length;
        foreach (ref float x in block)
        {
            x *= _volume;
            _volume += step;
        }
        // Drops the rounding error that the steps have gathered.
        _volume = next;
    }

    private readonly float VolumeAt(float time)
    {
        float volume = _layer.Volume.At(_loop > 0 ? time % _loop : time, _duration);
        // Swings between 1 - depth and 1. In a steady loop of 2 seconds a rate of 1.3 would turn
        // 2.6 times, so Steady makes it 3 turns, a rate of 1.5.
        if (_layer.TremoloDepth > 0)
            volume *= 1 - _layer.TremoloDepth * (0.5f + 0.5f * MathF.Sin(MathF.Tau * Steady(_layer.TremoloRate) * time));
        if (_layer.Pump > 0)
        {
            // The dip is deepest on the beat and gone after two thirds of it. A quarter into a
            // beat, left is 0.625, so a Pump of 0.8 leaves 0.69 of the volume.
            float beat = (_start + time / _layer.Speed) / _beat, left = MathF.Max(0, 1 - 1.5f * (beat - MathF.Floor(beat)));
            volume *= 1 - _layer.Pump * left * left;
        }
        return volume;
    }

    private readonly float FrequencyAt(float time) =>
        _layer.Frequency.At(time, _duration) * _pitch * (1 + _layer.WanderDepth * _wander) * (1 + _layer.VibratoDepth * MathF.Sin(MathF.Tau * Steady(_layer.VibratoRate) * time));

    /// <summary>In a loop, the nearest rate that fits a whole number of times: its end meets its start.</summary>
    private readonly float Steady(float rate) => _loop > 0 && rate > 0 && _layer.IsSteady ? MathF.Max(1, MathF.Round(rate * _loop)) / _loop : rate;

    private void Wander(int frames)
    {
        if (_layer.WanderRate == 0)
            return;
        // The share of one wander period that this block covers. When the shares add up to 1, a
        // new aim is drawn.
        float part = frames * _layer.WanderRate * _layer.Speed / _rate;
        _wanderPart += part;
        if (_wanderPart >= 1)
        {
            _wanderPart %= 1;
            _wanderAim = _chance.Next();
        }
        // Closes part of the gap to the aim, nearly all of it within a period; the limit of 1
        // prevents overshooting.
        _wander += (_wanderAim - _wander) * MathF.Min(1, 6 * part);
    }

    private void Copy(Span<float> block)
    {
        // Source frames per output frame, taking the used samples to be at Mixer.RATE: at equal
        // rates a pitch of 2 reads every second one. Past their end the hit is silent.
        float step = _pitch * Mixer.RATE / _rate;
        foreach (ref float x in block)
        {
            int at = (int)_usedAt;
            x = at + 1 < _used!.Length ? _used[at] + (_used[at + 1] - _used[at]) * (float)(_usedAt - at) : 0;
            _usedAt += step;
        }
    }

    private readonly void Speak(Span<float> block, float time)
    {
        const float WIDTH = 0.12f;
        // The formants are added up in sum, so it has to start at zero; stackalloc sees to that
        // only while SkipLocalsInit is not in use.
        Span<float> part = stackalloc float[BLOCK], sum = stackalloc float[BLOCK];
        part = part[..block.Length];
        float place = time / _duration * (_layer.Formants.Length - 1);
        // With three sets, a quarter of the way through gives place 0.5: halfway from the first to
        // the second. A single set blends with itself, and after the end the last one holds.
        int set = Math.Clamp((int)place, 0, Math.Max(0, _layer.Formants.Length - 2));
        float[] from = _layer.Formants[set], to = _layer.Formants[Math.Min(set + 1, _layer.Formants.Length - 1)];
        for (int i = 0; i < _throat.Length; i++)
        {
            float frequency = float.Lerp(from[i], to[i], Math.Clamp(place - set, 0, 1)) * (1 + 0.08f * _wander);
            block.CopyTo(part);
            _throat[i].Run(part, frequency * _pitch, WIDTH, _rate, Filter.Part.Band, 3 * WIDTH * (i == 0 ? 1.5f : 1.1f));
            for (int j = 0; j < part.Length; j++)
                sum[j] += part[j];
        }
        sum[..block.Length].CopyTo(block);
    }

    private void Bend(Span<float> block, float time)
    {
        float width = _layer.Width;
        if (_layer.BandPass != null)
            _band.Run(block, _layer.BandPass.At(time, _duration) * _pitch, width, _rate, Filter.Part.Band, width);
        if (_layer.LowPass != null)
            _low.Run(block, _layer.LowPass.At(time, _duration) * _pitch, width, _rate, Filter.Part.Low);
        if (_layer.HighPass != null)
            _high.Run(block, _layer.HighPass.At(time, _duration) * _pitch, width, _rate, Filter.Part.High);
        // One turn of the comb's frequency is the delay: 240 Hz at a rate of 48000 gives 200
        // frames. The lower limit keeps it within the ring.
        if (_layer.Comb != null)
            Ring(block, _rate / MathF.Max(LOWEST_COMB, _layer.Comb.At(time, _duration) * _pitch));
        if (_layer.Drive > 0)
            foreach (ref float x in block)
                x = Synth.Soften(x * _layer.Drive);
        if (_layer.Crush > 0)
            Crush(block);
    }

    /// <summary>Sends the sound round in a pipe of this many frames.</summary>
    private void Ring(Span<float> block, float frames)
    {
        foreach (ref float x in block)
        {
            float from = _combAt - frames;
            if (from < 0)
                from += _comb.Length;
            // The delay is seldom a whole number of frames, so two neighbours are blended; the
            // last one's neighbour is the first.
            int at = (int)from, after = at + 1 < _comb.Length ? at + 1 : 0;
            x += _layer.CombBack * (_comb[at] + (_comb[after] - _comb[at]) * (from - at));
            // Stores the sum, not the bare input, so each round comes back again, CombBack times
            // as loud.
            _comb[_combAt] = x;
            _combAt = _combAt + 1 < _comb.Length ? _combAt + 1 : 0;
        }
    }

    private void Crush(Span<float> block)
    {
        foreach (ref float x in block)
        {
            // Takes a sample, then repeats it for Crush more frames: a Crush of 4 gives steps of
            // five frames, and below 1 nothing changes.
            if (--_heldFor < 0)
                (_held, _heldFor) = (x, (int)_layer.Crush);
            x = _held;
        }
    }
}
