namespace Tarnwick.Toolkit.Ragdolls;

/// <summary>Runs a rig from the object that holds its physical bones, since much must go on while the rig itself is disabled.</summary>
[RunOrder(-100)]
internal sealed class RagdollDriver : Component
{
    public RagdollRig Rig { get; set; } = null!;

    protected override void EachPhysicsStep() => Rig.Step(Clock.DeltaTime);

    protected override void AfterUpdates() => Rig.PoseSkin(Clock.DeltaTime);
}
