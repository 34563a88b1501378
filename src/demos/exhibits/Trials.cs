/*
 * Lists the seven trials and registers them as one hall. Each entry leads from its title, text and
 * component types to the Build method that sets up the scene on a Stand, and that method runs only
 * when the exhibit is built. The aliases bring in three types from a namespace that is not
 * otherwise opened here.
 */
namespace Tarnwick.Data.Demos.Exhibits;

using Tarnwick.Data.Modelling;
using TestAimingTransform = Core.Systems.InteractableSystem.TestAimingTransform;
using TestApplyDismemberDamage = Core.Systems.InteractableSystem.TestApplyDismemberDamage;
using TestCameraLookAtTarget = Core.Systems.InteractableSystem.TestCameraLookAtTarget;

/// <summary>The developers' small trials of cameras, forces, joints and paint.</summary>
internal static partial class Trials
{
    /// <summary>
    /// Each type listed is one that the builder beside it adds to its scene: Driven joints, for
    /// example, names MuscleTest, RagdollBodyTest and TestPuppetRotation, and BuildJoints adds all
    /// three. The compiler checks only that the types exist, so change a list together with its
    /// builder.
    /// </summary>
    private static readonly ExhibitHall Hall = new(
        "trials",
        Palette.Teal,
        new("Forces", "A saucer that floats, a cart that drives in circles, and two balls of which one feels the air.",
            [typeof(Hover), typeof(TestCAr), typeof(Drag), typeof(Weight)], BuildForces),
        new("Cannon", "It fires in bursts, and each ball stays where it is after five seconds.",
            [typeof(ProjectileTester), typeof(ResetScene), typeof(ScreenshotMaker), typeof(activateOnPlay)], BuildCannon),
        new("Driven joints", "An arm that copies its model, a scarecrow that faces the light, and a puppet in agony.",
            [typeof(MuscleTest), typeof(RagdollBodyTest), typeof(TestPuppetRotation)], BuildJoints),
        new("Chase cameras", "Three ways to follow a runner. The ring is drawn over it, and the far light is where the camera aims.",
            [
                typeof(ChickenCamera), typeof(MoveCamera), typeof(TestCameraLookAtTarget), typeof(TestCamera), typeof(TestAimingTransform),
                typeof(CameraProjectionTest),
            ],
            BuildCameras),
        new("Points and vectors", "Small sums with transforms, drawn as they are made.",
            [
                typeof(TestVector), typeof(TransformsPiner), typeof(TransformPointTesting), typeof(TestMove), typeof(LineRendererTesting),
                typeof(Rotations),
            ],
            BuildPoints),
        new("Hands and paint", "One hand reaches for a light and the other points at one. The dummy is there to be marked.",
            [
                typeof(IKTesting), typeof(TestPaint), typeof(TestApplyDismemberDamage),
                typeof(SwapSkinnedMeshesVisual), typeof(SkinnedMeshDebug),
            ],
            BuildFigures),
        new("Dummies", "They drop from the sky. The walking ones follow the light.", [typeof(SandboxSpawner)], BuildDummies));

    /// <summary>
    /// Hands over the table above, which exists by the time it is read here.
    /// </summary>
    public static void Register() => Hall.Register();
}
