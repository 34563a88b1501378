/*
 * Builds a playable shooter with three guns and a playground. BuildShooter makes the figure first,
 * because the eyes and the fist hang from its bones, then the camera holder under the eyes, and at
 * last NewCharacter, which receives them all. AddGun subscribes to the Fired event of each gun,
 * and Shoot answers a shot with sound, sparks, a ray and a push.
 */
namespace Tarnwick.Data.Demos.Exhibits;

using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Data.Weapons;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.Posing;
using static Tarnwick.Data.Demos.Exhibits.Pieces;
using static Tarnwick.Data.Modelling.Shapes;

internal static partial class Prototypes
{
    private static void BuildShooter(Stand stand)
    {
        Playground();
        var walker = new SceneObject("Shooter");
        RigAnimator figure = Figure(walker, SkinID.Player, ExhibitMotions.Shooter);
        Transform eyes = figure.Bone(HumanBone.Head)!.SceneObject.AddChild("Eyes", V(0f, 0.11f, 0.12f)).Transform;
        Transform fist = CharacterTemplate.AddFist(figure.Bone(HumanBone.RightHand)!);
        // The GunRecoil is added while the initializer runs, so it is on the walker before the
        // stance that refers to it.
        AimStance stance = walker.Add(new AimStance { Animator = figure, Fist = fist, Eyes = eyes, Recoil = walker.Add<GunRecoil>() });
        // The number must stay the index of the hands' layer in ExhibitMotions.Shooter, or the rig
        // would look for its actions in another layer.
        walker.Add(new ShooterRig { Stance = stance, ActionLayer = ExhibitMotions.ShooterActionLayer });

        SceneObject holder = eyes.SceneObject.AddChild("Camera holder"), view = holder.AddChild("View");
        view.Add(new VirtualCamera { FieldOfView = 70f });
        view.Add(new ShakeSource { Amplitude = 0.01f, Duration = 0.12f });
        // The guns are held close to the eye, with a sight distance of 0.2, and a farther near
        // plane could cut them open.
        stand.Camera.Near = 0.04f;
        // The nested calls run first, so the mover, the view behind and the guns exist before
        // NewCharacter is added.
        walker.Add(new NewCharacter
        {
            controller = walker.Add(new CapsuleMover { Center = Vector3.Up * (Height / 2f) }),
            mainCamera = view.Transform,
            cameraHolder = holder.Transform,
            fpCameraBone = eyes,
            tpCameraBone = walker.AddChild("Behind", V(0.7f, 1.7f, -2.4f)).Transform,
            weapons =
            [
                AddGun(fist, "Machine gun", FirearmModels.MachineGun, TriggerMode.Auto, GunSounds.MachineGun),
                AddGun(fist, "Rifle", FirearmModels.Rifle, TriggerMode.Burst, GunSounds.Rifle),
                AddGun(fist, "Shotgun", FirearmModels.Shotgun, TriggerMode.Semi, GunSounds.Shotgun),
            ],
            aimMotion = new Vector2(1f, 3f),
            leanMotion = new Vector2(2f, 1f),
            freeLookAngle = new Vector2(60f, 40f),
            crouchHeight = 0.7f,
            sensitivity = 1.25f,
            shouldMove = true,
            walkingSpeed = 3.2f,
            sprintSpeed = 6.6f,
        });
        // These are only words on the screen; changing a key here does not rebind it.
        stand.Help(
            ("W A S D", "Walk"), ("Shift", "Sprint"), ("C", "Crouch"), ("Q E", "Lean"), ("Click", "Fire"), ("Right click", "Aim"),
            ("V B", "Other sight, point"), ("F R H", "Next gun, reload, lower"), ("J K T", "Punch, kick, throw"),
            ("P X", "View, free look"), ("Esc", "Quit"));
    }

    private static ShooterGun AddGun(Transform fist, string name, Shape model, TriggerMode mode, SoundClip[] reports)
    {
        SceneObject gun = InFist(model).AddAsChild(fist.SceneObject, name).SceneObject;
        // Switched off before its components are added. Nothing in this method switches a gun on,
        // so the choice is left to NewCharacter, which holds the list.
        gun.SetActive(false);
        // The muzzle sits at the height of the bore and at the model's foremost Z. Its position
        // and forward direction also serve Shoot as the start and the way of the ray.
        SoundSource muzzle = Point("Muzzle", V(0f, GunParts.Bore, model.Bounds.Max.Z)).SceneObject.Add(new SoundSource { Volume = 0.6f });
        ShooterGun shooter = gun.Add(new ShooterGun
        {
            Mode = mode,
            Hold = new GunPose
            {
                FistOffset = V(0.13f, 0f, 0.33f),
                SightDistance = 0.2f,
                LeftHandTarget = Point("Left wrist", V(-0.06f, 0f, 0.15f), V(-15f, 42f, 62f)),
            },
            Sights = [Point("Sight", V(0f, 0.135f, 0f)), Point("High sight", V(0f, 0.17f, 0.05f))],
        });
        // The handler keeps this gun's own muzzle and reports, and picks a report anew for each
        // shot.
        shooter.Fired.Invoked += () => Shoot(muzzle, Chance.Pick(reports));
        return shooter;

        // Takes positions measured on the model and subtracts the grip's centre, so a point given
        // at the grip itself lands on the gun's origin.
        Transform Point(string point, Vector3 onModel, Vector3 angles = default) =>
            gun.AddChild(point, onModel - GunParts.GripCentre, Quaternion.FromAngles(angles)).Transform;
    }

    private static void Shoot(SoundSource muzzle, SoundClip report)
    {
        const float Punch = 5f;
        (Vector3 from, Vector3 way) = (muzzle.Transform.Position, muzzle.Transform.Forward);
        muzzle.PlayOnce(report);
        EffectPool.PlayParticles(ParticleEffects.Sparks, from, way, scale: 0.4f);
        // Sound and sparks are already out, so a shot into the air is still heard and seen; only
        // the impact and the push need a hit.
        if (!Cast.Ray(from, way, out RayHit hit))
            return;

        ImpactPlayer.Play(ImpactKind.Bullet, hit);
        // What has no body is not pushed. An impulse of 5 through the centre of a crate with mass
        // 2 adds a speed of 2.5, and one off the centre also makes it spin.
        hit.Body?.AddForceAt(way * Punch, hit.Point, ForceKind.Impulse);
    }
}
