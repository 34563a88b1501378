namespace Core.Systems.InteractableSystem;

using Game.DamageSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Ragdolls;

// Losing limbs. That makes a body limp for good, but it ends its health only when the last one is gone.
public partial class Humanoid
{
    /// <summary>Left arm, right arm, left leg, right leg, head.</summary>
    [Authored] internal List<InjuryLimb> _injuryLimbs = [];
    [Authored] internal ParticleEmitter _detachEffect = null!;
    [Authored] internal ParticleEmitter _bloodExplosionEffect = null!;
    [Authored] internal ParticleEmitter _dynamicDrops = null!;
    [Authored] internal SoundSource _detachSoundEffect = null!;
    [Authored] internal int _detachedLimbsLayer = Layers.Ragdoll;

    /// <summary>Ignores what asks a limb to come off.</summary>
    [Authored] internal bool _deactivated;

    public IReadOnlyList<InjuryLimb> InjuryLimbs => _injuryLimbs;

    public void DetachLeftArm() => CutOff(_injuryLimbs[0]);

    public void DetachRightArm() => CutOff(_injuryLimbs[1]);

    public void DetachLeftLeg() => DetachLimb(_injuryLimbs[2]);

    public void DetachRightLeg() => DetachLimb(_injuryLimbs[3]);

    public void DetachHead() => DetachLimb(_injuryLimbs[4]);

    public void DetachAll() => _injuryLimbs.ForEach(DetachLimb);

    public bool TryDetachRandomLimb()
    {
        List<InjuryLimb> attached = _injuryLimbs.FindAll(region => !region.Detached);
        if (attached.Count == 0)
            return false;

        DetachLimb(Chance.Pick(attached));
        return true;
    }

    public void Explode(float damage)
    {
        _limbs.FirstOrDefault()?.TakeDamage(new Damage(damage));
        _bloodExplosionEffect.Transform.Position = (_animator.Bone(HumanBone.Spine) ?? Transform).Position;
        _bloodExplosionEffect.Play();
        DetachAll();
    }

    public void DetachLimb(InjuryLimb region)
    {
        if (region.Detached)
            return;

        List<RagdollBone> bones = region.BoneIdS.ConvertAll(id => RagdollAnimator.Bone(id)!);
        region.ComeOff(bones, _detachedLimbsLayer);
        CollapseSkin(bones);
        if (region.InjuryTexture is { } wound)
            _targetBodyPaintable.Fill(wound);

        Bleeding.At(bones[0], Transform, _detachEffect, _detachSoundEffect, _dynamicDrops);
        region.Detached = true;
        if (region.Id == InjuryLimbId.Head)
        {
            _animator.Bone(HumanBone.Neck)?.LocalScale = Vector3.Zero;
            DieImmediatly();
        }
        else if (region.Id is InjuryLimbId.LeftLeg or InjuryLimbId.RightLeg)
        {
            ActivateDying();
        }

        if (_injuryLimbs.TrueForAll(other => other.Detached))
            TryKill();
    }

    public void ActivateDying()
    {
        if (BeginDying())
            StartRoutine(Bleeding.Out(this, SetRagdollDead));
    }

    public void DieImmediatly()
    {
        if (BeginDying())
            SetRagdollDead();
    }

    /// <summary>Unlike an arm that is bitten off, one that is cut off bleeds until its owner is dead.</summary>
    private void CutOff(InjuryLimb arm)
    {
        if (arm.Detached)
            return;

        DetachLimb(arm);
        ActivateDying();
    }

    /// <summary>Shrinks the region's skin, and any clothes over it, into the stump.</summary>
    private void CollapseSkin(List<RagdollBone> bones)
    {
        Vector3 stump = bones[0].Source.Position;
        foreach (RagdollBone bone in bones)
        {
            // A dead body's skin hangs on the physical bones, and would fly off with them.
            if (_ragdollDead)
            {
                bone.Source.SetParent(bones[0].Parent!.Source);
                bone.Source.Position = stump;
            }

            bone.Source.LocalScale = Vector3.Zero;
        }
    }

    private void DetachSignal(IDetachable sender, DetachType type)
    {
        if (_deactivated || sender is not LimbPart limb)
            return;

        Action? detach = limb.RagdollBone.Id switch
        {
            HumanBone.LeftUpperArm => DetachLeftArm,
            HumanBone.RightUpperArm => DetachRightArm,
            HumanBone.LeftUpperLeg => DetachLeftLeg,
            HumanBone.RightUpperLeg => DetachRightLeg,
            HumanBone.Head => DetachHead,
            _ => null,
        };
        detach?.Invoke();
    }
}
