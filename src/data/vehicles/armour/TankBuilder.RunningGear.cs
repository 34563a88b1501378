namespace Tarnwick.Data.Vehicles.Armour;

using Pelloran.Ironrut;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Vehicles.Armour.TrackLayout;

// Wheels and tracks. Their holders are rolled, so that x points up and y to the left, along the axles.
internal partial class TankBuilder
{
    /// <summary>
    /// It hides TrackLayout's list of the same name, which is why that list is written with its
    /// class in front.
    /// </summary>
    private const string RoadWheels = "RoadWheels";
    /// <summary>
    /// An index counted from 0, so the name made from it ends in 3, as in RoadWheel_L_3. There must
    /// be at least three road wheels a side.
    /// </summary>
    private const int ReferenceWheel = 2;
    private const float ArmLength = 0.42f;

    /// <summary>How far the springs give under the tank's own weight. The template shows them loaded.</summary>
    private const float Sag = 0.1f;

    private const float DampingRatio = 0.5f;
    private const float Gravity = 9.81f;

    private static readonly bool[] Sides = [true, false];

    /// <summary>They bite into the ground, but do not hold on to someone who walks along them.</summary>
    private static readonly PhysicsMaterial Grousers = new() { Friction = 1.5f, FrictionMix = MixRule.Multiply };

    private static Material BeltPattern => field ??= new Material
    {
        AssetName = "Track belt",
        Texture = Texture.Generate(16, 2, at => at.X < 0.55f ? Palette.Gunmetal : Palette.Rubber),
    };

    private static float SideOf(bool isLeft) => isLeft ? -Gauge : Gauge;

    private static string WheelName(bool isLeft, int index) => $"RoadWheel_{(isLeft ? 'L' : 'R')}_{index + 1}";

    /// <summary>
    /// A place is distance forward and height. In the rolled holder height goes to x and forward to
    /// z, so (1, 0.5) on the left becomes (0.5, Gauge, 1).
    /// </summary>
    private static Vector3 InHolder(Vector2 place, bool isLeft) => V(place.Y, -SideOf(isLeft), place.X);

    private static SceneObject AddWheel(SceneObject holder, string name, Model model, Vector2 place, bool isLeft)
    {
        // The model's outer face is +Y, which already points left in the holder. A right-hand
        // wheel is turned half round to show that face on its own side.
        SceneObject wheel = holder.AddChild(name, InHolder(place, isLeft), Quaternion.FromAngles(0f, 0f, isLeft ? 0f : 180f));
        wheel.Layer = LayerUtility.TankWheelLayer;
        model.AddTo(wheel);
        return wheel;
    }

    private static Static_Track_Piece_Unit AddPiece(Static_Track_Parent_Unit track, int index, bool isLeft)
    {
        (Vector2 place, float angle) = Station(index);
        // The 270 makes up the holder's roll of 90 to a full turn, so the piece's x lies across
        // the tank again, as the collider's size takes it. The angle turns the piece about the
        // line of the axles, to follow the loop.
        SceneObject piece = track.SceneObject.AddChild($"Piece {index}", InHolder(place, isLeft), Quaternion.FromAngles(0f, angle, 270f));

        // So that a broken track drops through the hull and the wheels.
        piece.Layer = LayerUtility.TankWheelLayer;
        TankParts.TrackPiece.AddTo(piece);
        // It starts disabled, and ForgetArmour goes by that to keep it out of the tank's list of
        // colliders.
        piece.Add(new BoxCollider { Size = V(TrackWidth, TrackThickness, PieceLength), IsEnabled = false });
        // A negative index means that no wheel is near enough. Such a piece is Between if it lies
        // lower than RollingRadius, and Sliding if it is higher up.
        int wheel = WheelOver(place, PieceLength * 0.75f);
        return piece.Add(new Static_Track_Piece_Unit
        {
            Parent_Script = track,
            Is_Left = isLeft,
            Type = wheel >= 0 ? Static_Track_Piece_Unit.Anchored
                : place.Y < RollingRadius ? Static_Track_Piece_Unit.Between : Static_Track_Piece_Unit.Sliding,
            Simple_Flag = wheel >= 0,
            Anchor_Parent_Name = RoadWheels,
            Anchor_Name = wheel >= 0 ? WheelName(isLeft, wheel) : "",
            Half_Length = PieceLength / 2f,
            Pieces_Count = PieceCount,
        });
    }

