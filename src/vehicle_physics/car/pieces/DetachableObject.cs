/*
 * Takes a panel from fastened to loose to detached, and back. SetDamageForce wears it down until
 * SetAsLoose gives it a body of its own and, if it has joints, hangs it on the vehicle's body.
 * While it is loose, EachFrame looks for too much wind or stretch; either of these, or a broken
 * joint, leads to BreakOff, which sets it free. RestoreObject returns it to the pose, parent and
 * colliders recorded in WhenStarted, which must have run before.
 */
namespace Kestrow;

using Tarnwick.Engine.Physics;

/// <summary>A panel that blows first leave hanging on a hinge, and that then tears off.</summary>
public sealed class DetachableObject : Component, IJointBreakListener
{
    private const float TearDistance = 0.5f;

    public float Mass = 0.1f;
    public float Drag;
    public float AngularDrag = 0.05f;

    /// <summary>The blow that loosens it. At 0 it is loose from the start, and below 0 nothing loosens it.</summary>
    public float LooseForce = 1f;

    public float BreakForce = 25f;

    /// <summary>One of these is picked at random. With none, the piece falls off as soon as it is loose.</summary>
    public PartJoint[] Joints = [];

    /// <summary>Where blows are measured, in the piece's space.</summary>
    public Vector3[] DamageCheckPoints = [Vector3.Zero];

    /// <summary>Whether blows add up.</summary>
    public bool UseLoseHealth = true;

    public bool DisableCollidersBeetwenLoseAndDetach;

    private List<DamageableObject> _destroyableChilds = [];
    /// <summary>
    /// Remembers which colliders were on at the start, so that a repair does not switch on those
    /// that were off.
    /// </summary>
    private (Collider Collider, bool WasEnabled)[] _colliders = [];
    private Body? _body;
    private Body? _parentBody;
    private VehicleDamageController? _damageController;
    private VehicleController? _vehicle;
    private Transform? _initialParent;
    private Quaternion _initialRotation;
    private PartJoint? _chosenJoint;
    private Vector3 _hingeAtStart;
    /// <summary>
    /// What is left of LooseForce after the blows so far; Fasten fills it up again.
    /// </summary>
    private float _looseHealth;
    /// <summary>
    /// Seconds of unbroken strain from the wind.
    /// </summary>
    private float _detachTimer;
    private bool _childsAreDestroyed;

    public bool IsLoose { get; private set; }

    public bool IsDetached { get; private set; }

    public Hinge? Hinge { get => field.IfAlive(); private set; }

    public Vector3 InitialPos { get; private set; }

    /// <summary>
    /// True without a hinge, so a piece that has no joints falls off at the next frame. Otherwise
    /// it compares where the hinge point was on the parent with where the piece has carried it.
    /// </summary>
    private bool IsTorn => Hinge is null
                           || (Transform.Parent is { } parent
                               && Vector3.Distance(parent.PointToWorld(_hingeAtStart),
                                   Transform.PointToWorld(Hinge.Anchor)) > TearDistance);

    public void SetDamageForce(float force)
    {
        if (IsLoose || LooseForce <= 0f)
            return;

        // With a LooseForce of 1, three blows of 0.4 loosen the piece when they add up; when they
        // do not, a single blow has to reach 1.
        _looseHealth -= UseLoseHealth ? force : 0f;
        if (UseLoseHealth ? _looseHealth <= 0f : force >= LooseForce)
            SetAsLoose();
    }

    public void SetAsLoose()
    {
        if (IsLoose)
            return;

        IsLoose = true;
        _body = SceneObject.GetOrAdd<Body>();
        (_body.Mass, _body.LinearDamping, _body.AngularDamping) = (Mass, Drag, AngularDrag);
        if (DisableCollidersBeetwenLoseAndDetach)
            EnableColliders(false);

        // There is no body to hang from, so it is let go here, and the missing hinge makes
        // EachFrame break it off.
        if (_parentBody is null)
        {
            Transform.SetParent(null);
            return;
        }

        // The piece's mass moves to its own body, so the total stays the same.
        // VehicleDamageController.RestoreCar sets the vehicle's mass back.
        _parentBody.Mass -= Mass;
        _body.Interpolates = _parentBody.Interpolates;
        (_body.Velocity, _body.AngularVelocity) = (_parentBody.VelocityAt(Transform.Position), _parentBody.AngularVelocity);
        if (Joints.Length > 0)
            Hang(Chance.Pick(Joints));
    }

