namespace Tarnwick.Toolkit.Ragdolls;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;

public sealed partial class RagdollRig
{
    /// <summary>The ground counts as under the trunk when it is within this share of the hips' standing height.</summary>
    private const float GroundReach = 1.1f;

    private static readonly LayerMask Ground = LayerMask.All.Without(Layers.NoRay, Layers.Ragdoll, Layers.StableRagdoll);

    private float _riseLeft;

    public AutoGetUp AutoGetUp { get; set; } = new();

    public GetUpMotion GetUp { get; set; } = new();

    /// <summary>How high the anchor stands above the root, at scale 1.</summary>
    public float HipHeight { get; set; } = 1f;

    /// <summary>The way the being faces, in the space of its anchor.</summary>
    public Vector3 Front { get; set; } = Vector3.Forward;

    public bool LiesFaceDown => (Anchor.Dummy.Rotation * Front).Y < 0f;

    private void ConsiderGettingUp(float step)
    {
        if (Mode != RagdollMode.Falling || !AutoGetUp.IsEnabled || !FindGround(out RayHit ground) || !HasLegs())
        {
            AutoGetUp.Reset();
            return;
        }

        // Measured against the ground, which may be the bed of a lorry.
        Vector3 groundVelocity = ground.Body?.VelocityAt(ground.Point) ?? Vector3.Zero;
        if (AutoGetUp.Count(Vector3.Distance(Core.Velocity, groundVelocity) / Pace, step))
            Stand();
    }

    private bool HasLegs()
    {
        foreach (RagdollChain chain in Chains)
        {
            if (chain.Kind is ChainKind.LeftLeg or ChainKind.RightLeg && chain.Bones[0].IsSevered)
                return false;
        }

        return true;
    }

    /// <summary>Whoever lies over an edge, or with the hips up, has ground under some of the trunk only.</summary>
    private bool FindGround(out RayHit ground)
    {
        ground = default;
        foreach (RagdollBone bone in Core.Bones)
        {
            if (Cast.Ray(bone.Body.Position, Vector3.Down, out ground, HipHeight * GroundReach * _scale, Ground, Triggers.Ignore))
                return true;
        }

        return false;
    }

    /// <summary>Lays the first pose of the get-up over the body as it lies, so that only the limbs have far to blend.</summary>
    private void BeginToRise()
    {
        CopyBodiesToSkin();
        Pose hips = Anchor.Source.Pose;
        Vector3 heading = HeadingOfSkin();
        foreach (SkinBone bone in _skeleton)
            bone.RememberFallen();

        float floor = FindGround(out RayHit ground) ? ground.Point.Y : LowestPoint();
        Root.Rotation = Quaternion.FromAngles(0f, Root.Forward.Yaw, 0f);
        ShowFirstPoseOfRise();
        Root.Rotation = Quaternion.FromAngles(0f, heading.Yaw - HeadingOfSkin().Yaw, 0f) * Root.Rotation;
        Root.Position = (Root.Position + hips.Position - Anchor.Source.Position) with { Y = floor };

        Anchor.Source.Pose = hips;
        _skeleton[0].RememberFallen();
        foreach (SkinBone bone in _skeleton)
            bone.Show(bone.Fallen);

        _riseLeft = GetUp.BlendSeconds * Pace;
        DampBones(setting: 0f);
        ReattachDummies();
        ReleaseRoot();
        RememberTargets();
    }

    private void ShowFirstPoseOfRise()
    {
        foreach (SkinBone bone in _skeleton)
            bone.Show(bone.Animated);

        string state = LiesFaceDown ? GetUp.FromFront : GetUp.FromBack;
        if (!GetUp.IsEnabled || Animator is not { IsRunning: true } animator || !animator.HasState(state))
            return;

        Root.GetInChildren<ClipPlayer>()?.ReturnToController(0f);
        animator.Play(state, progress: GetUp.StartProgress);
        animator.Advance(0f);
        foreach (SkinBone bone in _skeleton)
            bone.Read();
    }

    /// <summary>From the hips towards the head. For a body that sits or kneels, the way it would topple onto the same side.</summary>
    private Vector3 HeadingOfSkin()
    {
        Vector3 spine = (Core.Bones[^1].Source.Position - Anchor.Source.Position).Normalized;
        Vector3 front = Anchor.Source.Rotation * Front;
        return spine.Horizontal + front.Horizontal * (MathF.Abs(spine.Y) * (front.Y > 0.01f ? -1f : 1f));
    }

    /// <summary>Severed limbs stay behind where they lie, and so keep their parent out in the world.</summary>
    private void ReattachDummies()
    {
        if (!Bones.Exists(static bone => bone.IsSevered))
            DummyRoot.StaysInWorld = false;

        if (Mode == RagdollMode.Off)
            SetKinematic(true);
    }

    private float LowestPoint()
    {
        float lowest = float.MaxValue;
        foreach (RagdollBone bone in Bones)
        {
            if (!bone.IsSevered)
                lowest = MathF.Min(lowest, bone.Dummy.Position.Y);
        }

        return lowest;
    }
}
