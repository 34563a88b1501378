/*
 * Seats a figure on a bike and gives it the bodies of a ragdoll. Seat builds the skeleton under
 * the bike, places the hips, then bends each limb and adds an IK solver that holds its end to a
 * grip, peg or pedal. AddRagdoll must come after Seat, as it finds the bones by name and joins
 * them in the seated pose. The bodies begin as kinematic triggers, and RagdollManager switches
 * them to solid, moving ones in a crash.
 */
namespace Tarnwick.Data.Demos.BikeKit;

using Tarnwick.Data.Clothes;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Physics;
using Wendleby;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The figures that ride the kits' own bikes. They have no animator: limb solvers keep hands and feet in place.</summary>
internal static class Riders
{
    /// <summary>
    /// The sign is the side along X and the suffix ends the bone names. Left comes first, so that
    /// index 0 matches the left pedal.
    /// </summary>
    private static readonly (float Sign, string Suffix)[] Sides = [(-1f, "_l"), (1f, "_r")];

    public static Mannequin Racer { get; } = Helmeted(Palette.Red, Palette.Charcoal);

    public static Mannequin Scrambler { get; } = Helmeted(Palette.Blue, Palette.White);

    public static Mannequin Biker { get; } = new(new PersonLook
    {
        Top = Palette.Black,
        HairStyle = HairStyle.Bald,
        FacialHair = FacialHair.Beard,
        Shoes = Palette.DarkWood,
    });

    /// <summary>Seats a figure on a bike that stands over the origin, with the feet on the pegs or, left then right, on pedals.</summary>
    public static SceneObject Seat(SceneObject bike, Seating seating, Mannequin figure, SceneObject[]? pedals = null)
    {
        SceneObject rider = bike.AddChild("Rider");
        Transform[] bones = PersonSkeleton.Build(rider);
        figure.Body.AddTo(rider.AddChild("Body"), bones);
        DriverSetup holds = seating.AddTo(bike);

        Bone(rider, "pelvis").SetPose(seating.Hips + Vector3.Up * 0.04f, Pitched(-seating.Recline));
        // This is a world rotation, set after the pelvis has been pitched, so the head stays level
        // whatever the recline.
        Bone(rider, "head").Rotation = Quaternion.Identity;
        foreach ((int index, (float sign, string suffix)) in Sides.Index())
        {
            Transform grip = sign < 0f ? holds.LeftHandIKRoot! : holds.RightHandIKRoot!;
            Transform peg = sign < 0f ? holds.LeftLegIKRoot! : holds.RightLegIKRoot!;
            // Without pedals the whole chain gives null and the peg stays. With them, the target
            // is a child of the pedal, 0.1 above and 0.08 behind it, so the foot follows the crank
            // round.
            peg = pedals?[index].AddChild("Ankle", V(0, 0.1f, -0.08f)).Transform ?? peg;
            // The last vector places the pole from the hips: out to the side for an elbow, and
            // mostly forwards for a knee.
            AddLimb(Bone(rider, "hand" + suffix), (-35f, -80f), Quaternion.FromAngles(-90f, 0f, 0f), grip, V(sign * 0.9f, -0.1f, -0.1f));
            AddLimb(Bone(rider, "foot" + suffix), (-70f, 15f), Quaternion.Identity, peg, V(sign * 0.45f, 0.2f, 1f));
        }

        return rider;

        // The limb is bent roughly into place first, as both the solver and the joints start from this pose.
        void AddLimb(Transform end, (float Upper, float Lower) pitch, Quaternion endRotation, Transform target, Vector3 bend)
        {
            // Upper bone first, then lower, then the end. These are world rotations, and turning a
            // parent later would carry its children out of the pose just given to them.
            end.Parent!.Parent!.Rotation = Pitched(pitch.Upper);
            end.Parent.Rotation = Pitched(pitch.Lower);
            end.Rotation = endRotation;
            end.SceneObject.Add(new IK { target = target, pole = rider.AddChild("Pole", seating.Hips + bend).Transform });
        }
    }

