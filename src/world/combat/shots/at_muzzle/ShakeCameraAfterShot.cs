using Tarnwick.Toolkit.Cameras;

/// <summary>Jolts the view of anyone near the gun.</summary>
public sealed class ShakeCameraAfterShot : ShotReactor
{
    [Authored] internal ShakeSource _impulseSource = null!;

    public override string Name => "SHAKE CAMERA";

    public override void ReactOnShot(ShotData shotData) => _impulseSource.Shake(-shotData.Direction);
}
