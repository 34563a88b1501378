/*
 * Builds three stands with figures that walk: a puppet under an orbiting camera, a gunner who aims
 * with the spine, and a figure led round walls by a route agent, beside a marcher moved by its own
 * animation. Each builder makes its figure, adds the components that move it and then offers the
 * controls. The first two run a step each frame that turns input into a direction or an aim point;
 * the third leaves the walking to its components and only switches them by button.
 */
namespace Tarnwick.Data.Demos.Exhibits;

using Core.Player;
using Game.AI;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Data.Older.Puppets;
using Tarnwick.Data.Sound;
using Tarnwick.Data.Weapons;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Paths;
using Tarnwick.Toolkit.Posing;
using Tarnwick.Toolkit.Puppets;
using static Tarnwick.Data.Demos.Exhibits.Pieces;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

// The figures that get about.
internal static partial class PuppetLab
{
    private const float MouseSensitivity = 1.25f;

    private static void BuildOrbit(Stand stand)
    {
        Playground();
        PuppetParts walker = PersonPuppet.AddTo(new SceneObject("Walker"), SkinKits.All[SkinID.Player]);
        Transform body = walker.Body.Transform;
        // A fixed point on the body rather than the head bone, so the camera does not shake with
        // the animation in either view.
        Transform head = body.SceneObject.AddChild("Head height", Vector3.Up * 1.6f).Transform;
        // In the first-person view both distances are 0, which leaves no room for zoom; the other
        // view starts at 4 and may go from 1.5 to 10.
        PhysicalPlayerCamera orbit = stand.Camera.SceneObject.Add(new PhysicalPlayerCamera
        {
            _tppParameters = new(head, V(0.3f, 0f, 0f), MinDistance: 1.5f, MaxDistance: 10f),
            _fppParameters = new(head, V(0f, 0.1f, 0.3f), MinDistance: 0f, MaxDistance: 0f),
            distance = 4f,
            rotationSensitivity = MouseSensitivity,
            blockingLayers = Ground,
            blockingRadius = 0.25f,
        });
        body.SceneObject.Add(new CharacterRotator { _characterRigidbody = walker.Body, _playerCamera = orbit, _lerp = 10f });
        body.SceneObject.Add(new FootStepsAudioSystem
        {
            _puppetBehaviour = walker.Balance,
            _root = body,
            _leftFoot = walker.Animator.Bone(HumanBone.LeftFoot)!,
            _rightFoot = walker.Animator.Bone(HumanBone.RightFoot)!,
            _audioSource = new SceneObject("Steps").Add(new SoundSource { Volume = 0.4f }),
            _switchStateDistance = 0.15f,
            _stepClips = BodySounds.Footsteps,
        });

        // The motor is always asked to face as it does already, which leaves the turning to the rotator.
        walker.Motor.MoveMode = MotorMoveMode.Strafe;
        stand.EachFrame(() =>
        {
            walker.Controls.LookPoint = body.PointToWorld(Vector3.Forward * 100f);
            // Normalising keeps diagonals from being faster: W and D give (1, 1), with a length of
            // 1.41, which becomes (0.71, 0.71).
            walker.Controls.Move = (body.Right * BodyWalking.Keys.X + body.Forward * BodyWalking.Keys.Y).Normalized;
        });
        stand.TakesMouse = true;
        stand.Help(("W A S D", "Walk"), ("Wheel", "Zoom"));
        stand.Offer("Switch view", orbit.SwitchCameraMode);
        stand.Offer("Trip", walker.Balance.Unpin);
    }

