/*
 * Draws one corner of the authored velocity box and passes it to the shake source. The explosion's
 * data is not read, so distance and radius do not alter the jolt.
 */
namespace Game.ExplosionSystem;

using Tarnwick.Toolkit.Cameras;

/// <summary>Jolts the view towards a random corner of a box.</summary>
public sealed class ShakeCameraAfterExplode : ExplodeReactor
{
    [Authored] internal ShakeSource _impulseSource = null!;
    [Authored] internal Vector3 _randomVelocityMin = new(-0.05f);
    [Authored] internal Vector3 _randomVelocityMax = new(0.05f);

    public override string Name => "SHAKE CAMERA";

    public override void ReactOnExplode(ExplosionData explosionData) =>
        _impulseSource.Shake(Chance.CornerOf(_randomVelocityMin, _randomVelocityMax));
}
