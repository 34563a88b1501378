/*
 * Builds a land mine, a spear and a plunger, which act on whatever touches them. AddTouch gives
 * each one an observer that answers to the layers in HeldWeapons.Victims, and the weapon's own
 * component listens to it: the charge on the mine, the piercer on the spear and the Plunger
 * module. The mine's effects are separate components on its root, while the spear and the plunger
 * start as hand-held weapons from HeldWeapons.Swung.
 */
namespace Tarnwick.Data.Older;

using Game.ExplodeableSystem;
using Game.ExplosionSystem;
using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Weapons;
using Tarnwick.Data.Weapons.Gadgets;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Painting;
using static Tarnwick.Data.Modelling.Shapes;

// What does its harm by being touched.
public static partial class OlderWeapons
{
    public static ResourceEntity Mine { get; } = Entry("47b2d0f9e1c8456a8e35b97c6a0d41f3", "Land mine", EntityType.Trap, BuildMine);

    /// <summary>
    /// Swung here makes the catalogue entry. The method of the same name in HeldWeapons, called by
    /// the builder, makes the weapon itself.
    /// </summary>
    public static ResourceEntity Spear { get; } = Swung("ea68153cb7d04f92a1c9f0e6483b7d25", "Spear", BuildSpear);

    public static ResourceEntity Plunger { get; } = Swung("7d39a8f60c5e41b7b4a2d61f95e8c307", "Plunger", BuildPlunger);

    private static InteractableObject BuildMine()
    {
        Shape shape = Cylinder(0.2f, 0.08f).Matte(Palette.Olive) + Cylinder(0.1f, 0.04f).At(0f, 0.05f, 0f).Metal(Palette.Gunmetal)
            + Sphere(0.018f).At(0.15f, 0.04f, 0f).Around(3).Glow(Palette.Red);
        InteractableObject mine = new EntityTemplate("Land mine", shape.Grounded()) { Mass = 8f, Surface = Surfaces.Metal }.BuildOlder();
        SceneObject root = mine.SceneObject;
        // The blast is made harmless because damage, lost limbs and shoves come from the
        // components added below. Making it harmful would add its harm to theirs.
        SphericalExplosion explosion = new Blast(4.5f) { IsHarmful = false }.AddTo(root, Vector3.Up * 0.15f);
        // The explosion's own sound is taken out, since ExplodeAudioPlayer plays the bang;
        // otherwise both would be heard.
        explosion.Reactors.RemoveAll(reactor => reactor is Game.ExplosionSystem.PlayAudio);
        // A turn of -90 degrees about X points local forward straight up, so effects below it that
        // spray forwards spray upwards.
        SceneObject above = root.AddChild("Above", localRotation: Quaternion.FromAngles(-90f, 0f, 0f));
        root.Add(new ExplodeAudioPlayer
        {
            _audioSource = root.AddChild("Bang").Add(new SoundSource { NearDistance = 25f, FarDistance = 600f }),
            _audioClip = BlastSounds.Boom,
        });
        root.Add(new ExplodeEffectPlayer
        {
            _landEffect = above.AddChild("Clods").Add(ParticleEffects.Chips(Palette.Soil, 30, 0.15f, speed: 12f).OnCue()),
            _airEffect = above.AddChild("Sparks").Add(ParticleEffects.Embers(40, speed: 20f, size: 0.06f, spread: 180f).OnCue()),
        });
        root.Add<ExplodeRagdollRelaxer>();
        // Damage and limb loss have separate reaches. Someone 1 away is within the 2.5 for damage
        // but outside the 0.45 for losing a limb.
        root.Add(new ExplodeDamageDealer { _damageDistance = 2.5f, _damageParameters = new DamageParameters { _damageCount = 8f } });
        root.Add(new ExplodeLimbDetacher { _detachDistance = 0.45f });
        // A velocity change ignores mass, so light and heavy things are thrown alike. The mask
        // leaves out the character and player layers that the touch observer includes.
        root.Add(new ExplodeForceApplyer
        {
            _layerMask = GameLayers.Bones | GameLayers.Things,
            _addForceParameters = new ForceParameters { _force = 10f, _forceMode = ForceKind.VelocityChange },
        });
        // Only the object with the mine's first renderer is switched off. The root has to stay
        // active, since the bang and the particles are its children.
        root.Add(new ExplodeDeactiveObjects { _deactivateObjects = [mine.MeshRenderersContainers[0].Renderers[0].SceneObject] });
        // The delay leaves the sound and the particles 3.5 seconds to play before the mine is
        // removed with them.
        root.Add(new ExplodeSelfDestroyer { _destroyAfter = 3.5f });
        // This joins the trap together: the touch observer serves as the pressure plate for the
        // explosion made above.
        root.Add(new ExplosiveCharge { _explosion = explosion, _pressurePlate = AddTouch(mine) });
        root.Add(new ExplodeMineTaskCounter { _interactable = mine });
        return mine;
    }

