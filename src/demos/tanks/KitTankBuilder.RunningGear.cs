/*
 * Swaps the running gear of a hull that the constructor has already seated, and must be used
 * before Finish. OnTyres and OnChains both begin by destroying the drawn tracks, so a tank can
 * have one or the other, not both. WithGrousers works on the drawn pieces and so belongs to a tank
 * that keeps them. Destruction is immediate throughout, because later steps search the hull again
 * and must not find the old parts.
 */
namespace Tarnwick.Data.Demos.Tanks;

using Pelloran.Ironrut;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles.Armour;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Vehicles.Armour.TrackLayout;

// What can take the place of the usual drawn tracks: tyres, real chains, or drawn tracks of two kinds of piece.
internal sealed partial class KitTankBuilder
{
    private const float TyreRadius = 0.62f;
    private const float LinkMass = 25f;

    /// <summary>
    /// Asks for the larger friction of the two surfaces, so that a slippery one does not lower the
    /// hold of links and end wheels.
    /// </summary>
    private static readonly PhysicsMaterial Grip = new() { Friction = 0.9f, FrictionMix = MixRule.Maximum };

    /// <summary>
    /// The tread blocks are 0.08 deep and centred 0.04 inside TyreRadius, so their outer faces end
    /// at the radius that FitTyre gives the collider.
    /// </summary>
    private static Model Tyre => field ??= (Cylinder(TyreRadius - 0.03f, 0.48f, 24, 0.1f).Matte(Rubber)
        + Box(0.13f, 0.42f, 0.08f).At(0, 0, TyreRadius - 0.04f).Around(16).Matte(Rubber)
        + Cylinder(0.32f, 0.5f, 16).Matte(Khaki) + Cylinder(0.1f, 0.58f, 6).Metal(Steel)).ToModel("Tyre");

    private static Model Pin => field ??= Cylinder(0.035f, TrackWidth + 0.06f, 8).AlongX().Metal(Steel).ToModel("Track pin");

    private static Mesh WidePiece => field ??= TankParts.TrackPieceShape.Scale(1.18f, 1.3f, 1f).ToModel("Wide track piece").Mesh;

    /// <summary>Six tyres, of which the front and rear pairs steer.</summary>
    public KitTankBuilder OnTyres()
    {
        RemoveDrawnTracks();
        Part<Static_Wheel_Parent_Unit>().SceneObject.DestroyNow();
        Drive_Wheel_Parent_Unit holder = Part<Drive_Wheel_Parent_Unit>();
        (holder.Radius, holder.Use_BrakeTurn) = (TyreRadius, false);

        Drive_Control_Unit drive = Part<Drive_Control_Unit>();
        (drive.Allow_Pivot_Turn, drive.Support_Turning, drive.Acceleration_Time) = (false, false, 2.6f);
        foreach (Drive_Wheel_Unit wheel in Parts<Drive_Wheel_Unit>())
        {
            // Scales the wheel's place so that the last road wheel gives 2, the middle 0 and the
            // opposite end -2. Even numbers keep their wheel and odd ones lose it; the sign then
            // tells which way the axle steers, with 0 for a fixed one.
            int axle = Maths.RoundToInt(wheel.Transform.LocalPosition.Z / RoadWheels[^1].X * 2f);
            if (axle % 2 == 0)
            {
                FitTyre(wheel, steering: Math.Sign(axle));
                continue;
            }

            // The body that carried the wheel goes first, while the wheel's hinge can still name
            // it.
            wheel.Require<Hinge>().ConnectedBody!.SceneObject.DestroyNow();
            wheel.SceneObject.DestroyNow();
        }

        // Tyres are larger than the old rolling radius, so the hull is lifted by the difference,
        // on top of the height set by SeatHull.
        _hull.Transform.LocalPosition += Vector3.Up * (TyreRadius - RollingRadius);
        return this;
    }

