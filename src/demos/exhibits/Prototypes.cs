/*
 * Sets up a hall of stands where older player controllers can be played. Each hall entry pairs a
 * caption and the component types on show with a builder, which assembles the character in code,
 * fills in the controller's fields and ties its input to the stand. The touch shooter and the
 * walk-and-jump stand both start from FirstPerson, which puts the camera in a bare capsule, while
 * the mover gives the same capsule to an animated figure with a camera behind it. A change to
 * AddCapsule alters the feel of these three.
 */
namespace Tarnwick.Data.Demos.Exhibits;

using Tarnwick.Data.Huds;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Weapons;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.UI;
using static Tarnwick.Data.Demos.Exhibits.Pieces;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The character controllers that were tried before the game had its own, each playable on the same playground.</summary>
internal static partial class Prototypes
{
    /// <summary>
    /// Half of this is where the capsule's middle must sit for its lower end to touch the ground:
    /// 0.9 up.
    /// </summary>
    private const float Height = 1.8f;

    /// <summary>
    /// With the minimum rule the lower of the two frictions counts, and here that is zero, so walls
    /// do not hold a capsule that is pushed at them and the ground does not slow it. Slowing down
    /// has to come from damping or drag.
    /// </summary>
    private static readonly PhysicsMaterial Slippery = new() { Friction = 0f, FrictionMix = MixRule.Minimum };

    private static readonly ExhibitHall Hall = new(
        "prototypes",
        Palette.Orange,
        new("Shooter", "Three guns: automatic, in bursts of three, and shot by shot.", [typeof(NewCharacter)], BuildShooter),
        new("Touch shooter", "Drag the stick to walk, and the view to look.",
            [typeof(FPSCharacter), typeof(TestShotAnimator), typeof(TestCameraSnapper)], BuildTouchShooter),
        new("Smooth mover", "A body with inertia, which turns the way that it goes.",
            [typeof(TestCharacterMover), typeof(InputHandler), typeof(ChickenCamera)], BuildMover),
        new("Walk and jump", "A capsule that is pushed along, with drag on the ground.",
            [typeof(OldPlayerMovement), typeof(TestCameraSnapper)], BuildWalkAndJump));

    public static void Register() => Hall.Register();

    /// <summary>A gun's model with the middle of its grip at the origin.</summary>
    public static Shape InFist(Shape gun) => gun.At(-GunParts.GripCentre);

    /// <summary>
    /// The middle is counted from the walker's own origin: zero when that origin is at half height,
    /// half the height when it is at the feet. All three rotations are frozen, so a push cannot
    /// topple the capsule.
    /// </summary>
    private static Body AddCapsule(SceneObject walker, Vector3 middle)
    {
        walker.Layer = Layers.Character;
        walker.Add(new CapsuleCollider { Center = middle, Height = Height, Radius = 0.3f, Material = Slippery });
        return walker.Add(new Body { Interpolates = true, FrozenRotation = Axes.X | Axes.Y | Axes.Z });
    }

    /// <summary>A bare capsule with the camera in its head.</summary>
    private static Body FirstPerson(Stand stand)
    {
        Playground();
        SceneObject walker = Place("Walker", Vector3.Up * (Height / 2f));
        stand.Camera.Transform.Rotation = Quaternion.Identity;
        // The walker's origin is 0.9 up, so eyes 0.75 above it look out from 1.65.
        Transform eyes = walker.AddChild("Eyes", Vector3.Up * 0.75f).Transform;
        stand.Camera.SceneObject.Add(new TestCameraSnapper { _target = eyes, rotationSpeed = 2.5f });
        stand.Overlay(Ui.AimMark());
        return AddCapsule(walker, Vector3.Zero);
    }

