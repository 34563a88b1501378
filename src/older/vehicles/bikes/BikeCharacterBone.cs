/// <summary>How one bone of a rider leans. Angles, in degrees, and offsets are for each unit of lean.</summary>
public sealed class BikeCharacterBone
{
    public string Name { get; set; } = "";
    public bool LeanEnabled { get; set; }
    public bool LeanOffsetEnabled { get; set; }
    public bool LeanRotationEnabled { get; set; }
    public float LeanInitialForwardAngle { get; set; }
    public float LeanForwardAngle { get; set; }
    public Vector3 LeanForwardOffset { get; set; }
    public float LeanBackAngle { get; set; }
    public Vector3 LeanBackOffset { get; set; }
    public float LeanSideAngle { get; set; }
    public Vector3 LeanSideOffset { get; set; }

    /// <summary>The bone of that name on the bike, which is moved.</summary>
    public Transform IkTargetBone { get; set; } = null!;

    /// <summary>The bone of that name in the rider, which is turned.</summary>
    public Transform? AnimatorBone { get; set; }

    public Vector3 InitialLocalPosition { get; private set; }
    public Quaternion InitialLocalRotation { get; private set; }

    internal void Init() => (InitialLocalPosition, InitialLocalRotation) = (IkTargetBone.LocalPosition, IkTargetBone.LocalRotation);

    internal void Shift(float forward, float side)
    {
        if (!LeanEnabled || !LeanOffsetEnabled)
            return;

        Vector3 offset = forward >= 0f ? LeanForwardOffset : LeanBackOffset;
        IkTargetBone.LocalPosition = InitialLocalPosition + forward * offset + side * LeanSideOffset;
    }

    internal void Turn(float forward, float side)
    {
        if (!LeanEnabled || !LeanRotationEnabled)
            return;

        float pitch = forward * (forward >= 0f ? LeanForwardAngle : LeanBackAngle) + LeanInitialForwardAngle;
        AnimatorBone?.LocalRotation = InitialLocalRotation * Quaternion.FromAngles(pitch, 0f, -side * LeanSideAngle);
    }
}
