/*
 * Makes the raw waveform of a hit, block by block. The constructor picks the starting phase and,
 * for a ringing body, works out its modes; Fill then hands each block to the generator for the
 * layer's tone. Phases, noise memories and mode states live in fields, and the generators work on
 * local copies that they must write back, or the next block would not join on. Frequency and
 * modulation stay fixed within a block.
 */
namespace Engine;

/// <summary>The bare tone of one hit, before anything bends it.</summary>
internal struct Oscillator
{
    private readonly SoundLayer _layer;
    private readonly float _rate;
    private Chance _chance;
    private float _phase, _otherPhase, _uneven, _brown, _pink1, _pink2, _pink3, _last;
    private bool _odd;
    private readonly float[] _modes;     // for each: feedback, damping, last, the one before

    internal Oscillator(SoundLayer layer, float rate, float pitch, ref Chance chance)
    {
        _layer = layer;
        _rate = rate;
        _chance = chance.Fork();
        // A hit starts at phase 0, so its attack is the same each time; a bed starts anywhere in
        // the cycle.
        _phase = layer.IsBed ? 0.5f + 0.5f * _chance.Next() : 0;
        _otherPhase = _phase;
        _modes = layer.Tone == Tone.Ring ? Strike(pitch) : [];
    }

    /// <summary>Every mode of a struck body rings by itself, the higher the shorter.</summary>
    private float[] Strike(float pitch)
    {
        var modes = new float[_layer.Modes.Length * 4];
        // Only the first value of the frequency curve counts: the modes are fixed here, and
        // FillRing takes no frequency.
        float low = _layer.Frequency.First * pitch;
        for (int i = 0; i < _layer.Modes.Length; i++)
        {
            float ratio = _layer.Modes[i], frequency = low * ratio * (1 + 0.006f * _chance.Next());
            // Too close to half the rate to be rendered. This ends the list, so modes should stand
            // in rising order; the places left at zero tell FillRing where to stop.
            if (frequency > _rate * 0.45f)
                break;
            // Loss per frame, chosen so that a mode falls to a thousandth in its time: 0.4 seconds
            // at a rate of 48000 are 19200 frames, hence 0.99964.
            float seconds = _layer.RingTime / _layer.Speed / MathF.Pow(ratio, 0.8f), damping = MathF.Pow(10, -3 / (seconds * _rate));
            float turn = MathF.Tau * frequency / _rate, level = (0.75f + 0.25f * _chance.Next()) / MathF.Pow(ratio, 0.5f) / _layer.Modes.Length * 2;
            // Each mode is a decaying sine made from its own last two values. The sine in its
            // starting value offsets the gain of that recursion, so it peaks near level whatever
            // its frequency.
            modes[i * 4] = 2 * damping * MathF.Cos(turn);
            modes[i * 4 + 1] = damping * damping;
            modes[i * 4 + 3] = -level * MathF.Sin(turn);        // so that it begins at 0 and swings up
        }
        return modes;
    }

    internal void Fill(Span<float> block, float frequency, float modulation)
    {
        // Cycles per frame. The noises and Ring do without it.
        float step = frequency / _rate;
        switch (_layer.Tone)
        {
            case Tone.Sine: FillSine(block, step, modulation); break;
            case Tone.Saw: FillSaw(block, step); break;
            case Tone.Pulse: FillPulse(block, step); break;
            case Tone.Voice: FillVoice(block, step); break;
            case Tone.Ring: FillRing(block); break;
            case Tone.Pink: FillPink(block); break;
            case Tone.Brown: FillBrown(block); break;
            case Tone.Crackle: FillCrackle(block); break;
            default: FillNoise(block); break;
        }
    }

    private void FillNoise(Span<float> block)
    {
        var chance = _chance;
        foreach (ref float x in block)
            x = chance.Next();
        // Written back so that the next block goes on with new numbers.
        _chance = chance;
    }

    private void FillBrown(Span<float> block)
    {
        var chance = _chance;
        float brown = _brown;
        foreach (ref float x in block)
        {
            // A running sum of noise. The factor just below 1 pulls it back to the middle, or it
            // would drift off without limit.
            brown = (brown + 0.02f * chance.Next()) * 0.998f;
            x = brown * 6;
        }
        (_chance, _brown) = (chance, brown);
    }

    private void FillCrackle(Span<float> block)
    {
        var chance = _chance;
        // Turns grains per second into a threshold for a number spread evenly from -1 to 1: a
        // Density of 40 at a rate of 48000 gives -0.9983, a chance of 1 in 1200 for each frame.
        float least = 2 * _layer.Density * _layer.Speed / _rate - 1;
        foreach (ref float x in block)
            x = chance.Next() < least ? 3 * chance.Next() : 0;
        _chance = chance;
    }

    private void FillSine(Span<float> block, float step, float modulation)
    {
        // Modulation is in radians but phases are in cycles, hence the division: 2 becomes 0.318.
        float phase = _phase, otherPhase = _otherPhase, otherStep = step * _layer.Ratio, depth = modulation / MathF.Tau;
        if (modulation > 0)
            foreach (ref float x in block)
            {
                x = Wave(phase + depth * Wave(otherPhase));
                phase += step;
                otherPhase += otherStep;
            }
        else
            foreach (ref float x in block)
            {
                x = Wave(phase);
                phase += step;
            }
        (_phase, _otherPhase) = (Wrap(phase), Wrap(otherPhase));
    }

