/*
 * Mounts the turret, the gun and the barrel on the hull and gives them their motors, firing and
 * recoil. AddTurret makes one mount at the ring and hangs three siblings from it, named by
 * constants of Turret_Finishing_Unit: the turret, which is returned for the damage units, the gun,
 * and, through AddBarrel, the barrel. AddMotor gives the first two their motor and its sound.
 */
namespace Tarnwick.Data.Vehicles.Armour;

using Pelloran.Ironrut;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Shapes;

internal partial class TankBuilder
{
    /// <summary>The view looks through this height, just over the turret's fittings.</summary>
    protected const float SightHeight = 3.7f;

    /// <summary>A guided shell sets its own speed, and needs no lob: the gun is laid as if it were very fast.</summary>
    private const float GuidedLayingSpeed = 500f;

    protected static readonly Vector3 TurretRing = V(0, TankParts.Deck, -0.35f);
    /// <summary>
    /// Measured from the turret ring, not from the hull. Gun and barrel both start at this point,
    /// so they share one pivot.
    /// </summary>
    private static readonly Vector3 Trunnions = V(0, 0.46f, 0.98f);

    /// <summary>
    /// A plain block that is used for collisions in place of the drawn turret. It is made once and
    /// shared by the designs, so a new turret should roughly fill it.
    /// </summary>
    private static Mesh TurretSolid => field ??= Box(2.1f, 0.8f, 2.7f, 0).Taper(0.8f, 0.85f).At(0, 0.45f, -0.2f).ToMesh();

    private static void AddMotor(SceneObject part, GunLayingUnit motor, float pitch)
    {
        part.Add(motor);
        part.Add(new SoundSource { Clip = ArmourSounds.Motor, Pitch = pitch, NearDistance = 10f, FarDistance = 40f });
        part.Add(new Sound_Control_Motor_Unit { Max_Motor_Volume = 0.22f });
    }

    /// <summary>Gives the part that turns.</summary>
    private SceneObject AddTurret()
    {
        _root.Add(new Aiming_Control_Unit());
        SceneObject mount = _root.AddChild("Turret", TurretRing);
        mount.Add(new Turret_Finishing_Unit());

        SceneObject turret = mount.AddChild(Turret_Finishing_Unit.TurretBase);
        design.Turret.AddTo(turret.AddChild("Turret model"));
        turret.Add(new MeshCollider { Mesh = TurretSolid, IsConvex = true });
        turret.Add(new Damage_Control_02_Turret_Unit());
        AddMotor(turret, new Turret_Horizontal_Unit { Speed_Mag = 85f, Acceleration_Time = 0.2f, Deceleration_Time = 0.12f }, pitch: 1f);

        SceneObject gun = mount.AddChild(Turret_Finishing_Unit.CannonBase, Trunnions);
        design.Mantlet.AddTo(gun.AddChild("Mantlet"));
        // A design that fires guided shells kicks half as hard as an ordinary gun.
        gun.Add(new Cannon_Fire_Unit { Reload_Time = design.ReloadSeconds, Recoil_Force = design.LocksOn ? 4500f : 9000f });
        AddMotor(gun, new Cannon_Vertical_Unit { Max_Elevation = 28f, Max_Depression = 14f, Speed_Mag = 40f }, pitch: 1.4f);

        AddBarrel(mount.AddChild(Turret_Finishing_Unit.BarrelBase, Trunnions));
        return turret;
    }

    private void AddBarrel(SceneObject barrel)
    {
        design.Barrel.AddTo(barrel.AddChild("Barrel"));
        // A quick kick and a slow return. The curve has to end at 0, where it began, or the barrel
        // would stay out of place.
        var kickAndReturn = Curve.Linear((0f, 0f), (0.08f, 1f), (0.5f, 0.35f), (1f, 0f));
        barrel.Add(new Recoil_Brake_Unit { Total_Time = 0.8f, Motion_Curve = kickAndReturn });
        // The muzzle's place comes from the barrel's mesh, so a longer model moves it by itself. A
        // design that locks on has the guided shell in the AP slot only; its HE shell keeps the
        // ordinary speed.
        barrel.AddChild("Muzzle", Vector3.Forward * design.BarrelLength).Add(new Bullet_Generator_Unit
        {
            AP_Bullet_Prefab = design.LocksOn ? Shells.Guided : Shells.ArmourPiercing,
            HE_Bullet_Prefab = Shells.HighExplosive,
            MuzzleFire_Object = TankEffects.MuzzleFire,
            Initial_Velocity = design.LocksOn ? GuidedLayingSpeed : Shells.Speed,
            Initial_Velocity_HE = Shells.Speed,
        });
    }
}
