namespace Tarnwick.Toolkit.Posing;

/// <summary>Where one hand, one foot or the hips are wanted, and how firmly.</summary>
public sealed class LimbPin
{
    public Transform? Target { get; set; }

    public float PositionWeight { get; set; }

    public float RotationWeight { get; set; }

    /// <summary>Where the elbow or the knee points.</summary>
    public Transform? BendTarget { get; set; }

    public float BendWeight { get; set; }

    public void Hold(Transform? target, bool turns = false, Transform? bendTarget = null)
    {
        (Target, PositionWeight, RotationWeight) = (target, 1f, turns ? 1f : 0f);
        (BendTarget, BendWeight) = (bendTarget, bendTarget is null ? 0f : 1f);
    }

    public void Release()
    {
        (Target, BendTarget) = (null, null);
        PositionWeight = RotationWeight = BendWeight = 0f;
    }
}
