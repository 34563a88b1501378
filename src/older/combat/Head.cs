using Tarnwick.Engine.Audio;

/// <summary>The body part with the mouth.</summary>
public sealed class Head : HumanBodyPart
{
    [Authored] internal SoundSource? _mouthAudioSource;
}