    private static void AddPieces(Static_Track_Parent_Unit track, bool isLeft)
    {
        Static_Track_Piece_Unit[] pieces = [.. Enumerable.Range(0, PieceCount).Select(index => AddPiece(track, index, isLeft))];
        foreach ((int index, Static_Track_Piece_Unit piece) in pieces.Index())
        {
            // The remainder closes the loop: in front of the last piece, PieceCount - 1, comes
            // piece 0. One pass sets both links, as each piece also writes itself into the one in
            // front, so the whole array has to exist first.
            piece.Front_Script = pieces[(index + 1) % PieceCount];
            piece.Front_Script.Rear_Script = piece;
        }

        // One box stands for the whole side as a target. In the holder's axes it is 1 high and 4.2
        // long, so about its middle at height 0.6 it reaches from 0.1 to 1.1.
        SceneObject target = track.SceneObject.AddChild("Track collider", InHolder(new Vector2(0f, 0.6f), isLeft));
        target.Layer = LayerUtility.TankArmorColliderLayer;
        target.Add(new BoxCollider { Size = V(1f, TrackWidth + 0.1f, 4.2f) });
        target.Add(new Damage_Control_04_Track_Collider_Unit
        {
            Track_Index = isLeft ? Damage_Control_Center_Unit.LeftTrack : Damage_Control_Center_Unit.RightTrack,
            Linked_Piece_Script = pieces[PieceCount / 3],
        });
    }

    private SceneObject AddHolder(string name) => _root.AddChild(name, default, Quaternion.FromAngles(0f, 0f, 90f));

    private void AddRunningGear()
    {
        Drive_Wheel_Parent_Unit drive = AddHolder(RoadWheels).Add(new Drive_Wheel_Parent_Unit { Radius = RollingRadius });
        Static_Wheel_Parent_Unit ends =
            AddHolder("EndWheels").Add(new Static_Wheel_Parent_Unit { Wheel_Radius = EndWheelRadius + TrackThickness });
        Static_Track_Parent_Unit track = AddHolder("Static_Track").Add(new Static_Track_Parent_Unit
        {
            Reference_Parent_Name_L = RoadWheels,
            Reference_Parent_Name_R = RoadWheels,
            Reference_Name_L = WheelName(isLeft: true, ReferenceWheel),
            Reference_Name_R = WheelName(isLeft: false, ReferenceWheel),
            Length = PieceLength,
            Radius_Offset = TrackThickness,
            Anti_Stroboscopic_Min = 0.3f,
            Anti_Stroboscopic_Max = 0.42f,
        });

        foreach (bool isLeft in Sides)
        {
            for (int index = 0; index < TrackLayout.RoadWheels.Length; index++)
                AddRoadWheel(drive, index, isLeft);

            foreach (Vector2 place in new[] { Idler, Sprocket })
            {
                AddWheel(ends.SceneObject, "Sprocket", TankParts.Sprocket, place, isLeft)
                    .Add(new Static_Wheel_Unit { Is_Left = isLeft, Parent_Script = ends });
            }

            AddPieces(track, isLeft);
        }

        // The unit gets both forms of the track. The pieces start active and the belts inactive,
        // so the two are not seen together at first.
        _root.Add(new Track_LOD_Control_Unit
        {
            Static_Track = track.SceneObject,
            Scroll_Track_L = AddBelt(isLeft: true),
            Scroll_Track_R = AddBelt(isLeft: false),
            Threshold = 35f,
        });
    }

