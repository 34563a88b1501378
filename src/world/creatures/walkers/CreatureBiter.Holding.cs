using CodeBase.Gameplay.Entities.Beings;
using Game.DamageSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Ragdolls;

// Holding a victim: its torso is welded to a body in the jaws, and the two beings pass through each other meanwhile.
public sealed partial class CreatureBiter
{
    private const int TorsoBones = 3;
    private const int SettlingSteps = 3;
    private const int PairsPerStep = 250;

    private readonly List<WeldJoint> _grabJoints = [];
    private Routine? _preparing;

    /// <summary>The body in the jaws that carries the joints.</summary>
    public Body GrabRigidbody { get; set; } = null!;

    /// <summary>Enabled while holding: it keeps the jaws apart.</summary>
    public LateUpdateTransformSetter? GrabTransformSetter { get; set; }

    /// <summary>Where the victim's chest is held, and how it is turned.</summary>
    public Transform GrabReferenceTransform { get; set; } = null!;

    /// <summary>Where the victim is put down; by default where it was held.</summary>
    public Transform? GrabReleaseTransform { get; set; }

    public bool GrabJointIsEnabled { get; set; } = true;

    public bool GrabIsActive { get; private set; }

    public Being? GrabBeing { get; private set; }

    public bool GrabHasBeing => GrabBeing.IsAlive();

    public HealthContainer? GrabBeingHealthContainer { get; private set; }

    public Body? GrabBeingRigidbody { get; private set; }

    public bool GrabJointsIsCreating => _preparing is { IsRunning: true };

    /// <summary>The main joint comes first.</summary>
    public IReadOnlyList<WeldJoint> GrabJoints => _grabJoints;

    public WeldJoint? GrabMainJoint => _grabJoints.FirstOrDefault();

    /// <summary>An immortal cannot be seized, nor can what other jaws hold: the joints would fling it away.</summary>
    public bool TryGrab(Being being)
    {
        if (GrabIsActive && being == GrabBeing)
            return true;

        if (being.IsSeized || being.Get<Body>() is not { } body || being.Get<HealthContainer>() is not { Immortal: false } health)
            return false;

        ReleaseGrab();
        (GrabBeing, GrabIsActive, GrabBeingHealthContainer, GrabBeingRigidbody) = (being, true, health, body);
        SetGrabBeingBalance(isBalanced: false);
        GrabTransformSetter?.IsEnabled = true;
        _preparing = StartRoutine(PrepareHold(being));
        MaulVictim();
        return true;
    }

    public void ReleaseGrab()
    {
        if (!GrabIsActive)
            return;

        GrabIsActive = false;
        _preparing?.Stop();
        _grabJoints.ForEach(static joint => joint.IfAlive()?.DestroyComponentNow());
        _grabJoints.Clear();
        if (GrabBeing.IsAlive())
        {
            GrabBeing.RagdollAnimator.IsSuspended = false;
            SetGrabBeingBalance(isBalanced: true);
            SetIgnoreBeing(GrabBeing, isEnabled: false);
            GrabBeing.RagdollAnimator.Teleport((GrabReleaseTransform ?? GrabReferenceTransform).Position);
        }

        (GrabBeing, GrabBeingHealthContainer, GrabBeingRigidbody) = (null, null, null);
        GrabTransformSetter?.IsEnabled = false;
        GrabRigidbody.Transform.StaysInWorld = false;
        GrabRigidbody.Transform.LocalRotation = Quaternion.Identity;
    }

    public void SetGrabBeingBalance(bool isBalanced)
    {
        if (isBalanced)
            GrabBeing?.LetUp(this);
        else
            GrabBeing?.KeepDown(this);
    }

    public void SetIgnoreBeing(Being other, bool isEnabled)
    {
        foreach ((Collider own, Collider theirs) in PairsWith(other))
            PhysicsWorld.IgnorePair(own, theirs, isEnabled);
    }

    /// <summary>For finding out why a hold misbehaves.</summary>
    public void PrintGrabJoints()
    {
        foreach (WeldJoint joint in _grabJoints)
        {
            if (!joint.IsAlive())
                Log.Warning("Null joint!");
            else if (joint.ConnectedBody.IfAlive() is not { } held)
                Log.Warning($"Joint on {joint.SceneObject.Name} has null connectedBody!");
            else
                Log.Info($"ConnectedBody: {held.SceneObject.Name} | Anchor: {joint.Anchor} | ConnectedAnchor: {joint.ConnectedAnchor}");
        }
    }

    protected override void WhenCreated()
    {
        GrabRigidbody.Transform.Position = GrabReferenceTransform.Position;
        GrabRigidbody.Transform.LocalRotation = Quaternion.Identity;
    }

    protected override void WhenDisabled() => ReleaseGrab();

    protected override void EachPhysicsStep()
    {
        if (GrabIsActive && (!GrabHasBeing || (GrabJointIsEnabled && !GrabJointsIsCreating && !GrabMainJoint.IsAlive())))
            ReleaseGrab();

        // Steered, because a body that merely jumped along with the head would have no velocity to pass on through the joints.
        if (GrabIsActive && !GrabJointsIsCreating)
            GrabRigidbody.MoveTo(GrabReferenceTransform.Position, GrabReferenceTransform.Rotation);
    }

    private IEnumerable<(Collider Own, Collider Theirs)> PairsWith(Being other)
    {
        List<Collider> others = other.GetAllInChildren<Collider>();
        return from own in Being.GetAllInChildren<Collider>()
               from theirs in others
               where own.IsAlive() && theirs.IsAlive()
               select (own, theirs);
    }

    private IEnumerator<Wait> PrepareHold(Being victim)
    {
        PlaceInJaws(victim);
        (int pairs, int steps) = (0, 0);
        foreach ((Collider own, Collider theirs) in PairsWith(victim))
        {
            PhysicsWorld.IgnorePair(own, theirs);
            if (++pairs % PairsPerStep != 0)
                continue;

            steps++;
            yield return Wait.PhysicsStep;
        }

        for (; steps < SettlingSteps; steps++)
            yield return Wait.PhysicsStep;

        if (!victim.IsAlive())
            yield break;

        GrabRigidbody.Transform.StaysInWorld = true;
        GrabRigidbody.Transform.Pose = GrabReferenceTransform.Pose;
        PlaceInJaws(victim);
        if (GrabJointIsEnabled)
            Weld(TorsoOf(victim));
    }

    /// <summary>By the main bone and not by the feet, so that all the joints agree on where the victim is.</summary>
    private void PlaceInJaws(Being victim)
    {
        RagdollRig ragdoll = victim.RagdollAnimator;
        if (TorsoOf(victim) is not [.., var main])
            return;

        Pose root = GrabReferenceTransform.Pose * main.Dummy.Pose.Inverted * ragdoll.Root.Pose;
        ragdoll.Teleport(root.Position, root.Rotation);
    }

    private void Weld(List<RagdollBone> torso)
    {
        if (torso.Count == 0)
            Log.Error("No bone setups found for being!");

        foreach (RagdollBone bone in Enumerable.Reverse(torso))
        {
            _grabJoints.Add(GrabRigidbody.SceneObject.Add(new WeldJoint
            {
                FindsConnectedAnchor = false,
                ConnectedAnchor = bone.Dummy.PointToLocal(GrabRigidbody.Transform.Position),
                ConnectedBody = bone.Body,
            }));
        }
    }
}
