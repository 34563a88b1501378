namespace Tarnwick.Data.Weapons.Kit;

using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Painting;

/// <summary>What a shot does where it lands. A person has 100 health.</summary>
/// <param name="Punch">The impulse on a body or a prop, in newton seconds.</param>
public sealed record Bullet(float Damage, float Punch)
{
    /// <summary>Whether it takes off the head or limb that it hits.</summary>
    public bool Severs { get; init; }

    public float WoundRadius { get; init; } = 0.06f;

    /// <summary>The tracer's width in metres, and the seconds for which it hangs in the air.</summary>
    public (float Width, float Seconds)? Tracer { get; init; } = (0.022f, 0.07f);

    /// <summary>The marks of a wound on skin and on clothes.</summary>
    public static Dictionary<PaintMaterialType, PaintBrush[]> Wounds(float radius, float length = 0f)
    {
        PaintBrush[] brushes = [new(Palette.Blood, radius) { Length = length }, new(Palette.Blood.Darker(0.55f), radius * 0.35f) { Length =
            length }];
        return new() { [PaintMaterialType.Skin] = brushes, [PaintMaterialType.Textile] = brushes };
    }

    /// <summary>A beam from an object, hidden until it is played.</summary>
    public static RailgunRay AddRay(SceneObject muzzle, Color color, float width, float seconds)
    {
        SceneObject holder = muzzle.AddChild("Tracer");
        var line = new LineVisual
        {
            Width = width * 0.8f,
            Taper = 3f,
            StartColor = color.WithAlpha(0.85f),
            EndColor = color,
            IsEnabled = false,
        };
        return holder.Add(new RailgunRay { Ray = holder.Add(line), _fadeSeconds = seconds });
    }

    /// <summary>Adds the tracer to a muzzle, and gives the reactors. A body is knocked over before the damage can kill it.</summary>
    public List<IReactor<IShootable>> ReactorsAt(SceneObject muzzle)
    {
        List<IReactor<IShootable>> reactors =
        [
            new RelaxAfterShot { _knockOut = true, _knockOutForce = Punch, _force = Punch / Clock.DefaultStep },

            // Half, as it reaches a limb twice: once by its body, and once by its collider.
            new DealDamageAfterShot { _damageParameters = new DamageParameters { _damageCount = Damage / 2f, _damageType = DamageType.Shot } },
            new PaintDecalAfterShot { _decalsByMaterial = Wounds(WoundRadius) },

            // Feeble but heavy, so that it wears down a vehicle's core without bending the cabin around it.
            new DeformVehicleAfterShot { _deformForce = 0.3f, _massFactor = 10f, _deformMultiplier = Damage / 70f },
        ];

        if (Severs)
            reactors.Add(new DetachAfterShot { _detachType = DetachType.Smash });

        var push = new ForceParameters { _force = Punch, _forceMode = ForceKind.Impulse };
        reactors.Add(new ApplyForceAfterShot { _hitForce = push, _applyForceMask = GameLayers.Things });
        reactors.Add(new PlayHitEffectAfterShot());
        if (Tracer is var (width, seconds))
            reactors.Add(new PlayRailgunRayAfterShot { _rays = [AddRay(muzzle, Palette.Yellow.Lighter(0.4f), width, seconds)] });
        return reactors;
    }
}
