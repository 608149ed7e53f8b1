namespace Engine;

/// The bare tone of one hit, before anything bends it.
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
        _chance = chance;
        chance.Next();
        _phase = layer.IsBed ? 0.5f + 0.5f * _chance.Next() : 0;
        _otherPhase = _phase;
        _modes = layer.Tone == Tone.Ring ? Strike(pitch) : [];
    }

    /// Every mode of a struck body rings by itself, the higher the shorter.
    private float[] Strike(float pitch)
    {
        var modes = new float[_layer.Modes.Length * 4];
        float low = _layer.Frequency.First * pitch;
        for (int i = 0; i < _layer.Modes.Length; i++)
        {
            float ratio = _layer.Modes[i], frequency = low * ratio * (1 + 0.006f * _chance.Next());
            if (frequency > _rate * 0.45f)
                break;
            float seconds = _layer.RingTime / _layer.Speed / MathF.Pow(ratio, 0.8f), damping = MathF.Pow(10, -3 / (seconds * _rate));
            float turn = MathF.Tau * frequency / _rate, level = (0.75f + 0.25f * _chance.Next()) / MathF.Pow(ratio, 0.5f) / _layer.Modes.Length * 2;
            modes[i * 4] = 2 * damping * MathF.Cos(turn);
            modes[i * 4 + 1] = damping * damping;
            modes[i * 4 + 3] = -level * MathF.Sin(turn);        // so that it begins at 0 and swings up
        }
        return modes;
    }

    internal void Fill(Span<float> block, float frequency, float modulation)
    {
        float step = frequency / _rate;
        switch (_layer.Tone)
        {
            case Tone.Sine: FillSine(block, step, modulation); break;
            case Tone.Saw: FillSaw(block, step); break;
            case Tone.Pulse: FillPulse(block, step); break;
            case Tone.Voice: FillVoice(block, step); break;
            case Tone.Ring: FillRing(block); break;
            case Tone.Pink: FillPink(block); break;
            case Tone.Brown:
                foreach (ref float x in block)
                    x = (_brown = (_brown + 0.02f * _chance.Next()) * 0.998f) * 6;
                break;
            case Tone.Crackle:
                float least = 2 * _layer.Density * _layer.Speed / _rate - 1;
                foreach (ref float x in block)
                    x = _chance.Next() < least ? 3 * _chance.Next() : 0;
                break;
            default:
                foreach (ref float x in block)
                    x = _chance.Next();
                break;
        }
    }

    private void FillSine(Span<float> block, float step, float modulation)
    {
        float otherStep = step * _layer.Ratio;
        foreach (ref float x in block)
        {
            if (modulation > 0)
            {
                _otherPhase = Wrap(_otherPhase + otherStep);
                x = Wave(_phase + modulation / MathF.Tau * Wave(_otherPhase));
            }
            else
                x = Wave(_phase);
            _phase = Wrap(_phase + step);
        }
    }

    private static float Wrap(float phase) => phase - MathF.Floor(phase);

    /// A sine by phase, 0 to 1, true to a thousandth.
    private static float Wave(float phase)
    {
        phase -= MathF.Round(phase);
        float y = 8 * phase - 16 * phase * MathF.Abs(phase);
        return y * (0.775f + 0.225f * MathF.Abs(y));
    }

    private void FillSaw(Span<float> block, float step)
    {
        foreach (ref float x in block)
        {
            x = 2 * _phase - 1 - Corner(_phase, step);
            _phase = Wrap(_phase + step);
        }
    }

    private void FillPulse(Span<float> block, float step)
    {
        foreach (ref float x in block)
        {
            x = (_phase < _layer.Duty ? 1 : -1) + Corner(_phase, step) - Corner(Wrap(_phase + 1 - _layer.Duty), step);
            _phase = Wrap(_phase + step);
        }
    }

    /// Rounds the jump of a wave, which would ring false.
    private static float Corner(float phase, float step)
    {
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

    /// A throat: uneven pulses with breath between them; a rasping one lets every second pulse down.
    private void FillVoice(Span<float> block, float step)
    {
        foreach (ref float x in block)
        {
            float open = _phase * (1 + 0.15f * _uneven), pulse = open < 0.6f ? open * open * (0.6f - open) * 31 : 0;
            if (_odd)
                pulse *= 1 - _layer.Rasp;
            x = 0.08f * (pulse - _last) / step + 0.5f * pulse - 0.17f + _chance.Next() * _layer.Breath * (0.3f + _phase);
            _last = pulse;
            _phase += step;
            if (_phase < 1)
                continue;
            _phase -= 1;
            _uneven = _chance.Next();
            _odd = !_odd;
        }
    }

    private void FillRing(Span<float> block)
    {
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
        foreach (ref float x in block)
        {
            float white = _chance.Next();
            _pink1 = 0.99765f * _pink1 + white * 0.0990460f;
            _pink2 = 0.96300f * _pink2 + white * 0.2965164f;
            _pink3 = 0.57000f * _pink3 + white * 1.0526913f;
            x = (_pink1 + _pink2 + _pink3 + white * 0.1848f) * 0.25f;
        }
    }
}
