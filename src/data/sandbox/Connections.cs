/*
 * Registers the beam, the rope and the spring, each as a prefab with the joint that holds the two
 * entities together, and also the blob and the soft joint of the physical connector. Register
 * pairs each path with an id, a build method and a joint. BuildBeam makes a solid bar, while
 * BuildLine makes the rope and the spring alike.
 */
namespace Tarnwick.Data.Sandbox;

using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>The ways in which two entities can be joined.</summary>
internal static class Connections
{
    public const string BeamId = "2d7c91e4b05a4f3688e1c6a9f3b07d52";
    public const string BeamPath = PhysicalConnectionParameters.Folder + "/Beam";
    public const string RopePath = PhysicalConnectionParameters.Folder + "/Rope";
    public const string SpringPath = PhysicalConnectionParameters.Folder + "/Spring";

    /// <summary>How near a tool must point to find a connection.</summary>
    private const float PickRadius = 0.1f;
    /// <summary>
    /// Half of PickRadius, so a beam can be picked a little beside the bar that is seen.
    /// </summary>
    private const float BarRadius = 0.05f;

    public static void Register()
    {
        Register(BeamPath, BeamId, BuildBeam, Joint(AxisFreedom.Locked, AxisFreedom.Locked));
        Register(RopePath, "9a40e6b1c7d34825b9f2d05e8c1a6f37", () => BuildLine(new Rope(), Palette.Khaki), Tether());
        Register(SpringPath, "e35b8f27a1c64d90874d2b6c0f9e5a13", () => BuildLine(new Spring(), Palette.Steel), Tether());
        Assets.ByPath.Register(InteractableObjectPhysicalConnector.JelPath, () => Blob().AddTo(new SceneObject("Jel")).SceneObject);
        Assets.ByPath.Register(InteractableObjectPhysicalConnector.JelParametersPath, SoftWeld);
    }

    /// <summary>
    /// The joint is made once, at registration, and each run of the factory hands out that one; the
    /// prefab is built when the factory runs.
    /// </summary>
    private static void Register(string path, string id, Func<PhysicalConnection> build, ConfigurableJointParameters joint) =>
        Assets.ByPath.Register(path, () => new PhysicalConnectionParameters
        {
            ID = id,
            PhysicalConnectionPrefab = Template.Build(build),
            ConfigurableJointParameters = joint,
        });

    private static Shape Blob() => Shapes.Sphere(PickRadius).Gloss(Palette.Lime);

    // One metre long: a beam stretches it to its own length.
    private static Shape Bar() => Shapes.Cylinder(BarRadius, 1f, sides: 10, bevel: 0f).AlongZ().Metal(Palette.Steel);

    private static Jel BuildBeam()
    {
        var root = new SceneObject("Beam") { Layer = Layers.PhysicalObject };
        root.Add(new SphereCollider { Radius = PickRadius, IsTrigger = true });
        return EntityTemplate.Complete(root.Add(new Jel { _visualRoot = Bar().AddAsChild(root, "Bar").Transform }));
    }

    /// <summary>
    /// Takes the spring as well, since a Spring passes for a Rope. The object is named after the
    /// actual type, so a spring's is called "Spring".
    /// </summary>
    private static Rope BuildLine(Rope rope, Color color)
    {
        var root = new SceneObject(rope.GetType().Name) { Layer = Layers.PhysicalObject };
        rope._trigger = root.Add(new CapsuleCollider { Radius = PickRadius, Axis = Axes.Z, IsTrigger = true });
        rope._lineRenderer = root.AddChild("Line").Add(new LineVisual { Material = new Material { Color = color, IsLit = false } });
        EntityTemplate.Complete(root.Add(rope));
        // Require expects the container to exist, so this waits until the rope has been added and
        // completed.
        rope.Require<MeshRenderersContainer>().Add(rope._lineRenderer);
        return rope;
    }

    /// <summary>
    /// The entities may turn freely and move within a limit, which isn't set here. The connected
    /// anchor isn't worked out automatically, and the joined bodies still collide with each other.
    /// </summary>
    private static ConfigurableJointParameters Tether()
    {
        ConfigurableJointParameters joint = Joint(AxisFreedom.Limited, AxisFreedom.Free);
        joint._autoconfigureConnectedAnchor = false;
        joint._enableCollision = true;
        return joint;
    }

    /// <summary>Gives a little, and springs back.</summary>
    private static ConfigurableJointParameters SoftWeld()
    {
        // Turning has to be free for the give: the slerp drive pulls the angle back, and with
        // locked axes it would have nothing to move.
        ConfigurableJointParameters joint = Joint(AxisFreedom.Locked, AxisFreedom.Free);
        joint._rotationDriveMode = RotationDriveKind.Slerp;
        joint._slerpDrive = new AxisDrive(Spring: 6000f, Damper: 200f);
        return joint;
    }

    /// <summary>
    /// One freedom for all three directions and one for all three turns; locked twice, as for the
    /// beam, it makes a rigid joint.
    /// </summary>
    private static ConfigurableJointParameters Joint(AxisFreedom moving, AxisFreedom turning) => new()
    {
        _xMotion = moving,
        _yMotion = moving,
        _zMotion = moving,
        _angularXMotion = turning,
        _angularYMotion = turning,
        _angularZMotion = turning,
    };
}
