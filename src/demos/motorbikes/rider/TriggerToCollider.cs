namespace Wendleby;

using Tarnwick.Engine.Physics;

/// <summary>A part of the rider that crashes the bike when it touches anything. Without a ragdoll, it is solid meanwhile.</summary>
public sealed class TriggerToCollider : Component
{
    /// <summary>The tag of the bike's and the rider's own colliders.</summary>
    public string dontCollideWithTag = "Player";

    private RB_Controller rbScript = null!;
    private RagdollManager? ragdollManager;
    private Collider theCollider = null!;

    protected override void WhenCreated() =>
        (rbScript, ragdollManager, theCollider) = (GetInParents<RB_Controller>()!, GetInParents<RagdollManager>(), Require<Collider>());

    protected override void WhenTriggerEntered(Collider other)
    {
        rbScript.isCrashed |= other.SceneObject.Tag != dontCollideWithTag;
        if (ragdollManager is null)
            theCollider.IsTrigger = false;
    }

    protected override void WhenTriggerLeft(Collider other)
    {
        if (ragdollManager is null)
            theCollider.IsTrigger = true;
    }
}
