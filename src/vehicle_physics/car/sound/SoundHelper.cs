namespace Kestrow;

using Tarnwick.Engine.Audio;

/// <summary>Small things that the kit's sounds share.</summary>
public static class SoundHelper
{
    public static bool SoundSupportSplitScreen => false;

    public static void TryAddAudioListiner(SceneObject owner) => owner.GetOrAdd<SoundListener>();

    /// <summary>Starts or stops a loop, and leaves alone one that already does as asked.</summary>
    internal static void KeepPlaying(this SoundSource source, bool plays)
    {
        if (plays && !source.IsPlaying)
            source.Play();
        else if (!plays && source.IsPlaying)
            source.Stop();
    }

    /// <summary>A silent loop beside this one, that carries as far.</summary>
    internal static SoundSource AddTwin(this SoundSource source, SoundClip? clip = null) => source.SceneObject.Add(new SoundSource
    {
        Clip = clip,
        Loops = true,
        Volume = 0f,
        Spatial = source.Spatial,
        NearDistance = source.NearDistance,
        FarDistance = source.FarDistance,
    });

    internal static SoundSource? IfActive(this SoundSource? source) =>
        source.IsAlive() && source.SceneObject.IsActiveInScene ? source : null;
}
