namespace Pelloran.Ironrut;

/// <summary>Takes the hits on the hull, and can end a tank that has rolled over.</summary>
public sealed class Damage_Control_01_MainBody_Unit : BlastReceiverUnit
{
    private const float FatalRoll = 90f;

    public Transform BodyTransform => Transform;

    public bool ExplodeOnRolledOverEnabled { get; set; }

    public override bool Get_Damage(float damage, int bulletType) => PassOn(damage, Damage_Control_Center_Unit.Hull, 0);

    public void MainBody_Destroyed_Linkage() => DestroyComponent();

    protected override void EachFrame()
    {
        if (ExplodeOnRolledOverEnabled && MathF.Abs(Maths.DeltaAngle(0f, BodyTransform.Angles.Z)) > FatalRoll)
            PassOn(float.PositiveInfinity, Damage_Control_Center_Unit.Hull, 0);
    }
}