    public void RestoreObject()
    {
        Hinge?.DestroyComponentNow();
        // At a LooseForce of 0 the body is kept, because Fasten loosens the piece again at once
        // and takes it up anew. Removal is immediate, so nothing of the old hinge or body is left
        // by then.
        if (LooseForce != 0f)
            _body.IfAlive()?.DestroyComponentNow();

        (IsEnabled, IsLoose, IsDetached, _childsAreDestroyed, _detachTimer) = (true, false, false, false, 0f);
        Transform.SetParent(_initialParent);
        foreach ((Collider collider, bool wasEnabled) in _colliders)
            collider.IsEnabled = wasEnabled;

        // Follows SetParent, as the recorded pose is relative to the initial parent.
        Transform.SetLocalPose(InitialPos, _initialRotation);
        // Comes last: it may hang the piece again, which needs IsLoose cleared and the pose in
        // place, as the hinge point is measured from it.
        Fasten();
    }

    public void WhenJointBroke(Joint joint) => BreakOff();

    protected override void WhenStarted()
    {
        _destroyableChilds = GetAllInChildren<DamageableObject>();
        _colliders = [.. GetAllInChildren<Collider>(includeInactive: true).Select(collider => (collider, collider.IsEnabled))];
        _parentBody = Transform.GetTopmostParentComponent<Body>();
        _damageController = GetInParents<VehicleDamageController>();
        _vehicle = _damageController?.Get<VehicleController>();
        (InitialPos, _initialRotation, _initialParent) = (Transform.LocalPosition, Transform.LocalRotation, Transform.Parent);
        // Needs the values recorded above, since a piece with a LooseForce of 0 is hung on
        // _parentBody at once.
        Fasten();
    }

    protected override void EachFrame()
    {
        if (!IsLoose)
            return;

        // Kills the damageable objects on the piece once per loosening, on its first frame loose.
        if (!_childsAreDestroyed)
        {
            _childsAreDestroyed = true;
            _destroyableChilds.ForEach(static child => child.Kill());
        }

        if (IsBlownOff() || IsTorn)
            BreakOff();
    }

    // While it hangs, its own body takes the blows that the vehicle's would have.
    protected override void WhenContactBegins(Contact contact)
    {
        if (!IsLoose || IsDetached)
            return;

        _damageController?.OnCollision(contact, fromStayCollistion: false);
        _vehicle?.ReportCollision(contact);
    }

    private void Fasten()
    {
        _looseHealth = LooseForce;
        if (LooseForce == 0f)
            SetAsLoose();
    }

    private void Hang(PartJoint joint)
    {
        _chosenJoint = joint;
        Hinge hinge = joint.MakeHinge();
        (hinge.ConnectedBody, hinge.ConnectedAnchor, hinge.BreakForce) = (_parentBody, InitialPos + joint.hingeAnchor, BreakForce);
        Hinge = SceneObject.Add(hinge);
        // Kept in the parent's space, so that it travels with the vehicle and only movement of the
        // piece itself counts as stretch.
        _hingeAtStart = Transform.Parent?.PointToLocal(Transform.PointToWorld(joint.hingeAnchor)) ?? Vector3.Zero;
    }

    /// <summary>Lets the wind work on the hinge, and says whether it has done so for long enough.</summary>
    private bool IsBlownOff()
    {
        if (Hinge is null || _vehicle is null || _chosenJoint is not { UseDetachSpeed: true } joint)
            return false;

        // True when both directions have the same sign, or when either is 0. A carDirection of 1
        // with a VehicleDirection of -1 gives false.
        bool facesWind = joint.carDirection * _vehicle.VehicleDirection >= 0;
        // The spring goes from springForce at rest to springForceMaxSpeed at maxDetachSpeed; at
        // half that speed it is midway between them.
        Hinge.Spring = new HingeSpring(
            Maths.Lerp(joint.springForce, joint.springForceMaxSpeed, Maths.InverseLerp(0f, joint.maxDetachSpeed, _vehicle.CurrentSpeed)),
            joint.springDamper,
            facesWind ? joint.springTargetPositionMaxSpeed : joint.springTargetPosition);

        bool isStrained = facesWind && _vehicle.CurrentSpeed > joint.maxDetachSpeed;
        // Any frame without strain starts the count again: with a DetachTime of 2, slowing down
        // after 1.9 seconds keeps the piece on.
        _detachTimer = isStrained ? _detachTimer + Clock.DeltaTime : 0f;
        return isStrained && _detachTimer >= joint.DetachTime;
    }

    /// <summary>
    /// Disabling the component ends the checks in EachFrame until RestoreObject enables it again.
    /// </summary>
    private void BreakOff()
    {
        (IsEnabled, IsDetached) = (false, true);
        if (Hinge is { } hinge)
        {
            hinge.DestroyComponent();
            // A hinge is made only after SetAsLoose has set _body, so it is not null here.
            _body!.Velocity /= 2f;
        }

        EnableColliders(true);
        Transform.SetParent(null);
    }

    private void EnableColliders(bool isEnabled)
    {
        foreach ((Collider collider, _) in _colliders)
            collider.IsEnabled = isEnabled;
    }
}
