/*
 * Lists the nine exhibits of the puppet lab and registers them as one hall. Each entry ties a
 * title and a sentence for the visitor to the component types on show and to a Build method. The
 * methods are passed as delegates, so making the table builds no scene. Register is the way in,
 * and the table behind it is made once and kept.
 */
namespace Tarnwick.Data.Demos.Exhibits;

using Core.Player;
using Game.AI;
using Game.AI.Physics;
using Game.HandPosing;
using Game.RelaxSystem;
using Tarnwick.Data.Modelling;

/// <summary>The ways of animating, steering and toppling a physical figure that the game's own characters do not use.</summary>
internal static partial class PuppetLab
{
    /// <summary>
    /// Each entry keeps the same order: title, text, types, builder. The first, for example, names
    /// five types and BuildSparring. A typeof creates no component; it only has the compiler check
    /// that the type exists, so a component added to or dropped from a builder must be matched here
    /// by hand. DamageSystem is written with its namespace, which no using above brings in.
    /// </summary>
    private static readonly ExhibitHall Hall = new(
        "puppet-lab",
        Palette.Purple,
        new("Sparring puppet", "Firm legs and loose arms. It faces the light, and goes limp when its health is gone.",
            [
                typeof(CharacterAnimator), typeof(ActiveRagdoll), typeof(HealthSystem),
                typeof(CharacterTransformRotator), typeof(AnimatorEventHandler),
            ],
            BuildSparring),
        new("Orbit camera", "The body turns after the camera, which keeps clear of walls. Each footfall is heard.",
            [typeof(PhysicalPlayerCamera), typeof(CharacterRotator), typeof(FootStepsAudioSystem)], BuildOrbit),
        new("Aiming puppet", "The upper body is aimed at the light before physics, and again after it.",
            [typeof(ProceduralCharacterController), typeof(CharacterCamera), typeof(CharacterCameraFollow)], BuildAiming),
        new("Pathfinder", "An agent leads one walker from light to light. The other's steps take it nowhere.",
            [typeof(NavmeshLocomotion), typeof(SimpleAITesting), typeof(LocomotionSystem), typeof(KinematicMoving)], BuildPathfinder),
        new("Second skeleton", "The skin hangs on jointed bodies that copy the animated sticks beside it.",
            [typeof(PhysicalSkeletonData), typeof(PhysicalBonesBlender), typeof(PhysicalSkeletonVisualizer)], BuildSecondSkeleton),
        new("Moving bodies", "Four ways of following a hoop, a shuttle, and a ball of random shape that is pushed.",
            [
                typeof(PinRigidbodyByForce), typeof(RigidbodyLerp), typeof(RigidbodyMoveLocal), typeof(SetJointTarget), typeof(MoveRB),
                typeof(AddForce), typeof(ScaleChanger),
            ],
            BuildMovingBodies),
        new("Losing balance", "Soft balls and wounds slacken it, and five wounds kill it. The hard ball fells it for a while.",
            [
                typeof(CharacterActiveRagdoll), typeof(RelaxSystem), typeof(Game.DamageSystem.DamageSystem), typeof(RelaxCollisionApplyer),
                typeof(TestCharacterKnockOuter),
            ],
            BuildBalance),
        new("Older characters", "A character from the older factory, something to put in its hand, and balls that fell and maim it.",
            [typeof(TestInjectSpawner), typeof(TestGrab), typeof(RelaxOnCollision), typeof(DismemberOnCollision), typeof(CollisionPainter)],
            BuildOlderCharacters),
        new("Hands and skins", "Shape one hand and copy it to the other. Move the spare skin on to the walking dummy.",
            [typeof(Finger), typeof(Hand), typeof(HandPoseSaver), typeof(HandPoser), typeof(CharacterFullBodySkinApplyer)],
            BuildHandsAndSkins));

    /// <summary>
    /// Reading Hall makes sure the table exists before it is registered, and each call passes on
    /// the same instance.
    /// </summary>
    public static void Register() => Hall.Register();
}
