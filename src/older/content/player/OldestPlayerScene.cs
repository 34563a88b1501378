/*
 * Builds an arena scene around one player that can be seen from behind or through its own eyes.
 * Build sets up the factories and the ring, then places the player, a snowman and things to use.
 * AddPlayer makes the camera rig and the third-person half, then hands an OldPlayerStarter to
 * AddFirstPerson, which fills in the first-person half. Both halves share the player and its
 * detector, so the detector has to be set before AddFirstPerson runs.
 */
namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Tarnwick.Data.App;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Data.Sound;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.UI;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The arena with the oldest player in it, and things to pick up, take over and drive.</summary>
internal static class OldestPlayerScene
{
    public static void Register() => SideScenes.Register("oldest-player", Build);

    private static void Build()
    {
        OlderScenes.AddFactories(WaveArena.Ring.Start);
        WaveArena.Ring.Build();
        AddPlayer(new SceneObject("Oldest player") { Transform = { Pose = WaveArena.Ring.Start } });
        AddSnowman(new SceneObject("Snowman") { Layer = Layers.PhysicalObject, Transform = { Position = V(-6f, 0.6f, -10f) } });
        WaveArena.Place(OlderWeapons.Rifle, V(0f, 0.3f, -14.4f));
        WaveArena.Place(OlderWeapons.Pistol, V(3f, 0.3f, -13f));
        WaveArena.Place(OlderWeapons.Bat, V(-3f, 0.3f, -13f));
        WaveArena.Place(OlderCharacters.Dummy, V(0f, 0f, -10f), yaw: 180f);
        WaveArena.Place(OlderCharacters.Bystander, V(-6f, 0f, 2f));
        WaveArena.Place(OlderVehicles.Taxi, V(6f, 0.5f, -2f));
        Hud.Screen("Oldest player's HUD", Ui.AimMark(), Hud.Help(
            ("W A S D", "Move"), ("X", "Other view"), ("G", "Pick up"), ("Click", "Use a weapon"), (Hud.RightClick, "Aim"),
            ("P", "Throw, or take over"), ("L", "My body"), ("F", "Get in or out")));
    }

    private static void AddPlayer(SceneObject root)
    {
        OldPlayer player = root.Add<OldPlayer>();
        SceneObject rig = root.AddChild("Camera rig", Vector3.Up * 1.5f);
        rig.Add<SoundListener>();
        player._camera = rig.Add(new global::PlayerCamera { AdditionalAngle = -0.2f });
        // One detector, looking along the rig's line of sight, serves both controllers.
        // AddFirstPerson reads it back from the player instead of taking it as an argument.
        player._interactableDetector = PlayerTemplate.AddDetector(root, player, rig.AddChild("Line of sight").Transform);

        SceneObject arm = rig.AddChild("Mount", V(0.5f, 0.15f, -3.2f)).AddChild("Arm");
        // The clearance part sits on the arm and not on the mount, so the mount keeps the resting
        // offset from the rig whatever is done to the arm.
        arm.Add(new CameraClearance { _pivot = rig.Transform, _obstacles = GameLayers.Scenery });
        // The aiming point hangs from the arm, so it moves with it. With the arm at rest the
        // camera's usual place is 3.2 behind the rig, and the aiming place is 1.5 further forward,
        // 1.7 behind it.
        var behind = new CharacterView
        {
            _viewCamera = AddCamera(arm),
            _standartPosition = arm.Transform,
            _aimPosition = arm.AddChild("Over the shoulder", V(0.1f, 0f, 1.5f)).Transform,
        };
        // Both fields get the same object, so the player starts in the third-person view. The
        // controller reads its camera from behind, which must be filled by then.
        player._curentController = player._TPPController =
            root.Add(new TPPController { _camera = behind.Camera, _objectsDetector = player._interactableDetector });
        AddFirstPerson(rig, root.Add(new OldPlayerStarter { _player = player, _thirdPerson = behind }));
    }

    /// <summary>
    /// Both views' cameras come from here and carry the main tag. They don't compete at the start,
    /// because the first-person one lies under a branch that is switched off.
    /// </summary>
    private static Camera AddCamera(SceneObject parent)
    {
        SceneObject eye = parent.AddChild("Camera");
        eye.Tag = Camera.MainTag;
        return eye.Add(new Camera { Near = 0.05f });
    }

