namespace Tarnwick.Toolkit.Ragdolls;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;

/// <summary>
/// An active ragdoll: a skeleton of bodies and joints beside an animated one. Standing, the bodies follow the animation; fallen,
/// the skin follows the bodies. Disabling the component stops its muscles and its getting up, and leaves a standing body's bones
/// to the caller (see <see cref="FollowAnimation"/>); falls, pushes and teleports work regardless. Made by <see cref="RagdollBuilder"/>.
/// </summary>
public sealed partial class RagdollRig : Component
{
    /// <summary>A bone's radius of gyration over its bulk.</summary>
    private const float Stoutness = 0.4f;

    private const float MaxSpin = 25f;

    [Authored] private float _totalMass = 50f;

    // Copied too, so that the copy of a fallen being, which starts out standing, gets its root back.
    [Authored] private List<Collider> _suspendedColliders = [];
    [Authored] private Body? _heldRootBody;
    [Authored] private bool _wasRootKinematic;

    private float _scale = 1f;

    /// <summary>Raised at once on every change of mode, before any push that caused it is applied.</summary>
    public event Action? ModeChanged;

    /// <summary>The object that is the being as a whole. It is kept with the body during a fall.</summary>
    public Transform Root { get; set; } = null!;

    /// <summary>The parent of all physical bones. It does not move with them: to watch the body, watch the anchor.</summary>
    public Transform DummyRoot { get; set; } = null!;

    public RigAnimator? Animator { get; set; }

    /// <summary>The trunk comes first.</summary>
    public List<RagdollChain> Chains { get; set; } = [];

    /// <summary>All bones, each after its parent.</summary>
    public List<RagdollBone> Bones { get; set; } = [];

    public List<Body> Bodies { get; set; } = [];

    public List<Collider> Colliders { get; set; } = [];

    /// <summary>The hips.</summary>
    public RagdollBone Anchor => Bones[0];

    public RagdollChain Core => Chains[0];

    public RagdollMode StartMode { get; set; } = RagdollMode.Standing;

    public RagdollMode Mode { get; private set; } = RagdollMode.Standing;

    /// <summary>Falling or asleep.</summary>
    public bool IsDown => Mode is RagdollMode.Falling or RagdollMode.Sleep;

    /// <summary>True from the end of the first frame, or from the first fall or teleport if that is sooner.</summary>
    public bool IsReady { get; private set; }

    /// <summary>The skin hangs directly on the physical bones, for good. See <see cref="GoLifeless"/>.</summary>
    public bool IsLifeless => Anchor.Source.Parent == Anchor.Dummy;

    /// <summary>For a body in another's grip: it keeps its muscles as they are, does not get up, and leaves its root alone.</summary>
    public bool IsSuspended { get; set; }

    /// <summary>Off for a plump body, whose limbs overlap in every pose. It is read once, as the rig gets ready.</summary>
    public bool CollidesWithItself { get; set; } = true;

    public Callback LostBalance { get; set; } = new();

    /// <summary>Invoked when the body begins to get up.</summary>
    public Callback RegainedBalance { get; set; } = new();

    public float TotalMass
    {
        get => _totalMass;
        set
        {
            _totalMass = value;
            WeighBones();
        }
    }

    public RagdollChain? Chain(ChainKind kind) => Chains.Find(chain => chain.Kind == kind);

    /// <summary>The bone with this id or, for a human bone without a body of its own such as the neck, the one that carries it.</summary>
    public RagdollBone? Bone(HumanBone id)
    {
        RagdollBone? found = Bones.Find(bone => bone.Id == id);
        for (Transform? at = found is null ? Animator?.Bone(id) : null; found is null && at is not null; at = at.Parent)
            found = BoneOf(at);

        return found;
    }

    public RagdollBone? BoneOf(Transform source) => Bones.Find(bone => bone.Source == source);

    public void Fall() => SetMode(RagdollMode.Falling);

    /// <summary>Gets up now, wherever the body is.</summary>
    public void Stand() => SetMode(RagdollMode.Standing);

    /// <summary>Does nothing for a lifeless body.</summary>
    public void SetMode(RagdollMode mode)
    {
        MakeReady();
        if (mode == Mode || IsLifeless)
            return;

        bool wasDown = IsDown;
        bool wasOff = Mode == RagdollMode.Off;
        Mode = mode;
        if (wasOff || mode == RagdollMode.Off)
            Bodies.ForEach(body => body.DetectsCollisions = wasOff);

        if (IsDown && !wasDown)
            BeginFall();
        else if (wasDown && !IsDown)
            BeginToRise();

        Log.Guard(ModeChanged);
        if (Mode != mode || IsDown == wasDown)
            return;

        // After the listeners, who may first take the root out of a seat.
        if (IsDown)
            HoldRoot();

        (IsDown ? LostBalance : RegainedBalance).Invoke();
    }

