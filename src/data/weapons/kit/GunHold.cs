namespace Tarnwick.Data.Weapons.Kit;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Animation;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>Where the hands go on a gun, and where the gun goes on its holder. Vary one of the usual holds with "with".</summary>
public sealed record GunHold
{
    private static readonly Vector3 RightPalm = V(-0.03f, 0f, 0.075f);
    private static readonly Vector3 LeftPalm = V(0.03f, 0f, 0.075f);
    private static readonly Vector3 RightHandAngles = V(10f, 34f, 0f);

    /// <summary>Both hands on the grip, at arm's length.</summary>
    public static GunHold Pistol { get; } = new()
    {
        IsPistol = true,
        Support = GunParts.GripCentre + V(-0.016f, -0.014f, 0.012f),
        SupportAngles = V(18f, -14f, 0f),
        Aimed = V(0.09f, -0.08f, 0.5f),
        AimedInView = V(0.11f, -0.015f, 0.5f),
        Carried = (V(0.04f, 0f, 0.36f), V(32f, -10f, 0f)),
        CarriedInView = (V(0.11f, 0.3f, 0.46f), V(6f, -16f, 0f)),
    };

    public bool IsPistol { get; init; }

    /// <summary>The point of the gun that the left hand closes around.</summary>
    public Vector3 Support { get; init; }

    /// <summary>The left hand's turn from a handshake.</summary>
    public Vector3 SupportAngles { get; init; }

    /// <summary>The aimed gun's origin from the base of the head, along the line of fire.</summary>
    public Vector3 Aimed { get; init; }

    public Vector3 AimedInView { get; init; }

    /// <summary>The lowered gun's place and angles from the chest.</summary>
    public (Vector3 Place, Vector3 Angles) Carried { get; init; }

    public (Vector3 Place, Vector3 Angles) CarriedInView { get; init; }

    /// <summary>The stock at the shoulder, the left palm under the fore-end. An arm reaches about 0.26 ahead of the grip.</summary>
    public static GunHold Shouldered(float foreEndHeight = 0.04f, float foreEndAhead = 0.23f) => new()
    {
        Support = V(0f, foreEndHeight, foreEndAhead),
        SupportAngles = V(-15f, 42f, 62f),
        Aimed = V(0.13f, -0.15f, 0.31f),
        AimedInView = V(0.135f, -0.075f, 0.355f),
        Carried = (V(0.13f, -0.02f, 0.22f), V(18f, -58f, 0f)),
        CarriedInView = (V(0.14f, 0.27f, 0.35f), V(2f, -26f, 0f)),
    };

    internal void ApplyTo(RangeWeapon gun)
    {
        gun.Pistol = IsPistol;
        gun.RightHandIK = AddWrist(gun, "Right hand", GunParts.GripCentre, RightHandAngles, RightPalm);
        gun.LeftHandIK = AddWrist(gun, "Left hand", Support, SupportAngles, LeftPalm);
        gun.AimPose = Pose(HumanBone.Head, (Aimed, default), (AimedInView, default));
        gun.RelaxPose = Pose(HumanBone.Chest, Carried, CarriedInView);
    }

    private static Transform AddWrist(RangeWeapon gun, string name, Vector3 held, Vector3 angles, Vector3 palm)
    {
        var rotation = Quaternion.FromAngles(angles);
        return gun.SceneObject.AddChild(name, held - rotation * palm, rotation).Transform;
    }

    private static HandlingPose Pose(HumanBone bone, (Vector3 Place, Vector3 Angles) seen, (Vector3 Place, Vector3 Angles) inView) => new()
    {
        TargetBone = bone,
        Position = seen.Place,
        Rotation = seen.Angles,
        FPVPosition = inView.Place,
        FPVRotation = inView.Angles,
        EnableLeftHandIK = true,
        EnableRightHandIK = true,
    };
}
