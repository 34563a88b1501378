/*
 * Takes limbs off a creature and settles how it dies of that. Signals from limb parts, explosions
 * and direct calls all end in DetachLimb, which marks the limb, frees its ragdoll bones, shrinks
 * its skin into the stump, paints the wound and then starts the dying. Losing the head makes the
 * ragdoll dead at once, while any other limb lets the body bleed out first. The last limb also
 * leads to ForceKill, and Die raises the death event and removes the body if that is enabled.
 */
namespace CodeBase.Gameplay.Entities.Creature.Base;

using CodeBase.Gameplay.Entities._Base;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Ragdolls;

// Dying and losing limbs. A lost limb makes a body limp for good, but ends its health only when it was the last.
public sealed partial class Creature
{
    [Authored] internal bool _deathDestroyIsEnabled;
    [Authored] internal float _deathDestroyDelay;
    [Authored] internal Callback _deathEvent = new();
    [Authored] internal ParticleEmitter _detachEffect = null!;
    [Authored] internal SoundSource _detachSoundEffect = null!;
    [Authored] internal ParticleEmitter _dynamicDrops = null!;

    /// <summary>The first one gets the stumps.</summary>
    [Authored] internal List<PaintableMesh> _paintables = [];
    [Authored] internal List<InjuryLimb> _injuryLimbs = [];
    [Authored] internal int _detachedLimbsLayer = Layers.Ragdoll;
    [Authored] internal LateUpdateTransformSetter _transformSetter = null!;

    /// <summary>Ignores what asks a limb to come off.</summary>
    [Authored] internal bool _deactivated;

    public IReadOnlyList<InjuryLimb> InjuryLimbs => _injuryLimbs;

    public IReadOnlyList<PaintableMesh> Paintables => _paintables;

    /// <summary>An immortal survives it.</summary>
    public void ForceKill()
    {
        // The loss of the last limb and a shattering may both call this in turn, so the second
        // call must not report damage again.
        if (IsHealthEnded)
            return;

        _healthContainer.EndHealth();
        ReportDamage();
    }

    public void Explode(float damage)
    {
        // The first limb part takes the damage for the whole body, and without limb parts none is
        // dealt.
        _limbs.FirstOrDefault()?.TakeDamage(new Damage(damage));
        DetachAll();
    }

    /// <summary>
    /// ForEach throws if the list changes under it, so nothing that a detachment sets off may add
    /// or remove injury limbs.
    /// </summary>
    public void DetachAll() => _injuryLimbs.ForEach(DetachLimb);

    public bool TryDetachRandomLimb()
    {
        List<InjuryLimb> attached = _injuryLimbs.FindAll(static limb => !limb.Detached);
        if (attached.Count == 0)
            return false;

        DetachLimb(Chance.Pick(attached));
        return true;
    }

    public void DetachLimb(InjuryLimb? injuryLimb)
    {
        if (injuryLimb is not { Detached: false })
            return;

        // Set before the rest, so that a detach signal raised meanwhile for the same limb finds it
        // gone and returns.
        injuryLimb.Detached = true;
        // The first bone found is the cut. With none found the limb still counts as lost, but
        // nothing comes off, shrinks or bleeds.
        if (BonesOf(injuryLimb) is [var cut, ..] bones)
        {
            injuryLimb.ComeOff(bones, _detachedLimbsLayer);
            CollapseSkin(bones, injuryLimb.DetachEffectParentDepth);
            Bleeding.At(cut, Transform, _detachEffect, _detachSoundEffect, _dynamicDrops);
        }

        if (injuryLimb.InjuryTexture is { } wound && _paintables is [{ Paintable: { } skin }, ..])
        {
            skin.Activate();
            skin.Fill(wound);
        }

        if (!injuryLimb.IsHead)
            ActivateDying();
        else if (BeginDying())
            SetRagdollDead();

        if (_injuryLimbs.TrueForAll(static limb => limb.Detached))
            ForceKill();
    }

    public void ActivateDying()
    {
        if (BeginDying())
            StartRoutine(Bleeding.Out(this, SetRagdollDead));
    }

    protected override void Die()
    {
        SetRagdollDead();
        _deathEvent.Invoke();
        base.Die();
        // A negative delay counts as none: -2 becomes 0.
        if (_deathDestroyIsEnabled)
            DestroySelf(MathF.Max(_deathDestroyDelay, 0f));
    }

    private List<RagdollBone> BonesOf(InjuryLimb limb)
    {
        List<RagdollBone> bones = [];
        foreach (Transform source in limb.BoneTransforms)
        {
            if (RagdollAnimator.BoneOf(source) is { } bone)
                bones.Add(bone);
            else
                Log.Warning($"Ragdoll bone not found for limb {limb.Name} and bone transform {source.Name}.");
        }

        return bones;
    }

    /// <summary>Shrinks the limb's skin into the stump, with that of so many bones above it.</summary>
    private void CollapseSkin(List<RagdollBone> bones, int parentDepth)
    {
        // Read before the loop, because giving an ancestor zero scale would drag the bones below
        // it away from the cut.
        Vector3 stump = bones[0].Source.Position;
        foreach (RagdollBone bone in bones)
        {
            Transform? ancestor = bone.Source.Parent?.Parent;
            for (int level = 0; level < parentDepth && ancestor is not null; level++, ancestor = ancestor.Parent)
                KeepShrunk(ancestor);

            // A dead body's skin hangs on the physical bones, and would fly off with them.
            if (IsRagdollDead)
            {
                // The cut bone must have a parent in the ragdoll here, or this throws.
                bone.Source.SetParent(bones[0].Parent!.Source);
                bone.Source.Position = stump;
            }

            KeepShrunk(bone.Source);
        }
    }

    private void KeepShrunk(Transform bone)
    {
        bone.LocalScale = Vector3.Zero;
        _transformSetter.ItemsList.Add(new TransformSetterItem { Transform = bone, LocalScaleIsEnabled = true });
    }

    private void OnPaintSignal(PaintData paint, IPaintable limb) => _paintables.ForEach(mesh => mesh.Paint(paint));

    private void OnDetachSignal(IDetachable sender, DetachType type)
    {
        // The flag holds back only these signals, and direct calls to DetachLimb still work. A
        // bone outside the injury limbs makes Find return null, which DetachLimb ignores.
        if (!_deactivated && sender is LimbPart part)
            DetachLimb(_injuryLimbs.Find(limb => limb.BoneTransforms.Contains(part.RagdollBone.Source)));
    }
}
