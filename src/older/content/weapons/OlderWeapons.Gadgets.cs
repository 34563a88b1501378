/*
 * Builds five guns that need more than the usual firearm. The gravity gun and the taser are weapon
 * modules that drive their own visible beam, given to them as points to move. The railgun and the
 * balloon gun are ray guns, which WithRayGun fits out and connects to a trigger module. The
 * minigun is an ordinary firearm from BuildOlder with a separate cluster of barrels. All but the
 * minigun start from BuildUnarmed and arm the gun themselves.
 */
namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sound;
using Tarnwick.Data.Weapons;
using Tarnwick.Data.Weapons.Gadgets;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Shapes;
using Modules = Game.WeaponSystem;

// The guns that are more than a barrel and a bullet.
public static partial class OlderWeapons
{
    public static ResourceEntity GravityGun { get; } = Gun("6f1d83a5c2e947b0a84b5d9e07c3f162", "Gravity gun", BuildGravityGun);

    public static ResourceEntity Taser { get; } = Gun("b52e09c7f6a34d81937e1c4a8d60b5f9", "Taser", BuildTaser);

    public static ResourceEntity Railgun { get; } = Gun("18c7f4e2a95b40d3b6d0e83f2a71c594", "Railgun", BuildRailgun);

    public static ResourceEntity Minigun { get; } = Gun("d0a96b3e74f1428c85f2c7b1e94d063a", "Minigun", BuildMinigun);

    public static ResourceEntity BalloonGun { get; } = Gun("93e5c1d80b2746fa9c68a4f5d31e72b0", "Balloon gun", BuildBalloonGun);

    private static InteractableObject BuildGravityGun()
    {
        (InteractableObject gun, SceneObject muzzle, FirearmParameters parameters) = GravityGuns.Design.BuildUnarmed();
        // The looping hum belongs to the source on the muzzle, while the catch, miss and release
        // sounds are handed over as clips for the module to play.
        var module = new Modules.GravityGun
        {
            ShotPosition = muzzle.Transform,
            FirearmParameters = parameters,
            UIShotButtonViewType = UIShotButtonViewType.PhysicalRay,
            _rayLayerMask = GameLayers.Shots,
            _rayMaterial = EntitiesContent.OutlineIn(GravityGuns.Field),
            _gunSource = muzzle.Add(new SoundSource { Clip = GadgetSounds.Hum, Loops = true }),
            _catchClip = GadgetSounds.Catch,
            _missClip = GadgetSounds.Miss,
            _stopClip = GadgetSounds.Release,
            _shotParticle = muzzle.AddChild("Pulse").Add(GravityGuns.Rings(0.12f, speed: 1.5f)),
            _shotEndParticle = muzzle.AddChild("Touch").Add(GravityGuns.Rings(0.3f, speed: 0f)),
        };
        (module.Ray, module.Effect) = GravityGuns.AddBeam(muzzle);
        // The module gets the very transforms that shape the beam, so moving them bends it. The
        // beam has to have at least four control points, in order from muzzle to target, or this
        // indexing throws.
        Transform[] points = module.Ray._controlPoints;
        (module.RayStart, module.RayNear, module.RayMiddle, module.RayEnd) = (points[0], points[1], points[2], points[3]);
        return gun.With(module);
    }

    private static InteractableObject BuildTaser()
    {
        // The two glowing prongs end at z = 0.175, and the muzzle is set at 0.18, just in front of
        // them.
        Shape shape = GunParts.Grip(Palette.Charcoal) + Box(0.04f, 0.055f, 0.16f).At(0f, 0.035f, 0.04f).Gloss(Palette.Yellow)
            + Box(0.046f, 0.06f, 0.04f).At(0f, 0.035f, 0.135f).Matte(Palette.Black)
            + Rod(V(0.012f, 0.04f, 0.15f), V(0.012f, 0.04f, 0.175f), 0.004f).MirrorX().Glow(Palette.Sky);
        (InteractableObject gun, SceneObject muzzle, FirearmParameters parameters) =
            new GunTemplate("Taser", shape, V(0f, 0.04f, 0.18f)) { Hold = GunHold.Pistol, SightHeight = 0.075f, Mass = 1f, Range = 10f }
                .BuildUnarmed();
        // The wire's points are children of the muzzle, so they follow the gun until the module
        // places them elsewhere.
        SceneObject wire = muzzle.AddChild("Wire");
        (Transform start, Transform sag, Transform end) =
            (wire.AddChild("Start").Transform, wire.AddChild("Sag").Transform, wire.AddChild("End").Transform);
        // The line starts disabled, so no wire shows on a taser that has not been fired.
        var line = new LineVisual { Width = 0.02f, StartColor = Palette.Sky, EndColor = Palette.Blue, IsEnabled = false };
        // The sag point is listed twice to make up the four points of a cubic curve. Its middle is
        // then one eighth start, three quarters sag and one eighth end, so a sag point 0.4 below a
        // level wire makes it dip by 0.3. The Range of 10 above reaches the module as
        // ShotDistance, while _maxRayDistance is set apart from it, so changing one leaves the
        // other as it is.
        return gun.With(new Modules.Taser
        {
            ShotPosition = muzzle.Transform,
            FirearmParameters = parameters,
            UIShotButtonViewType = UIShotButtonViewType.Electrical,
            _rayLayerMask = GameLayers.Shots,
            _taserAudio = muzzle.Add(new SoundSource { Clip = BlastSounds.EnergyHum, Loops = true, Pitch = 1.8f, Volume = 0.5f }),
            _shotClip = GadgetSounds.Twang,
            _stopClip = GadgetSounds.Release,
            _taserRay = wire.Add(new BezierLine { _controlPoints = [start, sag, sag, end], _lineRenderer = wire.Add(line) }),
            _taserRayStart = start,
            _taserRayBeforeEnd = sag,
            _taserRayEnd = end,
            _maxRayDistance = 12f,
            _maxLowerPointDistance = 0.4f,
            _electroMaterial = EntitiesContent.OutlineIn(Palette.Sky),
        });
    }

