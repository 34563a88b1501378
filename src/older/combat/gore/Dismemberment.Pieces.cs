/*
 * Takes a puppet apart by severing muscles and showing ready-made pieces where the body was. Arms
 * and legs go through DetachLimb, which severs the limb, hands its muscles over to fake bones
 * through MoveToFakeBones, bleeds and pushes it away. The head is collapsed and a brain spilled
 * instead, while the loss of the pelvis swaps the body for an upper half and takes both legs
 * along. The muscle indices and fake bone tables must agree with the puppet's layout.
 */
namespace Game.DismembermentSystem;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Puppets;

// What comes off, and what is shown in its place.
public sealed partial class Dismemberment
{
    /// <summary>
    /// Each limb index is the first of three consecutive muscles: the left leg takes 1 to 3, the
    /// right leg 4 to 6, the left arm 9 to 11 and the right arm 13 to 15.
    /// </summary>
    private const int LeftLegMuscle = 1, RightLegMuscle = 4, WaistMuscle = 7, LeftArmMuscle = 9, HeadMuscle = 12, RightArmMuscle = 13;
    private const int MusclesInALimb = 3;
    private const float PieceImpulse = 10f;
    private const float BeheadingDamage = 100_000f;
    private const float PelvisMass = 3f, WaistMass = 2f;

    /// <summary>As good as nothing, but a bone of this size still has an inverse.</summary>
    internal static readonly Vector3 Collapsed = new(0.001f);

    [Authored] internal SceneObject _upperBodySkin = null!;
    [Authored] internal SceneObject _colon = null!;
    [Authored] internal SceneObject _hipbone = null!;

    /// <summary>Its bones are the pattern for those of every lost limb.</summary>
    [Authored] internal SkinnedVisual _headd = null!;
    [Authored] internal SceneObject _brain = null!;
    [Authored] internal Body _brainRigidbody = null!;
    [Authored] internal SceneObject _brainParent = null!;
    [Authored] internal SkinnedVisual _leftArmRenderer = null!;
    [Authored] internal SkinnedVisual _rightArmRenderer = null!;
    [Authored] internal SkinnedVisual _leftLegRenderer = null!;
    [Authored] internal SkinnedVisual _rightLegRenderer = null!;

    /// <summary>What a lost limb's mesh follows, by bone index. The three lowest take over its three muscles.</summary>
    [Authored] internal Dictionary<int, Transform> _leftArmFakeBones = [];
    [Authored] internal Dictionary<int, Transform> _rightArmFakeBones = [];
    [Authored] internal Dictionary<int, Transform> _leftLegFakeBones = [];
    [Authored] internal Dictionary<int, Transform> _rightLegFakeBones = [];

    public void DetachLeftArm() => DetachLimb(LeftArmMuscle, _leftArmRenderer, _leftArmFakeBones);

    public void DetachRightArm() => DetachLimb(RightArmMuscle, _rightArmRenderer, _rightArmFakeBones);

    public void DetachLeftLeg() => DetachLeg(LeftLegMuscle, _leftLegRenderer, _leftLegFakeBones);

    public void DetachRightLeg() => DetachLeg(RightLegMuscle, _rightLegRenderer, _rightLegFakeBones);

    public void DetachHead(HumanBodyPart head)
    {
        Body skull = head.Rigidbody;
        // The brain starts at the skull's pose and takes over its velocities, so that it flies on
        // with the body before the upward push is added.
        Spill(_brain, new Pose(skull.Position, skull.Rotation));
        (_brainRigidbody.Velocity, _brainRigidbody.AngularVelocity) = (skull.Velocity, skull.AngularVelocity);
        _brainRigidbody.AddForce(Vector3.Up * PieceImpulse, ForceKind.Impulse);
        Puppet.Muscles[HeadMuscle].Target.LocalScale = Collapsed;
        _character.BaseHeadScale = Collapsed.X;
        head.TakeDamage(new Damage(BeheadingDamage));
        Bleed(Puppet.Muscles[HeadMuscle].Body);
    }

