namespace Tarnwick.Toolkit.Ragdolls;

public enum ChainKind
{
    Core,
    LeftArm,
    RightArm,
    LeftLeg,
    RightLeg,
    Other,
}

/// <summary>The trunk or one limb of a ragdoll, from the inside out.</summary>
public sealed class RagdollChain
{
    public ChainKind Kind { get; set; }

    public List<RagdollBone> Bones { get; set; } = [];

    /// <summary>The speed of the chain as a whole.</summary>
    public Vector3 Velocity
    {
        get
        {
            Vector3 sum = Vector3.Zero;
            foreach (RagdollBone bone in Bones)
                sum += bone.Body.Velocity;

            return sum / Math.Max(Bones.Count, 1);
        }
    }
}
