/*
 * Adds a joint to its own body's object for each connection and records it as a link, so that
 * Dispose removes just the joints made here. The other side records nothing, so a connection is
 * undone from the side that created it.
 */
namespace Game.InteractiveSystem;

using Tarnwick.Engine.Physics;

/// <summary>Joins its body to others, and owns those links.</summary>
public sealed class Connectable : Component, IDisposable
{
    [Authored] internal Body? _selfRigidbody;
    [Authored] internal MeshRenderersContainer? _attachedMeshRenderersContainer;

    private readonly List<PhysicalLink> _physicalLinks = [];

    public Body SelfRigidbody => _selfRigidbody ??= Require<Body>();

    public MeshRenderersContainer? AttachedMeshRenderersContainer => _attachedMeshRenderersContainer;

    public IReadOnlyList<PhysicalLink> PhysicalLinks => _physicalLinks;

    public void CreatePhysicaConnection(Connectable other, ConfigurableJointParameters parameters)
    {
        AxisJoint joint = SelfRigidbody.SceneObject.Add(new AxisJoint { ConnectedBody = other.SelfRigidbody });
        parameters.ApplyParametersToJoint(joint);
        _physicalLinks.Add(new PhysicalLink(SelfRigidbody, other.SelfRigidbody, joint));
    }

    public void Dispose()
    {
        _physicalLinks.ForEach(link => link.DestroySelf());
        // Emptying the list leaves nothing to do for the second call, which WhenDestroyed makes
        // after an explicit Dispose.
        _physicalLinks.Clear();
    }

    protected override void WhenDestroyed() => Dispose();
}
