/*
 * Turns hard knocks and weapon hits into marks on the skin. While enabled, it listens to each
 * limb: a strong enough collision leads to Bruise, which paints the bruise brushes, cries out and
 * plays particles, while a paint signal goes straight to the skin meshes and the worn clothes.
 * Only Bruise is held back by a waiting time, which the whole body shares. OnInjuryEnable and
 * OnInjuryDisable must be called in pairs, or a limb's signal is handled twice.
 */
namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Painting;
using Tarnwick.Toolkit.Ragdolls;

// Marks on the skin: bruises from hard knocks, and whatever weapons paint.
public partial class Humanoid
{
    /// <summary>The first is the body's own skin.</summary>
    [Authored] internal List<PaintableMesh> _paintables = [];
    [Authored] internal PaintSurface _targetBodyPaintable = null!;
    [Authored] internal PaintBrush[] _bruiseDecals = [];
    [Authored] internal ParticleEmitter _bruiseParticles = null!;
    [Authored] internal LayerMask _layerMask;
    [Authored] internal float _minMagnitude;
    [Authored] internal float _period = 0.1f;

    private float _nextBruiseTime;

    public IReadOnlyList<PaintableMesh> Paintables => _paintables;

    /// <summary>Counts real time, so slow motion does not lengthen it.</summary>
    public bool IsBruisePaintBussy => Clock.RealTime < _nextBruiseTime;

    /// <summary>Marks the skin and cries out, unless that has only just happened.</summary>
    /// <param name="direction">Into the body.</param>
    public void Bruise(Vector3 point, Vector3 direction)
    {
        if (IsBruisePaintBussy)
            return;

        // With a period of 0.1, a knock at 5.0 seconds blocks others on any limb until 5.1.
        _nextBruiseTime = Clock.RealTime + _period;
        foreach (PaintBrush brush in _bruiseDecals)
            brush.Paint(_targetBodyPaintable, point, Quaternion.Looking(direction));

        // A dead body is still marked, but stays silent.
        if (!_ragdollDead)
            Voice(_painClips);

        _bruiseParticles.Transform.SetPose(point, Quaternion.Identity);
        _bruiseParticles.Play();
    }

    private void OnInjuryEnable()
    {
        foreach (LimbPart limb in _limbs)
        {
            limb.PaintSignal += PaintSignal;
            limb.DetachSignal += DetachSignal;
            limb.CollisionEnter += LimbCollisionEnter;
        }
    }

    private void OnInjuryDisable()
    {
        foreach (LimbPart limb in _limbs)
        {
            limb.PaintSignal -= PaintSignal;
            limb.DetachSignal -= DetachSignal;
            limb.CollisionEnter -= LimbCollisionEnter;
        }
    }

    private void LimbCollisionEnter(Contact contact, ICollisionEnter sender)
    {
        // The speed must exceed the minimum, not just equal it. A collider without a ragdoll bone
        // gives null, which differs from this rig and so counts; the body's own limbs knocking
        // together do not.
        if (contact.PointCount > 0 && contact.RelativeVelocity.Length() > _minMagnitude
            && _layerMask.Contains(contact.Collider.SceneObject.Layer) && RagdollBone.Of(contact.Collider)?.Rig != RagdollAnimator)
        {
            Bruise(contact.Point, contact.Normal);
        }
    }

    private void PaintSignal(PaintData data, IPaintable sender)
    {
        // Each mesh gets the same data, and so does each worn cloth below.
        foreach (PaintableMesh mesh in _paintables)
            mesh.Paint(data);

        foreach (Cloth cloth in EquippedClothes)
            cloth.Paint(data);
    }
}
