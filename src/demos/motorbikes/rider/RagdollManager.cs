namespace Wendleby;

using Tarnwick.Engine.Physics;

/// <summary>Holds the rider below it in the saddle, and lets the rider fall as a ragdoll while the bike is crashed.</summary>
public sealed class RagdollManager : Component
{
    /// <summary>Set it to put the rider back in the next frame.</summary>
    public bool resetRider;

    private List<Collider> colliders = [];
    private List<Body> rbs = [];
    private List<IK> ikScripts = [];
    private List<Pose> _seated = [];
    private RB_Controller rbScript = null!;
    private bool velocitySet;

    protected override void WhenStarted()
    {
        (colliders, rbs, ikScripts) = (GetAllInChildren<Collider>(), GetAllInChildren<Body>(), GetAllInChildren<IK>());
        rbScript = GetInParents<RB_Controller>()!;
        _seated = rbs.ConvertAll(static bone => new Pose(bone.Transform.LocalPosition, bone.Transform.LocalRotation));
        SetLimp(false);
    }

    protected override void EachFrame()
    {
        if (rbScript.isCrashed && !velocitySet)
            Throw();
        if (resetRider)
            Remount();
    }

    // Only the first body is given the bike's velocity. It drags the others along.
    private void Throw()
    {
        SetLimp(true);
        rbs.FirstOrDefault()?.Velocity = rbScript.rb.Velocity;
        velocitySet = true;
    }

    private void Remount()
    {
        rbScript.isCrashed = velocitySet = resetRider = false;
        SetLimp(false);
        foreach ((Body bone, Pose seated) in rbs.Zip(_seated))
            bone.Transform.SetLocalPose(seated.Position, seated.Rotation);
    }

    private void SetLimp(bool isLimp)
    {
        ikScripts.ForEach(limb => limb.hasCrashed = isLimp);
        colliders.ForEach(collider => collider.IsTrigger = !isLimp);
        rbs.ForEach(bone => bone.IsKinematic = !isLimp);
    }
}
