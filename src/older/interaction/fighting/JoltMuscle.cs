namespace Game.WeaponSystem;

using Tarnwick.Toolkit.Puppets;

/// <summary>Makes a blow tell on a puppet, whose pins would shrug off a mere push.</summary>
public sealed class JoltMuscle : HitReactor
{
    [Authored] internal float _unpin;
    [Authored] internal float _force;

    /// <summary>The blow drives along its forward axis. Without one, it drives into the struck surface.</summary>
    [Authored] internal Transform? _striker;

    public override string Name => "JOLT MUSCLE";

    public override void ReactOnHit(HitData hitData) =>
        Muscle.Of(hitData.Collider)?.Hit(_unpin, (_striker?.Forward ?? -hitData.Normal) * _force, hitData.Point);
}
