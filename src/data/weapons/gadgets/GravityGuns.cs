/*
 * Builds the gravity gun and its beam. Build makes the gun from Design, then hangs the hum, the
 * ring emitters and the beam on the muzzle so that they follow it. AddBeam returns a curved line
 * with four control points and a crackling field at the muzzle. The line, the field and the
 * crackle at the far end start switched off, and the rings wait to be played, so a new gun shows
 * none of them.
 */
namespace Tarnwick.Data.Weapons.Gadgets;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The gravity gun, with its beam.</summary>
public static class GravityGuns
{
    internal static readonly Color Field = Color.Hex(0x4CF0B4);

    public static WeaponEntity GravityGun { get; } = WeaponsContent.Entry(
        "516d200c3ae94698897476842c2b2fd6", "Gravity gun", Build, "Lifts things, and then throws them.");

    internal static GunTemplate Design => new("Gravity gun", GadgetModels.GravityGun, V(0, GadgetModels.Axis, 0.5f))
    {
        Hold = GunHold.Shouldered(foreEndHeight: 0.022f),
        SightHeight = 0.16f,
        Range = 40f,
    };

    private static SceneObject Build()
    {
        GravityGun gun = Design.Build(new GravityGun());

        // The muzzle comes from the built gun, so Design.Build has to run before the parts below
        // are attached.
        SceneObject muzzle = gun.ShotPosition.SceneObject;
        gun._mask = GameLayers.Placement | GameLayers.Bones;
        gun._rayMaterial = EntitiesContent.OutlineIn(Field);
        gun._gunSource = muzzle.Add(new SoundSource { Clip = GadgetSounds.Hum, Loops = true });
        (gun._catchClip, gun._missClip, gun._stopClip) = (GadgetSounds.Catch, GadgetSounds.Miss, GadgetSounds.Release);
        // The four ring effects differ only in size and speed: the one for the touch stays in
        // place, and the one for the fling shoots out fastest.
        gun._shotParticle = muzzle.AddChild("Pulse").Add(Rings(0.12f, speed: 1.5f));
        gun._shotEndParticle = muzzle.AddChild("Touch").Add(Rings(0.3f, speed: 0f));
        gun._pushParticleEnd = muzzle.AddChild("Shove").Add(Rings(0.8f, speed: 6f));
        gun._pushParticle = muzzle.AddChild("Fling").Add(Rings(0.25f, speed: 14f));
        gun._doAfterPush.Wire(muzzle.AddChild("Boom").Add<SoundSource>(), static boom => boom.PlayOnce(GadgetSounds.Fling));
        (gun.Ray, gun.Effect) = AddBeam(muzzle);
        // The indexes rely on the order in which AddBeam creates the points: start, near, middle,
        // end. The gun and the curve hold the same transforms, so moving one of them reshapes the
        // beam.
        Transform[] points = gun.Ray._controlPoints;
        (gun.RayStart, gun.RayNear, gun.RayMiddle, gun.RayEnd) = (points[0], points[1], points[2], points[3]);
        return gun.SceneObject;
    }

    internal static (BezierLine Ray, SceneObject Effect) AddBeam(SceneObject muzzle)
    {
        SceneObject beam = muzzle.AddChild("Beam");
        Transform[] points = [.. new[] { "Start", "Near", "Middle", "End" }.Select(name => beam.AddChild(name).Transform)];
        var line = new LineVisual
        {
            Width = 0.025f,
            Taper = 3.5f,
            StartColor = Field.Lighter(0.6f),
            EndColor = Field.WithAlpha(0.7f),
            IsEnabled = false,
        };
        BezierLine ray = beam.Add(new BezierLine { _controlPoints = points, _lineRenderer = beam.Add(line) });

        // This crackle is a child of the muzzle and stays at the gun, while the larger one below
        // sits on the last control point and travels with the beam's end.
        SceneObject effect = muzzle.AddChild("Field");
        effect.Add(Crackle(0.05f));
        effect.SetActive(false);
        // The object that carries this crackle is also the curve's end point, so switching the
        // sparks on or off acts on the gun's RayEnd.
        points[^1].SceneObject.Add(Crackle(0.25f));
        points[^1].SceneObject.SetActive(false);
        return (ray, effect);
    }

    /// <summary>
    /// With no cone angle the rings fly in a single line, at speeds from zero up to the given one,
    /// which strings them out. A size of 0.12 gives rings of 0.06 to 0.12 before growth.
    /// </summary>
    internal static ParticleEmitter Rings(float size, float speed) => new()
    {
        Material = ParticleMaterials.Ring,
        PlaysWhenEnabled = false,
        Burst = 3,
        Duration = 0,
        ConeAngle = 0,
        Color = Field,
        Size = (size * 0.5f, size),
        Growth = 4,
        Speed = (0f, speed),
        Lifetime = (0.15f, 0.3f),
    };

    /// <summary>
    /// Spark size and speed scale with the radius, so the effect keeps its look at both sizes. A
    /// radius of 0.05 gives sparks of 0.008 at speeds of 0.2 to 0.6; 0.25 gives 0.04 at 1 to 3.
    /// </summary>
    private static ParticleEmitter Crackle(float radius) => new()
    {
        Material = ParticleMaterials.Spark,
        IsLocal = true,
        Loops = true,
        PerSecond = 70,
        Shape = EmitterShape.Sphere,
        Radius = radius,
        Color = Field,
        OtherColor = Palette.White,
        Size = radius * 0.16f,
        Streak = 0.05f,
        Speed = (radius * 4f, radius * 12f),
        Lifetime = 0.18f,
    };
}
