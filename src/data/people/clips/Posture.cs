namespace Tarnwick.Data.People.Clips;

using Tarnwick.Data.Posing;

public enum BodySide { Left = -1, Right = 1 }

/// <summary>
/// Words for posing a person. Places are in the model's space; "outward" and "inward" mean the same on either side. Lean is
/// forward, twist is to the right, tilt is to the left.
/// </summary>
public static class Posture
{
    public static KeyPose Rest => PersonSkeleton.Shape.Rest;

    /// <summary>Standing at ease: where most actions begin and end.</summary>
    public static KeyPose Stand { get; } = Rest
        .Hips(0, -0.004f, 0).Back(lean: 1)
        .Foot(BodySide.Left, -0.125f, 0.01f, yaw: -8).Foot(BodySide.Right, 0.125f, -0.01f, yaw: 8)
        .Arms(forward: -3, outward: 7, elbow: 16).Grip(0.22f);

    /// <summary>Fists up, knees bent, the left shoulder leading. The feet are those of <see cref="Stand"/>, so that none slides.</summary>
    public static KeyPose Guard { get; } = Stand
        .Hips(0, -0.035f, 0, lean: 4, twist: 12).Back(lean: 8, twist: 10).Head(nod: -4, twist: -20)
        .Cover(BodySide.Left).Cover(BodySide.Right).Grip(1f);

    extension(KeyPose pose)
    {
        /// <summary>Moves the pelvis from where it rests, and turns it.</summary>
        public KeyPose Hips(float x, float y, float z, float lean = 0, float twist = 0, float tilt = 0) =>
            pose.Shift("pelvis", x, y, z).Turn("pelvis", lean, twist, tilt);

        /// <summary>Bends the spine, spread over its three bones.</summary>
        public KeyPose Back(float lean = 0, float twist = 0, float tilt = 0) => pose
            .Turn("spine_01", lean / 3, twist / 3, tilt / 3)
            .Turn("spine_02", lean / 3, twist / 3, tilt / 3)
            .Turn("spine_03", lean / 3, twist / 3, tilt / 3);

        public KeyPose Head(float nod = 0, float twist = 0, float tilt = 0) =>
            pose.Turn("neck_01", nod * 0.4f, twist * 0.4f, tilt * 0.4f).Turn("head", nod * 0.6f, twist * 0.6f, tilt * 0.6f);

        /// <summary>Poses an arm by angles. Inward turns it across the body.</summary>
        public KeyPose Arm(BodySide side, float forward, float outward, float elbow, float inward = 0) => pose
            .Release(Named("hand", side))
            .Turn(Named("upperarm", side), -forward, -inward * (int)side, outward * (int)side)
            .Turn(Named("lowerarm", side), -elbow);

        public KeyPose Arms(float forward, float outward, float elbow, float inward = 0) =>
            pose.Arm(BodySide.Left, forward, outward, elbow, inward).Arm(BodySide.Right, forward, outward, elbow, inward);

        /// <summary>Holds a fist before the chin, however the body turns.</summary>
        public KeyPose Cover(BodySide side) => pose.Arm(side, forward: 38, outward: 12, elbow: 118, inward: 8);

        /// <summary>Puts a wrist in a place. Flare raises the elbow outward.</summary>
        public KeyPose Hand(BodySide side, float x, float y, float z, float flare = 0) =>
            pose.Reach(Named("hand", side), new Vector3(x, y, z), flare * (int)side);

        /// <summary>Both wrists, mirrored about the middle.</summary>
        public KeyPose Hands(float apart, float y, float z, float flare = 0) =>
            pose.Hand(BodySide.Left, -apart, y, z, flare).Hand(BodySide.Right, apart, y, z, flare);

        /// <summary>Turns a hand: the palm over towards the floor, cocked towards the thumb, and bent back.</summary>
        public KeyPose Wrist(BodySide side, float palmDown = 0, float cock = 0, float back = 0) =>
            pose.Turn(Named("hand", side), -cock, -palmDown * (int)side, back * (int)side);

        public KeyPose Wrists(float palmDown = 0, float cock = 0, float back = 0) =>
            pose.Wrist(BodySide.Left, palmDown, cock, back).Wrist(BodySide.Right, palmDown, cock, back);

        /// <summary>From 0, a flat hand, to 1, a fist.</summary>
        public KeyPose Grip(BodySide side, float closed) =>
            pose.Turn(Named("fingers_01", side), 0, 0, -88 * closed * (int)side)
                .Turn(Named("fingers_02", side), 0, 0, -105 * closed * (int)side);

        public KeyPose Grip(float closed) => pose.Grip(BodySide.Left, closed).Grip(BodySide.Right, closed);

        /// <summary>Poses a leg by angles. Point stretches the foot.</summary>
        public KeyPose Leg(BodySide side, float forward, float outward, float knee, float point = 0) => pose
            .Release(Named("foot", side))
            .Turn(Named("thigh", side), -forward, 0, outward * (int)side)
            .Turn(Named("calf", side), knee)
            .Turn(Named("foot", side), point)
            .Turn(Named("ball", side), 0);

        public KeyPose Legs(float forward, float outward, float knee, float point = 0) =>
            pose.Leg(BodySide.Left, forward, outward, knee, point).Leg(BodySide.Right, forward, outward, knee, point);

        /// <summary>Stands a foot on the ground, or holds it above. Heel is the degrees it is up on its toes.</summary>
        public KeyPose Foot(BodySide side, float x, float z, float yaw = 0, float heel = 0, float lift = 0) =>
            pose.Plant(Named("foot", side), new Vector3(x, lift, z), yaw, heel);

        /// <summary>Rolls a foot up on its toes where <see cref="Stand"/> has it.</summary>
        public KeyPose RaiseHeel(BodySide side, float degrees) =>
            pose.Foot(side, 0.125f * (int)side, -0.01f * (int)side, 8 * (int)side, degrees);
    }

    private static string Named(string bone, BodySide side) => bone + (side == BodySide.Left ? "_l" : "_r");
}
