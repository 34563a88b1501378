namespace Tarnwick.Desktop.Audio;

using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using Tarnwick.Engine.Audio;

/// <summary>Feeds the speakers from the mixer, on the device's own thread, so that a slow frame never makes the sound stutter.</summary>
public sealed unsafe partial class AudioDevice : IDisposable
{
    private const int Channels = 2;
    private const int BitsPerSample = 32;

    /// <summary>PulseAudio keeps about 20 in hand unless it is told, and the sound breaks up while drawing takes every core.</summary>
    private const string PulseMilliseconds = "100";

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
        if (OperatingSystem.IsLinux())
            _ = SetNativeVariable("PULSE_LATENCY_MSEC", PulseMilliseconds, replace: 0);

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

    /// <summary>The runtime's own variables are not seen by native libraries.</summary>
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetNativeVariable(string name, string value, int replace);
}
