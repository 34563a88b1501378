/*
 * Handles two kinds of body one after the other: a puppet's muscle goes to Jolt, and a ragdoll's
 * bone is either pushed or, with _knockOut set, passed to KnockOut. A collider that belongs to
 * neither is left alone.
 */
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>Jolts the struck limb of a ragdoll or a puppet, or knocks the whole body down.</summary>
public sealed class RelaxAfterShot : ShotReactor
{
    private const float JoltSeconds = 0.1f;
    private const float KnockSeconds = 0.01f;

    [Authored] internal float _unpin;
    [Authored] internal float _force;
    [Authored] internal bool _knockOut;
    [Authored] internal float _knockOutForce = 100f;

    public override string Name => "RELAX RAGDOLL";

    public override void ReactOnShot(ShotData shotData)
    {
        if (Muscle.Of(shotData.ShotCollider) is { } muscle)
            Jolt(muscle, shotData);

        if (RagdollBone.Of(shotData.ShotCollider) is not { } bone)
            return;

        // In knock-out mode a bone without a LimbPart gets no push at all.
        if (!_knockOut)
            bone.Rig.Push(bone, shotData.Direction * _force, ForceKind.Impulse, JoltSeconds);
        else if (bone.Body.Get<LimbPart>() is { } limb)
            KnockOut(bone, limb, shotData.Direction * _knockOutForce);
    }

    private void Jolt(Muscle muscle, ShotData shotData)
    {
        // A puppet above the giant scale shrugs the shot off entirely, knock-out included.
        if (muscle.Transform.WorldScale.X > PuppetBlows.GiantScale)
            return;

        muscle.Hit(_unpin, shotData.Direction * _force, shotData.ShotPoint);
        // A severed muscle still takes the blow, but no longer topples its former owner.
        if (_knockOut && !muscle.IsSevered)
            muscle.GetInParents<IPuppetCharacter>()?.LoseBalanceByRagdoll();
    }

    private static void KnockOut(RagdollBone bone, LimbPart limb, Vector3 impulse)
    {
        // Without a running animator, or with the limb's knock-out blocked, the same impulse only
        // pushes the struck bone.
        if (bone.Rig.Animator is { IsEnabled: true } && !limb.KnockoutBlocked)
            bone.Rig.KnockDown(impulse, seconds: KnockSeconds, struck: bone.Body);
        else
            bone.Rig.Push(bone, impulse, ForceKind.Impulse, KnockSeconds);
    }
}
