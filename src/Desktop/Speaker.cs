using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tovel.Desktop;

/// <summary>Lets the sound device pull from the engine's mixer. Without a device the game plays on in silence.</summary>
static unsafe class Speaker
{
    static readonly float[] buffer = new float[4096];
    static Task opening = Task.CompletedTask;

    /// <summary>On another thread, since it takes some frames' time. The device stays open until the process ends.</summary>
    public static void Open()
    {
        if (!Audio.HasDevice && opening.IsCompleted) opening = Task.Run(OpenDevice);
    }

    static void OpenDevice()
    {
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = Audio.Rate };
        var stream = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)
            ? SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, 0)
            : null;
        Audio.HasDevice = stream is not null && SDL_ResumeAudioStreamDevice(stream);
        if (!Audio.HasDevice) Log.Info($"There is no sound: {SDL_GetError()}");
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint user, SDL_AudioStream* stream, int bytesWanted, int bytesInAll)
    {
        for (int left = (bytesWanted + 7) / 8 * 2; left > 0; left -= buffer.Length)
        {
            var part = buffer.AsSpan(0, Math.Min(left, buffer.Length));
            Audio.Mix(part);
            fixed (float* samples = part) SDL_PutAudioStreamData(stream, (nint)samples, part.Length * sizeof(float));
        }
    }
}