    /// <summary>Tracks of hinged links, which the wheels really roll on. Once broken, they stay so.</summary>
    public KitTankBuilder OnChains()
    {
        RemoveDrawnTracks();
        Part<Drive_Wheel_Parent_Unit>().Radius = WheelRadius;
        // Must come before MakeRoll, which adds more Drive_Wheel_Units with a radius of their own;
        // this search would then catch those too.
        Parts<Drive_Wheel_Unit>().ForEach(wheel => wheel.Require<SphereCollider>().Radius = WheelRadius);

        SceneObject ends = Part<Static_Wheel_Parent_Unit>().SceneObject;
        // The end wheels get a second holder because their radius differs from that of the road
        // wheels.
        Drive_Wheel_Parent_Unit holder = ends.Add(new Drive_Wheel_Parent_Unit { Radius = EndWheelRadius });
        Parts<Static_Wheel_Unit>().ForEach(wheel => MakeRoll(wheel, holder));
        // Goes once the wheels are converted. Finish then finds no static wheel parent and adds no
        // Create_SprocketWheel_Unit, so the object gets its own unit here.
        Part<Static_Wheel_Parent_Unit>().DestroyComponentNow();
        ends.Add(new Create_IdlerWheel_Unit());

        // SeatHull moved the hull's origin up by Rise, while the stations of the track are counted
        // from the ground, so the belt goes back down by as much.
        SceneObject belt = _hull.AddChild("TrackBelt", Vector3.Down * Rise);
        belt.Add(new Create_TrackBelt_Unit());
        AddChain(belt, isLeft: true);
        AddChain(belt, isLeft: false);
        return this;
    }

    /// <summary>Every other piece of the drawn tracks is a wide one.</summary>
    public KitTankBuilder WithGrousers()
    {
        foreach ((int index, Static_Track_Piece_Unit piece) in Parts<Static_Track_Piece_Unit>().Index())
        {
            MeshVisual visual = piece.Require<MeshVisual>();
            // Even and odd pieces hold the two meshes in opposite order. With A showing, pieces 0,
            // 2 and 4 are wide; with B, pieces 1, 3 and 5 are, so a switch moves the pattern along
            // by one piece.
            piece.SceneObject.Add(new Static_Track_Switch_Mesh_Unit
            {
                Is_Left = piece.Is_Left,
                Piece_Script = piece,
                Parent_Script = piece.Parent_Script,
                This_MeshFilter = visual,
                Mesh_A = index % 2 == 0 ? WidePiece : visual.Mesh,
                Mesh_B = index % 2 == 0 ? visual.Mesh : WidePiece,
            });
        }

        return this;
    }

    private void RemoveDrawnTracks()
    {
        // The component is the one that knows the three track objects, so it is destroyed after
        // them.
        Track_LOD_Control_Unit detail = Part<Track_LOD_Control_Unit>();
        Array.ForEach([detail.Static_Track, detail.Scroll_Track_L, detail.Scroll_Track_R], track => track!.DestroyNow());
        detail.DestroyComponentNow();
    }

    /// <param name="steering">1 for a wheel that turns into a bend, -1 for one that turns out of it.</param>
    private void FitTyre(Drive_Wheel_Unit wheel, int steering)
    {
        wheel.Require<MeshVisual>().DestroyComponentNow();
        Tyre.AddTo(wheel.SceneObject);
        wheel.Require<SphereCollider>().Radius = TyreRadius;
        wheel.SceneObject.Add(new Fix_Shaking_Rotation_Unit { Is_Left = wheel.Is_Left });
        if (steering == 0)
            return;

        // A steered wheel gets a hub between itself and the body it hung on: the hub turns about
        // the upright axis, and the wheel spins on the hub. The hub must take over
        // axle.ConnectedBody before the last line replaces it, or it would be joined to itself.
        Hinge axle = wheel.Require<Hinge>();
        SceneObject hub = _hull.AddChild("Hub", _hull.Transform.PointToLocal(wheel.Transform.Position));
        Body body = hub.Add(new Body { Mass = 50f, Inertia = new Vector3(20f) });
        hub.Add(new Hinge { Axis = Vector3.Up, ConnectedBody = axle.ConnectedBody, Spring = new HingeSpring(200_000f, 4000f) });
        hub.Add(new Steer_Wheel_Unit { Reverse = steering, Max_Angle = steering > 0 ? 22f : 12f, Rotation_Speed = 70f });
        axle.ConnectedBody = body;
    }

