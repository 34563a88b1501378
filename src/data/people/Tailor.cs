namespace Tarnwick.Data.People;

using Tarnwick.Data.Modelling;
using Tarnwick.Data.Posing;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>
/// Makes bodies and garments on the people's skeleton. It cuts coverings to a physique, between <see cref="Landmarks"/>, and ties on
/// any other shape modelled where it sits on a standing person. What is given for the right side is made for both.
/// </summary>
public sealed class Tailor(Physique physique, Material? material = null)
{
    /// <summary>Enough to clear the clothes that a person comes with.</summary>
    public const float GarmentPadding = 0.014f;

    private const float BackSoftness = 0.06f;
    private const float LimbSoftness = 0.04f;
    private const float DigitSoftness = 0.012f;
    private const float JointFill = 0.96f;

    private static readonly KeyPose SpreadEagled = PersonSkeleton.Shape.Rest
        .Turn("upperarm_l", 0, 0, -60).Turn("upperarm_r", 0, 0, 60)
        .Turn("thigh_l", 0, 0, -14).Turn("thigh_r", 0, 0, 14);

    public Physique Physique => physique;

    /// <summary>For whatever the methods here do not cover, such as something on one side only.</summary>
    public SkinBuilder Skin { get; } = new(PersonSkeleton.Shape);

    /// <summary>The physical bones of a region, root first: the bones its own mesh is skinned to.</summary>
    public static string[] BonesOf(PersonLimb limb) => limb switch
    {
        PersonLimb.LeftArm => ["upperarm_l", "lowerarm_l", "hand_l"],
        PersonLimb.RightArm => ["upperarm_r", "lowerarm_r", "hand_r"],
        PersonLimb.LeftLeg => ["thigh_l", "calf_l", "foot_l"],
        PersonLimb.RightLeg => ["thigh_r", "calf_r", "foot_r"],
        _ => ["head"],
    };

    public Tailor Torso(float from, float to, Color color, float padding = GarmentPadding) =>
        OnTorso(Dyed(physique.Torso.Slice(from, to, padding), color));

    public Tailor Arms(float from, float to, Color color, float padding = GarmentPadding) =>
        OnArms(Dyed(physique.Arm.Slice(from, to, padding), color)).FillJoint(physique.Arm, "lowerarm_r", from, to, color, padding);

    public Tailor Legs(float from, float to, Color color, float padding = GarmentPadding) =>
        OnLegs(Dyed(physique.Leg.Slice(from, to, padding), color)).FillJoint(physique.Leg, "calf_r", from, to, color, padding);

    public Tailor Hands(Color color, float padding = 0.003f)
    {
        Skin.AlongBoth(Dyed(Extremities.Hand(padding), color), DigitSoftness, "hand_r", "fingers_01_r", "fingers_02_r");
        return OnHands(Dyed(Extremities.Thumb(padding), color));
    }

    public Tailor Shoes(Color color, Color sole, float padding = 0.008f) =>
        OnFeet(Dyed(Extremities.Foot(padding), color) + Dyed(Extremities.Sole(padding), sole));

    public Tailor OnTorso(Shape shape)
    {
        Skin.Along(shape, BackSoftness, "pelvis", "spine_01", "spine_02", "spine_03");
        return this;
    }

    /// <summary>For something stiff that rides on the shoulders: a pack, a breastplate.</summary>
    public Tailor OnChest(Shape shape)
    {
        Skin.Rigid(shape, "spine_03");
        return this;
    }

    public Tailor OnHead(Shape shape)
    {
        Skin.Rigid(shape, "head");
        return this;
    }

    public Tailor OnArms(Shape right)
    {
        Skin.AlongBoth(right, LimbSoftness, "upperarm_r", "lowerarm_r");
        return this;
    }

    public Tailor OnHands(Shape right)
    {
        Skin.AlongBoth(right, 0f, "hand_r");
        return this;
    }

    public Tailor OnLegs(Shape right)
    {
        Skin.AlongBoth(right, LimbSoftness, "thigh_r", "calf_r");
        return this;
    }

    public Tailor OnFeet(Shape right)
    {
        Skin.AlongBoth(right, DigitSoftness * 2, "foot_r", "ball_r");
        return this;
    }

    /// <summary>All of it, on the whole skeleton.</summary>
    public SkinnedModel Finish(string name) => Skin.Build(name, SpreadEagled);

    /// <summary>One region as a mesh of its own, to show once it has come off.</summary>
    public SkinnedModel Finish(string name, PersonLimb limb) => Skin.BuildBranch(name, BonesOf(limb), SpreadEagled);

    private Shape Dyed(Shape shape, Color color) => material is null ? shape.Matte(color) : shape.Paint(color, material);

    /// <summary>A ball inside the knee or elbow keeps it round where a sharp bend would pinch the skin.</summary>
    private Tailor FillJoint(BodyOutline limb, string bone, float from, float to, Color color, float padding)
    {
        Vector3 joint = PersonSkeleton.Shape[bone].Position;
        if (from < joint.Y && joint.Y < to)
            Skin.AlongBoth(Dyed(Sphere((limb.At(joint.Y).HalfWidth + padding) * JointFill, sides: 10).At(joint), color), 0f, bone);

        return this;
    }
}