    private static void BuildAiming(Stand stand)
    {
        Playground();
        var root = new SceneObject("Gunner");
        SceneObject walker = root.AddChild("Character");
        RigAnimator animator = Figure(walker, SkinID.Soldier, ExhibitMotions.Gunner);
        Puppet puppet = PersonPuppet.AddMuscles(root, walker.Transform, animator);
        Transform fist = CharacterTemplate.AddFist(animator.Bone(HumanBone.RightHand)!);
        Prototypes.InFist(FirearmModels.Rifle).AddTo(fist.SceneObject);

        Transform target = Marker(Vector3.Zero, Red, radius: 0.1f);
        // Aim makes a new component at each call, so the pass before the physics and the one after
        // it each have their own.
        ProceduralCharacterController controller = walker.Add(new ProceduralCharacterController
        {
            _characterController = walker.Add(new CapsuleMover { Center = Vector3.Up * 0.9f, Obstacles = Ground }),
            _puppet = puppet,
            _target = target,
            _beforePhysicsIK = walker.Add(Aim()),
            _afterPhysicsIK = walker.Add(Aim()),
            _characterAnimator = animator,
            _root = walker.AddChild("Axes", localRotation: Quaternion.FromAngles(-90f, 0f, 0f)).Transform,
            _moveSpeed = 3f,
            sensitivity = MouseSensitivity,
        });

        Transform shoulder = walker.AddChild("Over the shoulder", V(0.8f, 1.75f, -2.2f)).Transform;
        // Stands outside the walker so that it can lag: it eases after the shoulder point, and the
        // camera follows it in turn. It starts at that point, so there is no swing at the
        // beginning.
        SceneObject trailer = Place("Camera trailer", shoulder.Position);
        trailer.Add(new CharacterCameraFollow { _targetPosition = shoulder, _smooth = 3f });
        stand.Camera.SceneObject.Add(
            new CharacterCamera { _body = walker.Transform, _targetPosition = trailer.Transform, sensitivity = MouseSensitivity / 2f });
        stand.EachFrame(() =>
        {
            // Keeps the target 6 away from a point 1.5 above the walker. With a level look along
            // +Z from the origin it is at (0, 1.5, 6).
            target.Position = walker.Transform.Position + Vector3.Up * 1.5f + MouseLook.Rotation(controller.PlayerInput) * V(0f, 0f, 6f);
            controller.UpdatePunch();
        });
        stand.TakesMouse = true;
        stand.Help(("W A S D", "Walk"), ("Click", "Punch"));

        // The chain runs from the lower spine up and has the fist as its pointer, so the upper
        // body turns to bring the gun onto the target.
        ChainAim Aim() => new()
        {
            Bones = [animator.Bone(HumanBone.Spine)!, animator.Bone(HumanBone.Chest)!, animator.Bone(HumanBone.UpperChest)!],
            Pointer = fist,
        };
    }

    private static void BuildPathfinder(Stand stand)
    {
        Fixture("Walls", Structures.Block(0.4f, 1f, 3.5f).At(0, 0, 1.5f).Matte(Teal).Wall()
            + Structures.Block(1.4f, 1f, 0.4f).At(2.6f, 0, 1.5f).MirrorX().Matte(Orange).Wall());
        RigAnimator walker = Figure(Place("Walker", V(0f, 0f, -1.5f)), SkinID.Player, ExhibitMotions.Led);

        // The body makes up about half of each lead that the agent takes, and so walks at half this speed.
        RouteAgent agent =
            walker.SceneObject.Add(new RouteAgent { Speed = 3.2f, TurnSpeed = 720f, StoppingDistance = 0.2f, Radius = 0.4f });
        NavmeshLocomotion locomotion = walker.SceneObject.Add<NavmeshLocomotion>();
        // An orange block reaches from 1.9 to 3.3 out from the middle at z = 1.5, across the
        // straight line between the two goals on its side, so the agent has to find a way round.
        Vector3[] goals = [V(-3, 0, -1), V(3, 0, -1), V(-3, 0, 4), V(3, 0, 4)];
        SimpleAITesting mind = walker.SceneObject.Add(new SimpleAITesting
        {
            navMeshAgent = agent,
            Points = Array.ConvertAll(goals, goal => Marker(goal, Yellow, radius: 0.15f)),
            changeDirectionRangeTime = new Vector2(4f, 6f),
        });

        RigAnimator marcher = Figure(Place("Marcher", V(5.2f, 0f, 1.5f), yaw: -90f), SkinID.Dummy, ExhibitMotions.Marching);
        marcher.AppliesRootMotion = true;
        marcher.SceneObject.Add<KinematicMoving>();

        stand.View(V(0f, 5f, -6.5f), V(0f, 0.4f, 1f));
        stand.Offer("Halt", () =>
        {
            mind.StopWalking();
            // StopMoving is handed over as a routine, so it has to be started and not just called.
            // The mind is stopped first, lest it send the agent to a new goal meanwhile.
            locomotion.StartRoutine(locomotion.StopMoving());
        });
        // Sets both switches on the agent before the mind starts, whatever state the other buttons
        // left them in.
        stand.Offer("Walk on", () =>
        {
            (agent.IsStopped, agent.TurnsObject) = (false, true);
            mind.StartWalking();
        });
        // The object is made once, here, and each press calls Setup on that same one.
        stand.Offer("Stop steering", new LocomotionSystem { _navMeshAgent = agent }.Setup);
    }
}