    private void AddRoadWheel(Drive_Wheel_Parent_Unit holder, int index, bool isLeft)
    {
        Vector2 place = TrackLayout.RoadWheels[index];
        SceneObject wheel = AddWheel(holder.SceneObject, WheelName(isLeft, index), design.Wheel, place, isLeft);

        // The drive works by capping the spin once a step, so it is the wheels' inertia that pulls and brakes the tank.
        Body body = wheel.Add(new Body { Mass = 100f, Inertia = new Vector3(22f), Interpolates = true });
        wheel.Add(new SphereCollider { Radius = RollingRadius, Material = Grousers });
        // The pivot is in the hull's axes, not the holder's, and lies ArmLength ahead of the axle.
        // The wheel's own y is its axle, hence the hinge's axis.
        wheel.Add(new Hinge { Axis = Vector3.Up, ConnectedBody = AddArm(V(SideOf(isLeft), place.Y, place.X + ArmLength)) });
        wheel.Add(new Drive_Wheel_Unit { This_Rigidbody = body, Is_Left = isLeft, Parent_Script = holder });
    }

    /// <summary>A sprung arm that trails from a pivot in the hull.</summary>
    private Body AddArm(Vector3 pivot)
    {
        // Each wheel bears an equal share of the hull. With five wheels a side that would be 500
        // kg, giving a stiffness of 500 * 9.81 / 0.1 = 49050 N/m and a damping of about 4950 N
        // s/m.
        float load = HullMass / (2 * TrackLayout.RoadWheels.Length);
        float stiffness = load * Gravity / Sag;
        float damping = 2f * DampingRatio * MathF.Sqrt(stiffness * load);
        SceneObject arm = _root.AddChild("Suspension", pivot);
        Body body = arm.Add(new Body { Mass = 30f, Inertia = new Vector3(3f) });
        // A spring at the end of an arm becomes one about the pivot when multiplied by the arm's
        // length squared. Its rest angle is 0.1 / 0.42 radians, about 13.6 degrees, which is
        // inside the limit of 16. At angle 0 it therefore gives load * Gravity * ArmLength, just
        // what holds up the wheel's share, so the tank starts settled.
        arm.Add(new Hinge
        {
            ConnectedBody = _root.Require<Body>(),
            Limits = new HingeLimits(-16f, 30f),
            Spring = new HingeSpring(stiffness * ArmLength * ArmLength, damping * ArmLength * ArmLength,
                -Sag / ArmLength * Maths.RadiansToDegrees),
        });
        return body;
    }

    private SceneObject AddBelt(bool isLeft)
    {
        int[] wheels = [.. Enumerable.Range(0, TrackLayout.RoadWheels.Length)];
        SceneObject belt = _root.AddChild("Scroll_Track", V(SideOf(isLeft), 0, 0));
        belt.SetActive(false);
        belt.Add(new MeshVisual { Mesh = Belt, Material = BeltPattern });
        // The rate turns degrees of wheel into pieces of belt: a full turn covers 2 * pi *
        // RollingRadius, which is then divided by PieceLength.
        belt.Add(new Track_Scroll_Unit
        {
            Is_Left = isLeft,
            Reference_Parent_Name = RoadWheels,
            Reference_Name = WheelName(isLeft, ReferenceWheel),
            Scroll_Rate = RollingRadius * Maths.DegreesToRadians / PieceLength,
        });
        // The three arrays run in step: entry n of each belongs to road wheel n.
        belt.Add(new Track_Deform_Unit
        {
            Anchor_Array = [.. wheels.Select(wheel => _root.Transform.Find($"{RoadWheels}/{WheelName(isLeft, wheel)}"))],
            Initial_Pos_Array = [.. wheels.Select(_ => RollingRadius)],
            Movable_Vertices_List = [.. wheels.Select(wheel => new IntArray(VerticesUnder(wheel)))],
        });
        return belt;
    }
}
