namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Game.WeaponSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.Posing;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>Builds weapons for the puppet character's hands out of the designs and models of the current game.</summary>
public static class HeldWeapons
{
    /// <summary>What a needle or a mine answers to: anything but scenery.</summary>
    internal static readonly LayerMask Victims = GameLayers.Bones | GameLayers.Things | LayerMask.Of(Layers.Character, Layers.Player);

    /// <summary>Degrees that a blade leans forward out of the fist, so that it lands before the hand does.</summary>
    private const float BladeRake = 40f;

    /// <summary>How much a bullet loosens a puppet's pins, for each newton second of its punch.</summary>
    private const float UnpinPerPunch = 1.2f;

    /// <summary>The model, which goes with the visible hand. Muzzles and effects belong below it.</summary>
    public static SceneObject Model(this InteractableObject weapon) => weapon.GetInteractive<Grabbable>()!.VisualRoot.SceneObject;

    /// <param name="extra">Further things that a shot does, given the gun and its muzzle.</param>
    public static InteractableObject BuildOlder(
        this GunTemplate design, Func<InteractableObject, SceneObject, IReactor<global::IShootable>>? extra = null)
    {
        (InteractableObject gun, SceneObject muzzle, FirearmParameters parameters) = design.BuildUnarmed();
        var relay = new ShotRelay { Reactors = design.ReactorsAt(muzzle) };
        if (extra is not null)
            relay.Reactors.Add(extra(gun, muzzle));

        var firearm = new Firearm
        {
            _shotLayerMask = GameLayers.Shots,
            ShotPosition = muzzle.Transform,
            FirearmParameters = parameters,
            AimableParameters = { CrosshairType = design.IsAutomatic ? CrosshairType.Cross : CrosshairType.Dot },
            Reactors = [relay],
        };
        return gun.With(firearm).Offering(new Shot { _shootable = firearm });
    }

    /// <summary>Shows whoever aims the picture in its telescope, and holds the gun itself below that.</summary>
    public static InteractableObject WithScope(this InteractableObject gun)
    {
        Transform lens = gun.GetInteractive<GunModule>()!.FirearmParameters.Scopes[0];
        lens.LocalPosition += Vector3.Up * 0.4f;
        PlayerHud.AddScope(gun.SceneObject, lens);
        return gun;
    }

    /// <summary>A gun that can be held, for the caller to give a module.</summary>
    public static (InteractableObject Gun, SceneObject Muzzle, FirearmParameters Parameters) BuildUnarmed(this GunTemplate design)
    {
        GunHold hold = design.Hold;
        InteractableObject gun = Held(design.Name, design.Shape, design.Mass, Surfaces.Metal, hold.IsPistol ? Holds.Pistol : Holds.Rifle);
        gun.GetInteractive<Grabbable>()!.RightHandHandle.LocalPosition = GunParts.GripCentre;
        SceneObject model = gun.Model();
        var parameters = new FirearmParameters
        {
            ShotingType = design.IsAutomatic ? ShotingType.Auto : ShotingType.Single,
            Firerate = design.ShotsAMinute,
            ShotDistance = design.Range,
            Scopes = [model.AddChild("Sight", Vector3.Up * design.SightHeight).Transform],
            RecoilData = new RecoilProfile { Push = design.Recoil.Back, Climb = 3f * design.Recoil.Up, Stray = design.Recoil.Aside },
            AnimData = hold.IsPistol
                ? new GunPose { FistOffset = V(0.08f, 0.04f, 0.5f), SightDistance = 0.45f }
                : new GunPose { LeftHandTarget = model.AddChild("Support", V(-0.05f, 0f, 0.16f)).Transform },
        };
        return (gun, model.AddChild("Muzzle", design.Muzzle), parameters);
    }

    /// <summary>What a design's shot shows and does. A bullet makes a puppet reel, and only a heavy one fells it.</summary>
    public static List<IReactor<global::IShootable>> ReactorsAt(this GunTemplate design, SceneObject muzzle)
    {
        List<IReactor<global::IShootable>> reactors = [.. design.Blast?.ReactorsAt(muzzle) ?? [], .. design.Bullet?.ReactorsAt(muzzle) ?? []];
        foreach (RelaxAfterShot jolt in reactors.OfType<RelaxAfterShot>())
            (jolt._knockOut, jolt._unpin) = (design.Bullet!.Severs, design.Bullet.Punch * UnpinPerPunch);

        // This is how a shooting target hears of it.
        if (design.Bullet is not null)
            reactors.Add(new ApplyHitAfterShot());

        return reactors;
    }

    /// <param name="shape">Held at its origin, pointing along +Z, with its edge down.</param>
    public static InteractableObject Melee(string name, Shape shape, Surface surface, params List<IReactor<IHittable>> reactors)
    {
        InteractableObject weapon = Swung(name, shape, surface);
        Body body = weapon.Rigidbody!;
        return weapon.With(new MeleeWeapon { _rigidbody = body, _hitCollider = body.GetInChildren<Collider>()!, Reactors = reactors });
    }

    public static InteractableObject Swung(string name, Shape shape, Surface surface)
    {
        InteractableObject weapon = Held(name, shape, mass: 2f, surface, Holds.Melee);
        Quaternion grip = Quaternion.Looking(Vector3.Down, Vector3.Forward) * Quaternion.FromAngles(-BladeRake, 0f, 0f);
        weapon.GetInteractive<Grabbable>()!.RightHandHandle.SetLocalPose(Vector3.Zero, grip);
        return weapon;
    }

    private static InteractableObject Held(string name, Shape shape, float mass, Surface surface, GrabbableParameters hold)
    {
        InteractableObject weapon = new EntityTemplate(name, shape) { Mass = mass, Surface = surface, IsGrabbable = true }.BuildOlder();
        Grabbable grip = weapon.GetInteractive<Grabbable>()!;
        grip.GrabbableParameters = hold;
        grip.Reactors.Add(new GrabbableAudioPlayer
        {
            _audioSource = weapon.SceneObject.AddChild("Handling audio").Add(new SoundSource { Volume = 0.5f, FarDistance = 25f }),
            _grabAudioClip = GunSounds.Grab,
            _ungrabAudioClip = GunSounds.Drop,
        });
        return weapon;
    }
}