    /// <summary>Gives a seated figure the bodies that it falls with, and a head and chest that crash the bike.</summary>
    public static void AddRagdoll(SceneObject rider)
    {
        // Heavy hips, as they alone are given the bike's speed.
        Body hips = AddBody(Bone(rider, "pelvis"), parent: null, mass: 45f, radius: 0.14f, from: -0.14f, to: 0.16f);
        // A parent body must exist before its child, because the joint connects to it. The masses
        // add up to 71.9, of which the hips hold 45.
        Body chest = AddBody(Bone(rider, "spine_02"), hips, mass: 10f, radius: 0.14f, from: 0f, to: 0.32f, range: 25f);
        Body head = AddBody(Bone(rider, "head"), chest, mass: 2.5f, radius: 0.12f, from: 0f, to: 0.25f, range: 35f);
        foreach ((_, string suffix) in Sides)
        {
            Body arm = AddBody(Bone(rider, "upperarm" + suffix), chest, mass: 1.2f, radius: 0.05f, from: -0.28f, to: 0f, range: 80f);
            AddBody(Bone(rider, "lowerarm" + suffix), arm, mass: 1f, radius: 0.045f, from: -0.38f, to: 0f, range: 50f, isHinge: true);
            // The capsule starts 0.1 below the top of the thigh, which leaves room beside the
            // hips' own capsule.
            Body thigh = AddBody(Bone(rider, "thigh" + suffix), hips, mass: 3f, radius: 0.075f, from: -0.42f, to: -0.1f, range: 75f);
            AddBody(Bone(rider, "calf" + suffix), thigh, mass: 2f, radius: 0.06f, from: -0.48f, to: 0f, range: 75f, isHinge: true);
        }

        // The manager goes on before the two triggers, which look for it among their parents when
        // created. A trigger that finds none switches its own collider to solid on contact.
        hips.SceneObject.Add<RagdollManager>();
        chest.SceneObject.Add<TriggerToCollider>();
        head.SceneObject.Add<TriggerToCollider>();
        rider.SetLayerOfTree(Layers.Ragdoll);
    }

    private static Quaternion Pitched(float degrees) => Quaternion.Around(Vector3.Right, degrees);

    private static Transform Bone(SceneObject rider, string name) => rider.Transform.Tree().First(bone => bone.Name == name);

    /// <summary>
    /// The capsule runs along the bone's Y axis between the two offsets: from -0.14 to 0.16 gives a
    /// height of 0.3 centred at 0.01. A body without a parent gets no joint, so it ignores the
    /// range.
    /// </summary>
    private static Body AddBody(
        Transform bone, Body? parent, float mass, float radius, float from, float to, float range = 0f, bool isHinge = false)
    {
        SceneObject part = bone.SceneObject;
        part.Add(new CapsuleCollider { Radius = radius, Height = to - from, Center = Vector3.Up * ((from + to) / 2f), IsTrigger = true });
        Body body = part.Add(
            new Body { Mass = mass, IsKinematic = true, AngularDamping = 1.5f, MaxSpin = 20f, MaxDepenetrationSpeed = 2f });
        if (parent is null)
            return body;

        // A hinge, as at elbow and knee, turns about X alone. Other joints also swing about Y and
        // Z by half the range: 80 for an upper arm allows 80 degrees either way about X, and 40
        // about the others.
        AxisFreedom swing = isHinge ? AxisFreedom.Locked : AxisFreedom.Limited;
        part.Add(new AxisJoint(AxisFreedom.Locked)
        {
            ConnectedBody = parent,
            TurnX = AxisFreedom.Limited,
            TurnY = swing,
            TurnZ = swing,
            MinTwist = new AxisLimit(-range),
            MaxTwist = new AxisLimit(range),
            MaxSwingY = new AxisLimit(range / 2f),
            MaxSwingZ = new AxisLimit(range / 2f),
        });
        return body;
    }

    private static Mannequin Helmeted(Color color, Color trousers) => new(new PersonLook
    {
        Top = color,
        SleevesTo = Landmarks.Wrist,
        Trousers = trousers,
        Gloves = Palette.Black,
        Shoes = Palette.Black,
        HairStyle = HairStyle.Bald,
        Details = tailor => tailor.OnHead(Headwear.CrashHelmet(color, Palette.White)),
    });
}
