/*
 * Builds the scene that the ragdoll tests play in and measures the rigs in it. The constructor
 * lays the ground and the light, Block adds obstacles, and Person makes copies of one template
 * built with the yard. Each person carries a CheapStanding, which listens to its rig's mode and
 * hands the bodies over between animation and physics. WidestGap and TopSpeed reduce a rig to its
 * worst value, so one limit covers all its parts.
 */
namespace Tarnwick.Scenarios.Ragdolls;

using Tarnwick.Data.People;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Scenarios.Showroom;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>A floor, a sun and a camera, and people to throw about in front of it.</summary>
internal sealed class RagdollYard
{
    private readonly Camera _camera = new SceneObject("Camera").Add(new Camera { FieldOfView = 40f });

    private readonly SceneObject _person = Template.Build(() =>
    {
        var root = new SceneObject("Person") { Layer = Layers.Character };
        root.Add(new CapsuleCollider { Center = Vector3.Up * 0.9f, Radius = 0.3f, Height = 1.8f });
        root.Add(new Body { Mass = 15f, FrozenRotation = Axes.X | Axes.Y | Axes.Z, Interpolates = true });
        // The mannequin is added first, since the rig is built on what its AddTo returns.
        root.Add(new CheapStanding { Rig = PersonRagdoll.AddTo(root, Mannequin.Plain.AddTo(root)) });
        return root;
    });

    public RagdollYard()
    {
        new SceneObject("Sun").Add(new Light()).Transform.Rotation = Quaternion.FromAngles(50f, -40f, 0f);
        // Two metres thick and centred at y = -1, so the surface lies at 0.
        Block(Vector3.Down, new Vector3(200f, 2f, 200f), Color.Hex(0x8FB573));
    }

    /// <summary>The widest gap of any joint that still holds.</summary>
    public static float WidestGap(RagdollRig rig) => rig.Bones.Where(bone => bone.Joint.IsEnabled).Max(bone => bone.Joint.Gap);

    public static float TopSpeed(RagdollRig rig) => rig.Bodies.Max(body => body.Velocity.Length());

    public SceneObject Block(Vector3 center, Vector3 size, Color? color = null)
    {
        var block = new SceneObject("Block") { Layer = Layers.Floor };
        block.Transform.Position = center;
        // Scaling stretches the collider and the mesh together, so what is seen is what is hit.
        block.Transform.LocalScale = size;
        block.Add(new BoxCollider());
        block.Add(new MeshVisual { Mesh = ShowroomShapes.Cube, Material = new Material { Color = color ?? Color.Hex(0xD9CDB8) } });
        return block;
    }

    public RagdollRig Person(Vector3 position, float yaw = 0f, float scale = 1f, bool getsUp = false)
    {
        SceneObject person = _person.Instantiate(position, Quaternion.FromAngles(0f, yaw, 0f));
        RagdollRig rig = person.Require<RagdollRig>();
        person.Transform.LocalScale = new Vector3(scale);
        // Only the side of 1 counts: a scale of 4 gives 400, 0.5 gives 40.
        rig.TotalMass = scale > 1f ? 400f : scale < 1f ? 40f : PersonRagdoll.Mass;
        rig.AutoGetUp.IsEnabled = getsUp;
        return rig;
    }

    public void Look(Vector3 from, Vector3 at) => _camera.Transform.SetPose(from, Quaternion.Looking(at - from));

    public void Watch(RagdollRig rig, Vector3 offset) =>
        Look(rig.Anchor.Dummy.Position + offset, rig.Anchor.Dummy.Position + Vector3.Up * 0.4f);
}

/// <summary>Switches the rig off while its being stands, as the game does.</summary>
internal sealed class CheapStanding : Component
{
    public RagdollRig Rig { get; set; } = null!;

    protected override void WhenEnabled()
    {
        // The event tells only of later changes, so Switch is called once for the present mode.
        Rig.ModeChanged += Switch;
        Switch();
    }

    protected override void WhenDisabled() => Rig.ModeChanged -= Switch;

    protected override void EachPhysicsStep()
    {
        // A standing rig is switched off and kinematic, so its bodies are moved along from here.
        if (!Rig.IsDown && !Rig.IsLifeless)
            Rig.FollowAnimation();
    }

    private void Switch()
    {
        Rig.IsEnabled = Rig.IsDown;
        Rig.SetKinematic(!Rig.IsDown);
    }
}
