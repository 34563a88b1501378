/// <summary>How an explosion takes limbs off. Its numbers differ from those of <see cref="DetachType"/>: never cast between them.</summary>
public enum LimbDetachType { Cut, Tear }

/// <summary>Which limbs an explosion takes off, and how hard it throws them.</summary>
public sealed class DetachParameters : Asset
{
    [Authored] internal LimbDetachType _limbDetachType;
    [Authored] internal float _limbDetachRadius = 0.01f;
    [Authored] internal float _detachForce = 10f;

    public LimbDetachType LimbDetachType => _limbDetachType;

    public float LimbDetachRadius => _limbDetachRadius;

    public float DetachForce => _detachForce;
}