    /// <summary>
    /// Expects a starter that already has its player and third-person view, and sets its remaining
    /// _heldThings and _firstPerson. It also gives the player its first-person controller.
    /// </summary>
    private static void AddFirstPerson(SceneObject rig, OldPlayerStarter starter)
    {
        SceneObject view = rig.AddChild("First person"), arms = view.AddChild("Arms"), limbs = arms.AddChild("Limbs");
        // The branch starts switched off to match AddPlayer, which makes the third-person
        // controller the current one.
        view.SetActive(false);
        // The right hand is kept because the grips made by the local View function hang from it;
        // the left arm is only added to the limbs.
        SceneObject hand = FirstPersonArms.Arm(1f).AddAsChild(limbs, FirstPersonArms.Right).SceneObject;
        FirstPersonArms.Arm(-1f).AddAsChild(limbs, FirstPersonArms.Left);
        RigAnimator animator = arms.Add(new RigAnimator { Controller = FirstPersonArms.Fists });
        FPPAnimator moves = view.Add(new FPPAnimator { _animator = animator, _fistAnimator = FirstPersonArms.Fists });
        view.Add(new FPPActionsAudio
        {
            _animatorEventsProvider = moves,
            _audioSource = view.Add(new SoundSource { Spatial = 0f, Volume = 0.4f }),
            _whooshAudioClip = BodySounds.Whooshes[0],
        });

        // Clear of the hidden body, so that no shot starts inside it.
        Transform ahead = view.AddChild("Ahead", Vector3.Forward * 0.9f).Transform;
        // The controller goes to the player and to a local at once, since the view and the starter
        // below need it too. Its three held views differ in hold, motions, muzzle distance and
        // tilt; the one called Anything has a null hold, so it is tied to no particular grip.
        FPPController controller = starter._player._FPPController = view.Add(new FPPController
        {
            _camera = AddCamera(view),
            _objectsDetector = starter._player._interactableDetector,
            _aimingLayerMask = GameLayers.Shots,
            _FPPAnimator = moves,
            _throwForce = new ForceParameters { _force = 15f, _forceMode = ForceKind.VelocityChange },
            _hitDistance = 1.8f,
            _hitLayerMask = GameLayers.Shots,
            _controllerViews =
            [
                View("Long gun", Holds.Rifle, FirstPersonArms.TwoHanded, muzzle: 0.6f, tilt: 0f),
                View("Pistol", Holds.Pistol, FirstPersonArms.OneHanded, muzzle: 0.19f, tilt: 0f),
                View("Anything", null, FirstPersonArms.OneHanded, muzzle: 0.3f, tilt: -55f),
            ],
        });
        // The current view begins as an otherwise blank one that has only a shot position, so
        // there is a point ahead to shoot from before a held view is chosen.
        view.Add(new FPPControllerView { _FPPController = controller, _animator = animator, _curentView = new() { ShotPosition = ahead } });
        starter._heldThings = view.Add(new CharacterGrabberFPSView { _animator = animator, _curentGrabberFPSView = new() });
        // The usual and the aiming position are the same transform, so aiming in first person
        // gives the camera no second place to go, unlike the third-person view.
        starter._firstPerson = new FPPCharacterView
        {
            _viewCamera = controller.Camera,
            _standartPosition = view.Transform,
            _aimPosition = view.Transform,
            _FPPSkeletonRoot = arms,
            _FPPMeshesRoot = limbs,
        };

        FPPController.FPPView View(string name, GrabbableParameters? hold, MotionController motions, float muzzle, float tilt)
        {
            // The grip is shifted back by GripCentre, so with no tilt that point of a gun lands on
            // the hand's origin. The muzzle is then measured from the grip: 0.6 forward for the
            // long gun and 0.19 for the pistol, both at bore height.
            SceneObject grip = hand.AddChild(name, -GunParts.GripCentre, Quaternion.FromAngles(tilt, 0f, 0f));
            Transform mouth = grip.AddChild("Muzzle", V(0f, GunParts.Bore, muzzle)).Transform;
            // Shots leave from the view's own muzzle, but throws start from the shared point
            // ahead, whatever is held.
            return new() { Name = name, Hold = hold, Motions = motions, ViewObject = grip, ShotPosition = mouth, ThrowPosition = ahead };
        }
    }

    /// <summary>It slides about to the same keys as the player, and changes its hat with the season.</summary>
    private static void AddSnowman(SceneObject root)
    {
        ((Sphere(0.4f).At(0f, -0.2f, 0f) + Sphere(0.26f).At(0f, 0.36f, 0f)).Matte(White)
            + Cone(0.04f, 0.2f).Rotate(-90f, 0f, 0f).At(0f, 0.36f, -0.34f).Matte(Orange)
            + Sphere(0.03f).At(0.09f, 0.45f, -0.22f).MirrorX().Matte(Black)).AddTo(root);
        root.Add(new Body { Mass = 2f, Interpolates = true });
        // The capsule reaches 0.6 below the root, as does the lower ball (-0.2 - 0.4), so a root
        // placed at y 0.6 stands on ground at 0. _playerHeight repeats this height of 1.2; change
        // them together.
        root.Add(new CapsuleCollider { Radius = 0.4f, Height = 1.2f });
        root.Add(new PlayerMovementTutorial
        {
            _moveSpeed = 3f,
            _groundDrag = 4f,
            _jumpForce = 9f,
            _jumpCooldown = 0.4f,
            _airMultiplier = 0.3f,
            _playerHeight = 1.2f,
            _whatIsGround = GameLayers.Scenery,
            _orientation = root.Transform,
        });
        // Both hats are built here and given to the skin in separate containers, so changing hats
        // needs no new meshes.
        root.Add(new PlayerDriverSantaSkin
        {
            _standartMeshRenderersContainer = Hat((Cylinder(0.15f, 0.24f).At(0f, 0.12f, 0f) + Cylinder(0.24f, 0.03f)).Matte(Black)),
            _santaMeshRenderersContainer = Hat(Cone(0.19f, 0.4f).At(0f, 0.2f, 0f).Matte(Red) + Torus(0.18f, 0.04f).Matte(White)),
        });

        // Hats sit at 0.58, a little under the top of the head at 0.36 + 0.26 = 0.62, so that no
        // gap shows. A container is added to the root per call, while the hat itself is a child.
        MeshRenderersContainer Hat(Shape shape) =>
            root.Add(new MeshRenderersContainer { _renderers = [shape.AddAsChild(root, "Hat", Vector3.Up * 0.58f)] });
    }
}