    /// <summary>Applies to all bones that are still attached.</summary>
    public void SetKinematic(bool isKinematic)
    {
        foreach (RagdollBone bone in Bones)
            bone.Body.IsKinematic = isKinematic && !bone.IsSevered;
    }

    /// <summary>Makes the bones solid on a layer. Limbs that are off are no longer the body's to move, and stay as they are.</summary>
    public void SetUpBones(int layer, bool isKinematic)
    {
        foreach (RagdollBone bone in Bones.Where(static bone => !bone.IsSevered))
        {
            (bone.Body.IsKinematic, bone.Body.DetectsCollisions, bone.SceneObject.Layer) = (isKinematic, true, layer);
            foreach (Collider collider in bone.Colliders)
                (collider.IsEnabled, collider.SceneObject.Layer) = (true, layer);
        }
    }

    /// <summary>Sends the kinematic bones after the animated ones. Call it each step for a standing body whose rig is disabled.</summary>
    public void FollowAnimation()
    {
        foreach (RagdollBone bone in Bones)
        {
            if (!bone.IsSevered && bone.Body.IsKinematic)
                bone.Body.MoveTo(bone.Source.Position, bone.Source.Rotation);
        }
    }

    /// <summary>Puts the root there and takes the whole body along, in the pose it has and at rest.</summary>
    public void Teleport(Vector3 position, Quaternion? rotation = null)
    {
        MakeReady();
        var target = new Pose(position, rotation ?? Root.Rotation);
        Pose move = target * Root.Pose.Inverted;
        Root.Pose = target;
        if (Root.Get<Body>() is { IsKinematic: false } rootBody)
            rootBody.Velocity = rootBody.AngularVelocity = Vector3.Zero;

        foreach (RagdollBone bone in Bones)
        {
            if (!bone.IsSevered)
                Place(bone, DummyRoot.StaysInWorld ? move * bone.Dummy.Pose : bone.Source.Pose);
        }

        _lastVelocity = Vector3.Zero;
        if (IsDown && !IsLifeless)
            CopyBodiesToSkin();
    }

    /// <summary>Cuts a bone off with all that hangs on it, and fells the body. The skin is the caller's to deal with.</summary>
    public void Sever(RagdollBone bone)
    {
        if (bone.Parent is null || !bone.Joint.IsEnabled)
            return;

        // Listeners to the fall may put all bones on one layer, but the limb's was chosen on purpose.
        List<RagdollBone> limb = Bones.FindAll(other => other.HangsOn(bone));
        var layers = limb.SelectMany(part => part.Colliders.Select(shape => shape.SceneObject).Append(part.SceneObject))
            .Select(owner => (Owner: owner, owner.Layer)).ToList();
        if (!IsDown)
            Fall();

        layers.ForEach(entry => entry.Owner.Layer = entry.Layer);
        bone.Joint.IsEnabled = false;
        PhysicsWorld.IgnorePair(bone.Body, bone.Parent.Body);
        foreach (RagdollBone part in limb)
        {
            part.IsSevered = true;
            Slacken(part);
        }
    }

    /// <summary>
    /// Hands the body over to physics for good: hangs each animated bone on its physical one, and leaves the joints a weak spring
    /// towards their rest pose. The caller stops the animator. Doing the same by hand has the same effect.
    /// </summary>
    public void GoLifeless(float jointSpring)
    {
        MakeReady();
        if (!IsDown && !IsLifeless)
            Loosen();

        AutoGetUp.IsEnabled = GetUp.IsEnabled = IsEnabled = false;
        foreach (RagdollBone bone in Bones)
        {
            bone.Joint.TargetPosition = Vector3.Zero;
            bone.Joint.TargetRotation = Quaternion.Identity;
            bone.Joint.SlerpDrive = new AxisDrive(jointSpring, 0f);
            if (bone.IsSevered)
                continue;

            bone.Source.SetParent(bone.Dummy);
            bone.Source.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        }
    }

    internal void Step(float step)
    {
        if (!IsReady)
            return;

        FollowScale();
        ApplyLastingPushes(step);
        AdvanceFades(step);
        if (IsLifeless)
            DummyRoot.StaysInWorld = true;
        else if (IsDown)
            StepFallen(step);
        else if (IsRunning && Mode == RagdollMode.Standing)
            StepStanding(step);

        if (IsDown || IsLifeless)
            LetRest(step);
    }

    private static void Place(RagdollBone bone, Pose pose)
    {
        bone.Body.Position = pose.Position;
        bone.Body.Rotation = pose.Rotation;
        if (!bone.Body.IsKinematic)
            bone.Body.Velocity = bone.Body.AngularVelocity = Vector3.Zero;
    }

