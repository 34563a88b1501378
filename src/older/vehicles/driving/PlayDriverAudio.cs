using Tarnwick.Engine.Audio;

/// <summary>The sound of the door, shut behind a driver and opened for them.</summary>
public sealed class PlayDriverAudio : VehicleReactor
{
    [Authored] internal SoundSource _doorSource = null!;
    [Authored] internal SoundClip? _doorOpenClip;
    [Authored] internal SoundClip? _doorCloseClip;

    public override string Name => "PLAY DRIVER AUDIO";

    protected override void ReactOnDriverSatDown(IDriver driver) => _doorSource.PlayOnce(_doorCloseClip);

    protected override void ReactOnDriverOut(IDriver driver) => _doorSource.PlayOnce(_doorOpenClip);
}