    private static InteractableObject BuildSpear()
    {
        // The head is laid along the shaft before it is scaled, so the 0.4 flattens it sideways
        // into an upright blade. Its half-width becomes 0.045 × 0.4 = 0.018, the same as the
        // shaft's radius.
        Shape shape = Rod(V(0f, 0f, -0.6f), V(0f, 0f, 0.75f), 0.018f).Matte(Palette.Wood)
            + Cone(0.045f, 0.25f).AlongZ().Scale(0.4f, 1f, 1f).At(0f, 0f, 0.85f).Metal(Palette.Silver);
        InteractableObject spear = HeldWeapons.Swung("Spear", shape, Surfaces.Wood);
        // Only the brushes for skin are taken from the set of wounds, so the set must have an
        // entry for that material.
        PaintBrush[] wound = Bullet.Wounds(0.08f)[PaintMaterialType.Skin];
        // The piercer gets the spear's own body and colliders besides the observer. What a hit
        // does is decided by the reactors, so a new effect belongs in that list.
        return spear.With(new SimplePiercer
        {
            _selfRigidbody = spear.Rigidbody!,
            _collisionObserver = AddTouch(spear),
            _collidersContainer = spear.CollidersContainers[0],
            Reactors =
            [
                new global::RelaxRagdoll(),
                new global::DealDamage { _damageParameters = new DamageParameters { _damageCount = 45f, _damageType = DamageType.Pierce } },
                new global::PaintDecal { _bloodDecals = wound },
                new PlayPierceEffect(),
            ],
        });
    }

    private static InteractableObject BuildPlunger()
    {
        // Turning the dome by -90 degrees about X makes it bulge back towards the handle, with the
        // open side in front. This also closes the gap of 0.06 between the stick's end at 0.42 and
        // the dome's place at 0.48.
        Shape shape = Rod(V(0f, 0f, -0.1f), V(0f, 0f, 0.42f), 0.014f).Matte(Palette.Wood)
            + Dome(0.08f).Rotate(-90f, 0f, 0f).At(0f, 0f, 0.48f).Gloss(Palette.Red);
        InteractableObject plunger = HeldWeapons.Swung("Plunger", shape, Surfaces.Rubber);
        // The sound source is added without a clip, because the module is given one clip for
        // sticking and another for coming off.
        return plunger.With(new global::Plunger
        {
            _collisionObserver = AddTouch(plunger),
            _connectParameters = new ConfigurableJointParameters(),
            _selfRigidbody = plunger.Rigidbody!,
            _allowedColliders = plunger.CollidersContainers[0],
            _source = plunger.SceneObject.Add<SoundSource>(),
            _connectClip = GadgetSounds.Wrap,
            _disconnectClip = GadgetSounds.Pop,
            _grabbable = plunger.GetInteractive<Grabbable>()!,
        });
    }

    /// <summary>
    /// The mask leaves out scenery, so the ground beneath a mine or a wall beside a spear does not
    /// count as a touch. With the cooldown off, one contact does not hold back the next. Each call
    /// adds another observer, so call it once for each weapon.
    /// </summary>
    private static CollisionObserver AddTouch(InteractableObject entity) =>
        entity.SceneObject.Add(new CollisionObserver { collidingLayerMask = HeldWeapons.Victims, _useCooldown = false });
}