    private static void BuildTouchShooter(Stand stand)
    {
        Body body = FirstPerson(stand);
        // Makes up for the friction that the capsule lacks; it slows movement in the air as well.
        body.LinearDamping = 1.5f;
        SceneObject arms = stand.Camera.SceneObject.AddChild("Arms", V(0.17f, -0.2f, 0.4f));
        SceneObject gun = FirearmModels.Rifle.AddAsChild(arms.AddChild("Gun"), "Kick").SceneObject;
        RigAnimator animator = arms.Add(new RigAnimator { Controller = ExhibitMotions.GunInView });
        arms.Add(new TestShotAnimator { _animator = animator });

        Node stick = Hud.Stick(controlPath: "");
        stick.SceneObject.Require<TouchOnly>().DestroyComponentNow();
        stand.Overlay(stick);
        stand.Overlay(Hud.Actions(Hud.Row(Hud.Tool(Icons.Jump, "Jump").With(_ => new OnScreenButton(), out OnScreenButton jump))));
        stand.Overlay(Ui.Layer().With(new CapturesCursor { StartsFree = true }).At(Spot.Center));
        stand.Help(("Click", "Fire"), ("R", "Reload"), ("F", "Drop"), ("Space", "Jump"));
        body.SceneObject.Add(new FPSCharacter
        {
            _floatingJoyStick = stick.SceneObject.GetInChildren<OnScreenStick>()!,
            _jumpButton = jump,
            _playerRigidbody = body,
            _lookTransform = stand.Camera.Transform,
            _jump = new ForceParameters { _force = 7f, _forceMode = ForceKind.VelocityChange },
            _animator = animator,
            _hand = arms.Add<Game.InteractiveSystem.Hand>(),
            _moveSpeed = 4f,
            _curentActiveView = new(gun),
        });
    }

    private static void BuildMover(Stand stand)
    {
        const float Running = 4.4f, Walking = 1.5f, Leap = 5f;
        Playground();
        var walker = new SceneObject("Walker");
        // This walker's origin is at its feet, where the figure stands, so the capsule is lifted
        // by half its height.
        Body body = AddCapsule(walker, Vector3.Up * (Height / 2f));
        TestCharacterMover mover = walker.Add(new TestCharacterMover
        {
            BodyAnimator = Figure(walker, SkinID.Player, ExhibitMotions.Driven),
            MovementSpeed = Running,
            DirectMovement = 0.6f,
            GroundMask = Ground,
            IgnoresRootMotion = true,
        });

        IInputHandler keys = new KeyboardInputHandler();
        keys.MoveInputChanged += input => mover.MoveInput = input;
        keys.WalkButtonPressed += () => mover.MovementSpeed = Walking;
        keys.WalkButtonReleased += () => mover.MovementSpeed = Running;
        // In the air the push is multiplied by zero, so a second press there does nothing; on the
        // ground it adds 5 to the upward speed, whatever the body weighs.
        keys.JumpButtonPressed += () => body.AddForce(Vector3.Up * (mover.isGrounded ? Leap : 0f), ForceKind.VelocityChange);
        // The handler is not added to any scene object, so the stand has to drive it.
        stand.EachFrame(keys.Update);
        Transform chest = walker.AddChild("Chest", Vector3.Up * 1.3f).Transform;
        stand.Camera.SceneObject.Add(new ChickenCamera { target = chest, offset = V(0f, 1.2f, -4f), SmoothSpeed = 4f });
        stand.Help(("W A S D", "Run"), ("Shift", "Walk"), ("Space", "Jump"));
    }

    private static void BuildWalkAndJump(Stand stand)
    {
        SceneObject walker = FirstPerson(stand).SceneObject;
        // The body's rotation is frozen, so this child carries the walking direction instead.
        Transform heading = walker.AddChild("Orientation").Transform;
        walker.Add(new OldPlayerMovement
        {
            moveSpeed = 6f,
            groundDrag = 6f,
            jumpForce = 8f,
            jumpCooldown = 0.4f,
            airMultiplier = 0.3f,
            playerHeight = Height,
            whatIsGround = Ground | LayerMask.Of(Layers.PhysicalObject),
            orientation = heading,
        });
        // Only the camera's turn about the vertical is copied. With the view 30 degrees down and
        // 90 round, the heading gets (0, 90, 0), so looking at the floor does not aim the walk
        // into it.
        stand.EachFrame(() => heading.Angles = Vector3.Up * stand.Camera.Transform.Angles.Y);
        stand.TakesMouse = true;
        stand.Help(("W A S D", "Walk"), ("Space", "Jump"));
    }
}
