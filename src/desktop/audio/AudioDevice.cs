namespace Tarnwick.Desktop.Audio;

using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using Tarnwick.Engine.Audio;

/// <summary>Feeds the speakers from the mixer, on the device's own thread, so that a slow frame never makes the sound stutter.</summary>
public sealed unsafe class AudioDevice : IDisposable
{
    private const int Channels = 2;
    private const int BitsPerSample = 32;

    private readonly AudioStream _stream;

    private AudioDevice()
    {
        _stream = Raylib.LoadAudioStream(Mixer.SampleRate, BitsPerSample, Channels);
        Mixer.IsOpen = true;
        Raylib.SetAudioStreamCallback(_stream, &Fill);
        Raylib.PlayAudioStream(_stream);
    }

    /// <summary>Gives null on a machine without sound, where the game plays on in silence.</summary>
    public static AudioDevice? TryOpen()
    {
        Raylib.InitAudioDevice();
        if (Raylib.IsAudioDeviceReady())
            return new AudioDevice();

        Log.Info("No audio device was found; the game will be silent.");
        return null;
    }

    public void Dispose()
    {
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
        Mixer.IsOpen = false;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames)
    {
        var samples = new Span<float>(buffer, (int)frames * Channels);

        // No frames run while the window is minimised, so nothing could stop an engine that was running.
        if (Host.IsPaused)
            samples.Clear();
        else
            Mixer.Render(samples);
    }
}
