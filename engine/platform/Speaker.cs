using SDL;
using static SDL.SDL3;

namespace Engine;

/// The sound card. A thread of its own keeps it fed a little ahead, so that no collection of garbage is ever heard.
internal static unsafe class Speaker
{
    internal delegate void Renderer(Span<float> stereo);

    private const int AHEAD = 40, PIECE = 480;       // milliseconds; frames

    private static SDL_AudioStream* _stream;
    private static Thread? _feeder;
    private static volatile bool _isOpen;

    /// False where there is no sound card.
    internal static bool Open(Renderer render, int rate)
    {
        if (_isOpen)
            return true;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = rate };
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return false;
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null, 0);
        if (_stream == null)
        {
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            return false;
        }
        _isOpen = true;
        SDL_ResumeAudioStreamDevice(_stream);
        _feeder = new(() => Feed(render, rate)) { IsBackground = true, Priority = ThreadPriority.Highest, Name = "Speaker" };
        _feeder.Start();
        return true;
    }

    internal static void Close()
    {
        if (!_isOpen)
            return;
        _isOpen = false;
        _feeder!.Join();
        SDL_DestroyAudioStream(_stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private static void Feed(Renderer render, int rate)
    {
        const int FRAME = 2 * sizeof(float);
        var piece = new float[PIECE * 2];
        int wanted = rate * AHEAD / 1000 * FRAME;
        while (_isOpen)
        {
            for (int queued = SDL_GetAudioStreamQueued(_stream); queued < wanted; queued += PIECE * FRAME)
            {
                render(piece);
                fixed (float* samples = piece)
                    SDL_PutAudioStreamData(_stream, (nint)samples, PIECE * FRAME);
            }
            Thread.Sleep(3);
        }
    }
}