    public void DetachPelvis(Transform pelvis)
    {
        if (BodySkin?.Renderer is SkinnedVisual body && _upperBodySkin.Get<SkinnedVisual>() is { } upperBody)
            Dress(upperBody, body.Mesh, body.Materials);

        _characterAppearance.Hide();
        _upperBodySkin.SetActive(true);
        Puppet.Kill();
        Spill(_colon, pelvis.Pose);
        // A leg lost earlier is skipped by DetachLeg, so it is not torn off or bled a second time.
        DetachLeftLeg();
        DetachRightLeg();
        Bleed(Puppet.Hips.Body);
        (Puppet.Hips.Body.Mass, Puppet.Muscles[WaistMuscle].Body.Mass) = (PelvisMass, WaistMass);
        Puppet.Sever(WaistMuscle);
    }

    /// <summary>
    /// Only the length of the given array counts: index 7 yields the fake bone under key 7 if there
    /// is one, or else bone 7 of the pattern mesh, which must therefore reach that far.
    /// </summary>
    public Transform?[] ReplaceBones(Transform?[] bones, Dictionary<int, Transform> replaceBones)
    {
        var replaced = new Transform?[bones.Length];
        for (int i = 0; i < bones.Length; i++)
            replaced[i] = replaceBones.GetValueOrDefault(i) ?? _headd.Bones[i];

        return replaced;
    }

    private static void Dress(SkinnedVisual piece, Mesh? mesh, IEnumerable<Material?> materials) =>
        (piece.Mesh, piece.Materials) = (mesh, [.. materials]);

    private void Spill(SceneObject piece, Pose place)
    {
        piece.Transform.SetParent(_brainParent.Transform);
        piece.Transform.Pose = place;
        piece.SetActive(true);
    }

    private void DetachLeg(int muscle, SkinnedVisual piece, Dictionary<int, Transform> fakeBones)
    {
        if (Puppet.Muscles[muscle].IsSevered)
            return;

        _hipbone.SetActive(true);
        DetachLimb(muscle, piece, fakeBones);
    }

    private void DetachLimb(int index, SkinnedVisual piece, Dictionary<int, Transform> fakeBones)
    {
        Muscle top = Puppet.Muscles[index];
        Puppet.Sever(index);

        // An arm can be cut twice, and the second cut must not shrink the piece that fell off at the first.
        if (!fakeBones.ContainsValue(top.Target))
            MoveToFakeBones(top, piece, fakeBones);

        Bleed(top.Body);
        top.Body.AddLocalForce(top.Transform.Right * PieceImpulse, ForceKind.Impulse);
    }

    private void MoveToFakeBones(Muscle top, SkinnedVisual piece, Dictionary<int, Transform> fakeBones)
    {
        if (BodySkin?.Pieces.GetValueOrDefault(top.Require<HumanBodyPart>().BodyPartType) is { } worn)
            Dress(piece, worn.Mesh, worn.Materials);

        piece.Bones = ReplaceBones(piece.Bones, fakeBones);
        piece.SceneObject.SetActive(true);
        // The old bone has to shrink before the loop below, which points the same muscle at a fake
        // bone; afterwards this line would collapse the severed piece instead.
        top.Target.LocalScale = Collapsed;

        int next = top.Index;
        // Sorted keys pair with muscles in order: keys 12, 7, 9 and 20 on the left arm give 7 to
        // muscle 9, 9 to muscle 10 and 12 to muscle 11, while 20 drives no muscle.
        foreach (int key in fakeBones.Keys.Order().Take(MusclesInALimb))
        {
            Muscle muscle = Puppet.Muscles[next++];
            muscle.Target = fakeBones[key];
            // The fake bone jumps to where the muscle is now, so the mesh does not snap to the
            // bone's authored place.
            muscle.Target.Pose = muscle.Transform.Pose;
        }
    }
}
