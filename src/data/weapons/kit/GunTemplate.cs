namespace Tarnwick.Data.Weapons.Kit;

using Core.Systems.InteractableSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People.Clips;
using Tarnwick.Engine.Audio;

/// <summary>
/// Turns a modelled gun into one that can be picked up and fired. The model points along +Z, with its grip as in <see cref="GunParts"/>.
/// </summary>
/// <param name="Muzzle">Where shots start. It must be ahead of the holder's left hand.</param>
public sealed record GunTemplate(string Name, Shape Shape, Vector3 Muzzle)
{
    public GunHold Hold { get; init; } = GunHold.Shouldered();

    /// <summary>How high its sights lie over its origin.</summary>
    public float SightHeight { get; init; } = 0.125f;

    public float Mass { get; init; } = 3.5f;

    public int ShotsAMinute { get; init; } = 120;

    public bool IsAutomatic { get; init; }

    /// <summary>Rounds between reloads. Without it, the gun never runs dry.</summary>
    public int? Magazine { get; init; }

    /// <summary>How fast the reload is played.</summary>
    public float ReloadSpeed { get; init; } = 1f;

    public float Range { get; init; } = 200f;

    /// <summary>The radius of what is cast.</summary>
    public float Calibre { get; init; } = 0.02f;

    /// <summary>Degrees that a shot throws the view up and aside, and metres that it drives the gun back.</summary>
    public (float Up, float Aside, float Back) Recoil { get; init; }

    /// <summary>What is seen and heard at the muzzle.</summary>
    public MuzzleBlast? Blast { get; init; }

    /// <summary>What happens where the shot lands. A launcher has none, and adds its own reactor after building.</summary>
    public Bullet? Bullet { get; init; }

    public SceneObject Build() => Build(new RangeWeapon()).SceneObject;

    public T Build<T>(T gun) where T : RangeWeapon
    {
        new EntityTemplate(Name, Shape) { Mass = Mass, Surface = Surfaces.Metal, IsInteractable = true }.Build(gun);
        gun._rigidbody = gun.Rigidbody!;
        Arm(gun, gun.SceneObject.AddChild("Muzzle", Muzzle));
        Hold.ApplyTo(gun);

        gun._handlingSource = gun.SceneObject.Add(new SoundSource { Volume = 0.7f, FarDistance = 40f });
        (gun._grabAudio, gun._ungrabAudio) = (GunSounds.Grab, GunSounds.Drop);
        gun._ejectAudio = gun.Pistol ? GunSounds.PistolReload : GunSounds.LongReload;
        gun._reloadAction = CharacterAction.Of(gun.Pistol ? HandlingClips.ReloadPistol : HandlingClips.ReloadLongGun, ReloadSpeed);
        gun.Reactors.Add(new PlaySoundAfterShotNoAmmo { _audioSource = gun._handlingSource, _shotClips = [GunSounds.Empty] });
        return gun;
    }

    /// <summary>Gives a gun only its way of firing: for one that is part of a vehicle or a turret.</summary>
    public T Arm<T>(T gun, SceneObject muzzle) where T : RangeWeapon
    {
        gun._shotPosition = muzzle.Transform;
        (gun._mask, gun._distance, gun._sphereCastRadius) = (GameLayers.Shots | LayerMask.Of(Layers.Intangible), Range, Calibre);
        (gun._spm, gun.ShotType) = (ShotsAMinute, IsAutomatic ? ShotType.Auto : ShotType.Single);
        gun._infiniteAmmo = Magazine is null;
        gun._currentAmmoCount = gun._ammoCount = Magazine ?? 1;
        (gun.VerticalRecoil, gun.HorizontalRecoil, gun.BackRecoil) = Recoil;
        gun.Reactors = [.. Blast?.ReactorsAt(muzzle) ?? [], .. Bullet?.ReactorsAt(muzzle) ?? []];
        return gun;
    }
}
