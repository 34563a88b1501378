/*
 * Builds the projectiles as templates, made on first use and then kept. Shell makes the common
 * body with collider and trail; TankShell adds the flight component for the two tank rounds, while
 * the field gun's shell gets a blast that goes off on collision. The guided shell comes from
 * Missiles and borrows only the shape of the round. Burst makes the separate objects that the tank
 * rounds name as their explosions.
 */
namespace Tarnwick.Data.Vehicles.Armour;

using Game.ExplosionSystem;
using Pelloran.Ironrut;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>What tanks and cannons fire, as templates that fly along +Z.</summary>
internal static class Shells
{
    /// <summary>Of a tank's shell: slow enough to be seen on its way.</summary>
    public const float Speed = 150f;

    /// <summary>
    /// Used twice: the shell starts at this speed, and the cannon gets it as its projectile speed.
    /// They must agree for the aim to be right.
    /// </summary>
    public const float FieldGunSpeed = 70f;

    /// <summary>
    /// A radius, for model and collider alike, so the round is 0.16 across.
    /// </summary>
    private const float Calibre = 0.08f;

    /// <summary>Against armour it counts how fast and how squarely it lands. On anything else it bursts.</summary>
    public static SceneObject ArmourPiercing => field ??= Template.Build(() => TankShell("Armour-piercing shell", new Bullet_Control_Unit
    {
        Type = Bullet_Control_Unit.ArmourPiercing,
        Attack_Point = 1300f,
        Impact_Object = Burst(new Blast(5f) { ChainDistance = 0.5f }),
        Ricochet_Object = TankEffects.Ricochet,
    }));

    /// <summary>
    /// The burst has the same radius of 7 as the flight component. Keep the two in step.
    /// </summary>
    public static SceneObject HighExplosive => field ??= Template.Build(() => TankShell("High-explosive shell", new Bullet_Control_Unit
    {
        Type = Bullet_Control_Unit.HighExplosive,
        Attack_Point = 400f,
        Explosion_Radius = 7f,
        Explosion_Force = 20_000f,
        Explosion_Object = Burst(new Blast(7f)),
    }));

    public static SceneObject Guided => field ??= Template.Build(() => Missiles.Powered(
        "Guided shell", Round(), new Blast(6f) { PiercesArmour = false },
        new HomingProjectile { MovementSpeed = 60f, RotationSpeed = 150f, LifeDuration = 6f, AimTargetRedirectionIsEnabled = true }).Root);

    public static SceneObject FieldGun => field ??= Template.Build(() =>
    {
        (SceneObject shell, _) = Shell("Cannon shell");
        new Blast(5.5f).AddTo(shell);
        shell.Add(new ExplodeWhenCollide());
        shell.Add(new MuzzleVelocity { _speed = FieldGunSpeed });
        // Removes a shell that has hit nothing after 15 seconds.
        shell.Add(new Delete_Timer_Unit { Count = 15f });
        return shell;
    });

    /// <summary>
    /// The case ends at 0.15 and the tip, 0.24 long about 0.27, begins there, so they join without
    /// a gap.
    /// </summary>
    private static Shape Round() =>
        (Cylinder(Calibre, 0.3f).Metal(Brass) + Cone(Calibre, 0.24f, 0.015f).At(0, 0.27f, 0).Metal(Gunmetal)).AlongZ();

    private static (SceneObject Root, Transform Model) Shell(string name)
    {
        var root = new SceneObject(name) { Layer = LayerUtility.TankBulletLayer };

        // Light for its calibre, or whoever it strikes would be gone in a moment, 140 m away.
        root.Add(new Body { Mass = 2f, IsContinuous = true, Interpolates = true, MaxSpin = 0f });
        root.Add(new SphereCollider { Radius = Calibre });
        root.Add(new TrailVisual
        {
            Material = new Material { IsLit = false, Blending = Blending.Transparent },
            Width = 0.2f,
            Taper = 0.1f,
            Lifetime = 0.14f,
            StartColor = Lamp,
            EndColor = Orange.WithAlpha(0f),
        });
        return (root, Round().AddAsChild(root, EntityTemplate.ModelName).Transform);
    }

    /// <summary>
    /// Fills in the model, speed and lifetime of the unit it is given and then attaches it, so each
    /// shell needs a new unit. Five seconds at 150 let it fly about 750 m.
    /// </summary>
    public static SceneObject TankShell(string name, Bullet_Control_Unit flight)
    {
        (SceneObject root, flight.This_Transform) = Shell(name);
        (flight.Initial_Velocity, flight.Life_Time) = (Speed, 5f);
        return root.Add(flight).SceneObject;
    }

    /// <summary>
    /// Explodes as soon as a copy starts, and is removed a second later. It makes a new object at
    /// each call and keeps none.
    /// </summary>
    public static SceneObject Burst(Blast blast)
    {
        var root = new SceneObject("Shell burst");
        blast.AddTo(root);
        root.Add(new ExplodeWhenStarted());
        root.Add(new Delete_Timer_Unit { Count = 1f });
        return root;
    }
}
