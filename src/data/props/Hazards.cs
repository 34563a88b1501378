/*
 * Defines props that burn briefly and then explode. Explosive builds the body, attaches the blast,
 * and adds a hidden flame child that also carries the charge. Damage calls the prop's Explode; the
 * prop's _setOff event leads to Ignite, which shows the flame and schedules GoOff after a random
 * fuse. The flame's active state doubles as the record that the fuse is lit.
 */
namespace Tarnwick.Data.Props;

using CodeBase.Gameplay.Entities.Props;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Game.ExplosionSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Tweens;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>Props that explode when they are hurt.</summary>
public static class Hazards
{
    /// <summary>How long a prop burns before it goes off. It makes a chain ripple instead of being one bang.</summary>
    private const float ShortestFuse = 0.12f;
    private const float LongestFuse = 0.3f;

    public static ResourceEntity Barrel { get; } = Prop.Entry(
        "48d7f0b3a15e4c92be06d39a7c81f524", "Explosive barrel",
        name => Explosive(name, Drum(Red) + Warning().At(0, 0.46f, 0.3f).Around(3), mass: 45f, new Blast(6.5f)),
        "Shoot it from a distance.");

    public static ResourceEntity GasBottle { get; } = Prop.Entry(
        "d39a6c15e70b4f8ca24e81b5f0d7c693", "Gas bottle",
        name => Explosive(name, Bottle(), mass: 18f, new Blast(4.5f)), "A smaller bang, easier to carry.");

    public static ResourceEntity Bomb { get; } = Prop.Entry(
        "6f24b8e9c0d3471a9d5c72e4a1b80f36", "Big bomb",
        name => Explosive(name, RoundBomb(), mass: 120f, new Blast(13f) { Push = 22f }), "Clears the whole street.");

    /// <summary>
    /// The top is sunk to 0.875 inside a rim at 0.9. Each Row is centred on 0.455, so the painted
    /// hoops lie at 0.265 and 0.645 and the metal ones at the two ends. Clutter uses the same drum
    /// for its harmless one.
    /// </summary>
    public static Shape Drum(Color color) =>
        Lathe([(0, 0), (0.3f, 0), (0.3f, 0.9f), (0.28f, 0.9f), (0.28f, 0.875f), (0, 0.875f)], 20).Gloss(color)
        + Torus(0.297f, 0.016f).At(0, 0.455f, 0).Row(2, 0, 0.38f, 0).Gloss(color.Darker(0.2f))
        + Torus(0.295f, 0.016f).At(0, 0.455f, 0).Row(2, 0, 0.878f, 0).Metal(Gunmetal)
        + Cylinder(0.04f, 0.03f, 8).At(0.16f, 0.885f, 0).Metal(Steel);

    /// <summary>
    /// The black flame is thicker than the yellow plate, 0.022 against 0.016, so it stands out from
    /// the face.
    /// </summary>
    private static Shape Warning() =>
        Box(0.19f, 0.19f, 0.016f).Rotate(0, 0, 45).Matte(Yellow)
        + ExtrudeZ([(0, -0.07f), (0.04f, -0.05f), (0.052f, -0.01f), (0.035f, 0.035f), (0.02f, 0.01f), (0, 0.085f), (-0.035f, 0.025f),
            (-0.052f, -0.015f), (-0.04f, -0.05f)], 0.022f, 0).Matte(Black);

    private static Shape Bottle() =>
        Capsule(0.17f, 0.62f).At(0, 0.33f, 0).Gloss(Orange) + Cylinder(0.15f, 0.09f).At(0, 0.045f, 0).Metal(Gunmetal)
        + Cylinder(0.025f, 0.08f, 8).At(0, 0.66f, 0).Metal(Brass) + Torus(0.035f, 0.01f, 12).At(0, 0.705f, 0).Gloss(Red)
        + (Torus(0.1f, 0.012f).At(0, 0.74f, 0) + Rod(V(0.1f, 0.58f, 0), V(0.1f, 0.74f, 0), 0.01f).Around(3)).Metal(Steel)
        + Warning().Scale(0.65f).At(0, 0.34f, 0.17f).Around(2);

    /// <summary>
    /// The warning signs are tilted about the origin while 0.5 away from it, which keeps them on
    /// the sphere's surface; only then are they lifted to its centre at 0.52.
    /// </summary>
    private static Shape RoundBomb() =>
        Sphere(0.5f, 24).At(0, 0.52f, 0).Gloss(Charcoal) + Cylinder(0.3f, 0.12f).At(0, 0.06f, 0).Metal(Gunmetal)
        + Torus(0.495f, 0.02f, 24).At(0, 0.52f, 0).Metal(Gunmetal) + Cylinder(0.12f, 0.12f).At(0, 1.03f, 0).Metal(Brass)
        + Tube(Curved([V(0, 1.08f, 0), V(0, 1.22f, 0), V(0.16f, 1.26f, 0)]), 0.018f).Matte(Cream)
        + Warning().At(0, 0, 0.5f).Rotate(-24, 0, 0).At(0, 0.52f, 0).Around(3);

    /// <summary>
    /// Puts the parts together and wires them. The flame and charge must exist before _setOff can
    /// be wired to them.
    /// </summary>
    private static SceneObject Explosive(string name, Shape shape, float mass, Blast blast)
    {
        ExplosiveBarrel prop = new EntityTemplate(name, shape) { Mass = mass, Surface = Surfaces.Metal, Solids = Solids.Hull }
            .Build(new ExplosiveBarrel());
        SceneObject root = prop.SceneObject;
        Game.InteractiveSystem.InteractableObject capabilities = EntityTemplate.CapabilitiesOf(prop);
        prop._sphericalExplosion = blast.AddTo(root, shape.Bounds.Center);

        SceneObject flame = root.AddChild("Flame", Vector3.Up * shape.Bounds.Max.Y, Quaternion.Looking(Vector3.Up));
        // Switched off before anything is added, or the hiss, which plays when enabled, would
        // start with the prop's creation.
        flame.SetActive(false);
        flame.Add(BlastEffects.Exhaust(0.5f));
        flame.Add(new SoundSource { Clip = BlastSounds.Hiss, PlaysWhenEnabled = true });
        // The charge sits on the flame object, so Ignite and GoOff need nothing but the charge to
        // reach both.
        ExplodeableAccessor charge = flame.Add(new ExplodeableAccessor { InteractableObject = capabilities });

        prop._setOff.Wire(charge, static charge => Ignite(charge));
        // The damage sender goes on the object that holds the collider, which may be a child,
        // while the reactor listens from the root. Build must have made a collider by now, as the
        // result is used without a null check.
        SceneObject shell = root.GetInChildren<Collider>(includeInactive: true)!.SceneObject;
        root.Add(new DamageSenderReactor { _damageSender = shell.Add(new DamageSender()) })
            .DoWhenDamageTaked.Wire(prop, static prop => prop.Explode());
        return root;
    }

    private static void Ignite(ExplodeableAccessor charge)
    {
        // A prop hurt again while it burns keeps its first fuse, so GoOff is not scheduled twice.
        if (charge.SceneObject.IsActive)
            return;

        charge.SceneObject.SetActive(true);
        Tween.Call(() => GoOff(charge), Chance.Range(ShortestFuse, LongestFuse)).Of(charge);
    }

    /// <summary>
    /// The charge belongs to a child of the prop, so it has to explode before the prop is
    /// destroyed.
    /// </summary>
    private static void GoOff(ExplodeableAccessor charge)
    {
        charge.Explode();
        charge.InteractableObject.Require<ExplosiveBarrel>().DestroySelf();
    }
}