    private void MakeReady()
    {
        if (IsReady)
            return;

        IsReady = true;
        FindSkeleton();
        IgnoreTouchingBones();
        if (IsLifeless)
            return;

        DummyRoot.StaysInWorld = false;
        ReleaseRoot();
        FollowScale();
        Bones.ForEach(bone => Place(bone, bone.Source.Pose));
        ReadAnimation();
        if (IsRunning)
            SetKinematic(StartMode == RagdollMode.Off);

        SetMode(StartMode);
    }

    /// <summary>Limbs that sprout close together, and a bone's neighbours but one, overlap in ordinary poses.</summary>
    private void IgnoreTouchingBones()
    {
        for (int i = 0; i < Bones.Count && !CollidesWithItself; i++)
        {
            for (int other = 0; other < i; other++)
                PhysicsWorld.IgnorePair(Bones[i].Body, Bones[other].Body);
        }

        foreach (RagdollBone bone in Core.Bones)
        {
            if (bone.Parent?.Parent is { } grandparent)
                PhysicsWorld.IgnorePair(bone.Body, grandparent.Body);
        }

        foreach (RagdollChain limb in Chains.Skip(1))
        {
            RagdollBone first = limb.Bones[0];
            foreach (RagdollBone trunk in Core.Bones.SkipLast(1).Where(bone => bone.Parent == first.Parent || bone == first.Parent?.Parent))
                PhysicsWorld.IgnorePair(first.Body, trunk.Body);
        }
    }

    /// <summary>Anchors grow with the scale by themselves, so whatever was written to them meanwhile is put right.</summary>
    private void FollowScale()
    {
        float scale = Root.WorldScale.Y;
        if (MathF.Abs(scale - _scale) < 1e-4f || scale <= 0f)
            return;

        if (DummyRoot.StaysInWorld)
        {
            Vector3 pivot = Root.Position;
            DummyRoot.Position = pivot + (DummyRoot.Position - pivot) * (scale / DummyRoot.LocalScale.Y);
            DummyRoot.LocalScale = new Vector3(scale);
        }

        _scale = scale;
        WeighBones();
        foreach (RagdollBone bone in Bones)
            bone.Joint.ConnectedAnchor = bone.Socket;
    }

    /// <summary>A thin limb is given the inertia of a stouter one: left as it is, any graze sets it whirling about its length.</summary>
    private void WeighBones()
    {
        foreach (RagdollBone bone in Bones)
        {
            float gyration = Stoutness * bone.Bulk * _scale;
            bone.Body.Mass = _totalMass * bone.MassShare;
            bone.Body.MaxSpin = MaxSpin / Pace;
            bone.Body.Inertia = new Vector3(bone.Body.Mass * gyration * gyration);
        }
    }

    private void BeginFall()
    {
        _riseLeft = 0f;
        _fallenFor = _lyingFor = 0f;
        _tone = 1f;
        _flailTurns = Chance.Value;
        AutoGetUp.Reset();
        Loosen();
        ReadAnimation();
        _lastVelocity = Anchor.Body.Velocity;
    }

    /// <summary>Sets the bodies free in the pose that the skin shows, moving as the being did.</summary>
    private void Loosen()
    {
        FollowScale();
        DummyRoot.StaysInWorld = true;
        Vector3 velocity = Root.Get<Body>() is { IsKinematic: false } rootBody ? rootBody.Velocity : Vector3.Zero;
        SetKinematic(false);
        foreach (RagdollBone bone in Bones)
        {
            if (bone.IsSevered)
                continue;

            Place(bone, bone.Source.Pose);
            bone.Body.Velocity = velocity;

            // Bones without a body, such as a collar bone, may have carried the joint off its socket.
            if (bone.Parent is { } parent)
                bone.Joint.ConnectedAnchor = parent.Dummy.PointToLocal(bone.Source.Position);
        }
    }

    /// <summary>Left as it is, the root's own body would stand about as an invisible obstacle.</summary>
    private void HoldRoot()
    {
        if (Root.Get<Body>() is not { } body)
            return;

        (_heldRootBody, _wasRootKinematic) = (body, body.IsKinematic);
        body.IsKinematic = true;
        Root.CollectInChildren(_suspendedColliders);
        _suspendedColliders.RemoveAll(shape => shape.Body != body || shape.IsTrigger || !shape.IsEnabled);
        _suspendedColliders.ForEach(shape => shape.IsEnabled = false);
    }

    private void ReleaseRoot()
    {
        _heldRootBody.IfAlive()?.IsKinematic = _wasRootKinematic;
        _heldRootBody = null;
        _suspendedColliders.ForEach(shape => shape.IfAlive()?.IsEnabled = true);
        _suspendedColliders.Clear();
    }
}