    private static InteractableObject BuildRailgun()
    {
        GunTemplate sniper = Firearms.SniperRifleDesign;
        // The hoops take their height from the sniper rifle's muzzle, so they stay round the
        // barrel if that design moves it. A punch of 400 becomes an unpin of 400 × 1.2 = 480, and
        // Severs also sets the knock-out in ReactorsAt. Whatever is not named here, such as recoil
        // and range, stays the sniper rifle's.
        GunTemplate design = sniper with
        {
            Name = "Railgun",
            Shape = sniper.Shape + GunParts.Hoop(0.42f, 0.034f, 0.012f, sniper.Muzzle.Y).Onwards(6, 0.06f).Glow(BlastEffects.Plasma),
            Blast = new MuzzleBlast(BlastSounds.EnergyLaunch) { FlashSize = 0.4f, Shake = 0.04f },
            Bullet = new Bullet(Damage: 400, Punch: 400) { Severs = true, WoundRadius = 0.12f, Tracer = null },
        };
        (InteractableObject gun, SceneObject muzzle, FirearmParameters parameters) = design.BuildUnarmed();
        // The bullet has no tracer, so this ray is what draws the shot's path.
        var rail = new global::Railgun { _rays = [Bullet.AddRay(muzzle, BlastEffects.Plasma, width: 0.06f, seconds: 0.6f)] };
        // The scope comes last because it is found through the gun's module, which WithRayGun
        // adds.
        return gun.WithRayGun(rail, design, muzzle, parameters).WithScope();
    }

    private static InteractableObject BuildBalloonGun()
    {
        GunTemplate design = BalloonGuns.Design;
        (InteractableObject gun, SceneObject muzzle, FirearmParameters parameters) = design.BuildUnarmed();
        // The result is dropped and gun is used further, which relies on WithRayGun arming the gun
        // it is given and not a new one.
        gun.WithRayGun(new BaloonGun { _balloon = Template.Build(OlderProps.BuildBalloon) }, design, muzzle, parameters);
        gun.SceneObject.Add(new BalloonAttachTaskCounter { _interactable = gun });
        return gun;
    }

    /// <summary>A character fires only weapon modules, so a ray gun needs a trigger.</summary>
    private static InteractableObject WithRayGun(
        this InteractableObject gun, RayGun rays, GunTemplate design, SceneObject muzzle, FirearmParameters parameters)
    {
        (rays._rayLayerMask, rays.ShotPosition, rays.FirearmParameters) = (GameLayers.Shots, muzzle.Transform, parameters);
        // The reactors go to the ray gun and not to the trigger, which here only passes on the
        // aim.
        rays.Reactors = design.ReactorsAt(muzzle);
        var trigger = new Modules.GunTrigger { ShotPosition = muzzle.Transform, FirearmParameters = parameters };
        // The ray gun is looked up on the gun at each pull, so it must be registered through With
        // below. If it were left out there, the lookup would find nothing and the shot would
        // throw.
        trigger._pulled.Wire(gun, static (entity, aim) => entity.GetInteractive<RayGun>()!.Shot(aim.Origin, aim.Direction));
        return gun.With(trigger, rays);
    }

    private static InteractableObject BuildMinigun()
    {
        // At 1400 shots a minute, shots are about 0.043 seconds apart. BuildOlder turns this into
        // a complete firearm, so the barrels below are only for show.
        GunTemplate design = Firearms.MachineGunDesign with { Name = "Minigun", ShotsAMinute = 1400 };
        InteractableObject gun = design.BuildOlder();
        // The cluster is modelled upright, because Around sets its copies round the vertical axis,
        // and is laid along the gun afterwards. The rods run from -0.36 to 0, so their front ends
        // lie at the origin. They reach 0.035 + 0.011 = 0.046 from the axis, just inside the 0.052
        // bands.
        Shape barrels = Rod(V(0.035f, -0.36f, 0f), V(0.035f, 0f, 0f), 0.011f).Around(6).Metal(Palette.Gunmetal)
            + Cylinder(0.052f, 0.016f).At(0f, -0.3f, 0f).Row(3, 0f, 0.13f, 0f).Metal(Palette.Steel);
        // The barrels are a part of their own so that they can spin without the gun. With the
        // origin placed at the muzzle, the tips end there and the rods reach back 0.36.
        Transform cluster = gun.AddPart(barrels.AlongZ(), "Barrels").Transform;
        cluster.LocalPosition = design.Muzzle;
        gun.SceneObject.Add(new MinigunBarrel { _interactableObject = gun, _barrel = cluster });
        return gun;
    }
}
