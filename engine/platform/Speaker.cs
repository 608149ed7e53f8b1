using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The sound card. A thread of its own keeps it fed a little ahead, so that no collection of garbage is ever heard.</summary>
internal static unsafe class Speaker
{
    internal delegate void Renderer(Span<float> stereo);

    private const int PIECE = 480, FRAME = 2 * sizeof(float);
    private const float AHEAD = 0.04f, FURTHEST = 0.16f;

    private static bool _hasSystem;
    private static SDL_AudioStream* _stream;
    private static Thread? _feeder;
    private static volatile bool _isOpen;

    /// <summary>Returns false without a sound card. An event tells when one is connected.</summary>
    internal static bool Open(Renderer render, int rate)
    {
        if (_isOpen)
            return true;
        try
        {
            _hasSystem = _hasSystem || SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        }
        catch (DllNotFoundException)
        {
            return false;
        }
        if (!_hasSystem)
            return false;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = rate };
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null, 0);
        if (_stream == null)                        // the first card to come is no default yet
            using (var cards = SDL_GetAudioPlaybackDevices())
                if (cards?.Count > 0)
                    _stream = SDL_OpenAudioDeviceStream(cards[0], &format, null, 0);
        if (_stream == null)
            return false;
        _isOpen = true;
        SDL_ResumeAudioStreamDevice(_stream);
        _feeder = new(() => Feed(render, rate)) { IsBackground = true, Priority = ThreadPriority.Highest, Name = "Speaker" };
        _feeder.Start();
        return true;
    }

    /// <summary>The sounds wait where they are.</summary>
    internal static void Pause(bool pause)
    {
        if (!_isOpen)
            return;
        if (pause)
            SDL_PauseAudioStreamDevice(_stream);
        else
            SDL_ResumeAudioStreamDevice(_stream);
    }

    internal static void Close()
    {
        if (!_isOpen)
            return;
        _isOpen = false;
        _feeder!.Join();
        SDL_DestroyAudioStream(_stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        _hasSystem = false;
    }

    /// <summary>Where the card once ran dry, it is kept fed further ahead, and the sound comes back softly instead of with a crack.</summary>
    private static void Feed(Renderer render, int rate)
    {
        var piece = new float[PIECE * 2];
        float ahead = AHEAD;
        bool hasPlayed = false;
        while (_isOpen)
        {
            int queued = SDL_GetAudioStreamQueued(_stream) / FRAME;
            bool ranDry = hasPlayed && queued == 0;
            if (ranDry)
                ahead = MathF.Min(FURTHEST, ahead * 1.5f);
            for (; queued < ahead * rate; queued += PIECE)
            {
                render(piece);
                if (ranDry)
                    FadeIn(piece);
                ranDry = false;
                fixed (float* samples = piece)
                    SDL_PutAudioStreamData(_stream, (nint)samples, PIECE * FRAME);
            }
            hasPlayed = true;
            Thread.Sleep(3);
        }
    }

    private static void FadeIn(float[] piece)
    {
        for (int i = 0; i < piece.Length; i++)
            piece[i] *= i / (float)piece.Length;
    }
}