    /// <summary>
    /// Phases run on freely within a block, as Wave takes any value; wrapping them afterwards keeps
    /// them small enough for a float to be exact.
    /// </summary>
    private static float Wrap(float phase) => phase - MathF.Floor(phase);

    /// <summary>A sine by phase, 0 to 1, true to a thousandth.</summary>
    private static float Wave(float phase)
    {
        phase -= MathF.Round(phase);
        // A parabola through the sine's zeros and peaks, which the next step bends closer: at
        // phase 0.125 it gives 0.75, then 0.7078, where the sine is 0.7071.
        float y = 8 * phase - 16 * phase * MathF.Abs(phase);
        return y * (0.775f + 0.225f * MathF.Abs(y));
    }

    private void FillSaw(Span<float> block, float step)
    {
        float phase = _phase;
        foreach (ref float x in block)
        {
            // At phase 0 Corner gives -1, which puts the wave at 0, halfway down its fall from 1
            // to -1.
            x = 2 * phase - 1 - Corner(phase, step);
            phase = Next(phase, step);
        }
        _phase = phase;
    }

    private void FillPulse(Span<float> block, float step)
    {
        float phase = _phase, duty = _layer.Duty;
        foreach (ref float x in block)
        {
            // The wave rises at 0 and falls at duty, so the second corner is measured from duty
            // and subtracted. With a duty of 0.3, phase 0.1 counts as 0.8 there.
            x = (phase < duty ? 1 : -1) + Corner(phase, step) - Corner(phase < duty ? phase + 1 - duty : phase - duty, step);
            phase = Next(phase, step);
        }
        _phase = phase;
    }

    private static float Next(float phase, float step) => phase + step < 1 ? phase + step : phase + step - 1;

    /// <summary>Rounds the jump of a wave, which would ring false.</summary>
    private static float Corner(float phase, float step)
    {
        // Within one frame after the jump it goes from -1 to 0, and within one frame before it
        // from 0 to 1; elsewhere the wave is left alone.
        if (phase < step)
        {
            phase /= step;
            return phase + phase - phase * phase - 1;
        }
        if (phase > 1 - step)
        {
            phase = (phase - 1) / step;
            return phase * phase + phase + phase + 1;
        }
        return 0;
    }

    /// <summary>A throat: uneven pulses with breath between them; a rasping one lets every second pulse down.</summary>
    private void FillVoice(Span<float> block, float step)
    {
        var chance = _chance;
        float phase = _phase, last = _last, stretch = 1 + 0.15f * _uneven, edge = 0.08f / step, breath = _layer.Breath;
        foreach (ref float x in block)
        {
            // Open for about 0.6 of the cycle, then shut. The pulse is highest at 0.4, where the
            // factor 31 brings it to 0.99.
            float open = phase * stretch, pulse = open < 0.6f ? open * open * (0.6f - open) * 31 : 0;
            if (_odd)
                pulse *= 1 - _layer.Rasp;
            // The slope of the pulse gives the bright edge; dividing by step keeps it as strong at
            // any pitch, so step must not be 0. Half the pulse averages about 0.17, which is taken
            // off to keep the wave centred.
            x = edge * (pulse - last) + 0.5f * pulse - 0.17f + chance.Next() * breath * (0.3f + phase);
            last = pulse;
            phase += step;
            if (phase < 1)
                continue;
            phase -= 1;
            // Drawn once a cycle, so the width changes only between pulses.
            _uneven = chance.Next();
            stretch = 1 + 0.15f * _uneven;
            _odd = !_odd;
        }
        (_chance, _phase, _last) = (chance, phase, last);
    }

    private void FillRing(Span<float> block)
    {
        // The modes are added on top of each other, so the block must be empty first.
        block.Clear();
        for (int i = 0; i < _modes.Length; i += 4)
        {
            float feedback = _modes[i], damping = _modes[i + 1], last = _modes[i + 2], before = _modes[i + 3];
            if (feedback == 0 && damping == 0)
                break;
            foreach (ref float x in block)
            {
                float now = feedback * last - damping * before;
                (last, before) = (now, last);
                x += now;
            }
            (_modes[i + 2], _modes[i + 3]) = (last, before);
        }
    }

    private void FillPink(Span<float> block)
    {
        var chance = _chance;
        float a = _pink1, b = _pink2, c = _pink3;
        foreach (ref float x in block)
        {
            float white = chance.Next();
            // Three smoothers of one white noise, from slow to fast. Together they weigh the lows
            // more, falling off roughly as pink noise does.
            a = 0.99765f * a + white * 0.0990460f;
            b = 0.96300f * b + white * 0.2965164f;
            c = 0.57000f * c + white * 1.0526913f;
            x = (a + b + c + white * 0.1848f) * 0.25f;
        }
        (_chance, _pink1, _pink2, _pink3) = (chance, a, b, c);
    }
}
