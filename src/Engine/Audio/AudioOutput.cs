using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Qel.Engine;

/// <summary>
/// Sends the mix to the sound device. When the device goes, it plays on into the void and moves to the next one that
/// comes. SDL_AUDIO_DRIVER=disk writes the mix to a file.
/// </summary>
public static unsafe class AudioOutput
{
    private static SDL_AudioStream* _stream;

    public static bool IsOpen => _stream != null;

    /// <summary>Starts to play. Without a sound device everything goes on in silence.</summary>
    public static void Open()
    {
        if (IsOpen || TryOpen())
            return;

        Log.Info($"No sound device: {SDL_GetError()}");
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy");
        if (!TryOpen())
            Log.Warn($"No sound at all: {SDL_GetError()}");
    }

    public static void Close()
    {
        if (!IsOpen)
            return;

        SDL_DestroyAudioStream(_stream);
        _stream = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// <summary>Where nothing is open, as in tests, the frames take the mix, so that sounds still end.</summary>
    internal static void Step(double seconds)
    {
        if (!IsOpen)
            Mixer.Skip(seconds);
    }

    private static bool TryOpen()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return false;

        var spec = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = Mixer.Rate };
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &spec, &Feed, 0);
        return IsOpen && SDL_ResumeAudioStreamDevice(_stream);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint user, SDL_AudioStream* stream, int needed, int total)
    {
        const int size = 1024;
        var buffer = stackalloc float[size];
        for (var left = needed / sizeof(float); left > 0; left -= size)
        {
            var count = Math.Min(left, size);
            Mixer.Mix(new Span<float>(buffer, count));
            SDL_PutAudioStreamData(stream, (nint)buffer, count * sizeof(float));
        }
    }
}