    /// <summary>
    /// Gives a wheel that was only drawn a body, a collider and a drive, hinged straight to the
    /// hull. The drawn component is removed last, since its side is still read on the way.
    /// </summary>
    private void MakeRoll(Static_Wheel_Unit drawn, Drive_Wheel_Parent_Unit holder)
    {
        SceneObject wheel = drawn.SceneObject;
        Body body = wheel.Add(new Body { Mass = 100f, Inertia = new Vector3(22f), Interpolates = true });
        wheel.Add(new SphereCollider { Radius = EndWheelRadius, Material = Grip });
        wheel.Add(new Hinge { Axis = Vector3.Up, ConnectedBody = _hull.Require<Body>() });
        wheel.Add(new Drive_Wheel_Unit { This_Rigidbody = body, Is_Left = drawn.Is_Left, Parent_Script = holder });
        wheel.Add(new Wheel_Resize_Unit { ScaleDown_Size = 0.8f });
        // Records the pose the wheel has now, while the tank is still being built.
        wheel.Add(new Stabilizer_Unit
        {
            Is_Left = drawn.Is_Left,
            Initial_Pos_Y = wheel.Transform.LocalPosition.Y,
            Initial_Angles = wheel.Transform.LocalAngles,
        });
        drawn.DestroyComponentNow();
    }

    private void AddChain(SceneObject belt, bool isLeft)
    {
        // The whole row is made first, because each hinge needs the body of the link after it.
        SceneObject[] links = [.. Enumerable.Range(0, PieceCount).Select(index => AddLink(belt, index, isLeft))];
        // The second list is the first moved on by one, so the last link is paired with link 0 and
        // the loop closes.
        foreach ((SceneObject link, SceneObject next) in links.Zip([.. links[1..], links[0]]))
        {
            link.Add(new Hinge { Anchor = Vector3.Forward * (PieceLength / 2f), ConnectedBody = next.Require<Body>() });

            // Holds the link in the plane of its track, as guide horns would, and lets it pass through the hull.
            link.Add(new AxisJoint { ConnectedBody = _hull.Require<Body>(), MoveX = AxisFreedom.Locked });

            SceneObject pin = link.AddChild("Pin", Vector3.Forward * (PieceLength / 2f));
            Pin.AddTo(pin);
            pin.Add(new Track_Joint_Unit
            {
                Is_Left = isLeft,
                Base_Transform = link.Transform,
                Front_Transform = next.Transform,
                Joint_Offset = PieceLength / 2f,
            });
        }
    }

    private static SceneObject AddLink(SceneObject belt, int index, bool isLeft)
    {
        (Vector2 place, float angle) = Station(index);
        // A station gives the distance along the hull as X and the height as Y, so X becomes the
        // link's Z here.
        SceneObject link = belt.AddChild("Link", V(isLeft ? -Gauge : Gauge, place.Y, place.X), Quaternion.FromAngles(-angle, 0f, 0f));
        TankParts.TrackPiece.AddTo(link);
        link.Add(new Body { Mass = LinkMass, Inertia = new Vector3(1f), MaxSpin = 50f, AngularDamping = 5f, Interpolates = true });
        link.Add(new BoxCollider { Size = V(TrackWidth, TrackThickness, PieceLength), Material = Grip });
        link.Add(new Damage_Control_03_Physics_Track_Piece_Unit
        {
            Track_Index = isLeft ? Damage_Control_Center_Unit.LeftTrack : Damage_Control_Center_Unit.RightTrack,
        });
        return link;
    }
}
