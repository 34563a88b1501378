/*
 * Checks where the camera ends up and what it hides when space is tight, the body is huge, the
 * ground is near or a seat has no camera. The tests move the view with the player's own keys, then
 * read game.View for its position and the body's renderer or head bone for what is hidden. Most of
 * them set up their surroundings first and let game time pass, since the view settles over frames.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Crafts;
using CodeBase.Gameplay.Entities._Base;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Crafts;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using static SandboxMoves;

/// <summary>No view shows the inside of anything.</summary>
public sealed class ViewScenarios
{
    [Scenario("view-close-up")]
    public void AHullPushesTheCameraInAndABodyThatItTouchesIsHidden()
    {
        using var game = PlayedGame.StartIn();
        Vehicle van = game.Spawn<Vehicle>(Cars.Van, game.Ahead(6f), yaw: 90f);
        // Walks the player up to the van, with the camera trailing behind him in the open, so his
        // body must still be drawn.
        game.Hold(Key.W, 2.5f);
        Assert.False(game.Player._skinMeshRenderer!.IsShadowOnly);

        // Turning round swings the trailing camera to the van's side, where there is no room for
        // it. It has to come in close to the player, who is then reduced to his shadow.
        game.Look(yaw: 180f);
        game.Run(0.5f);
        game.Picture("back-to-the-van");
        Assert.DoesNotContain(Overlap.Sphere(game.View.Position, 0.1f, triggers: Triggers.Ignore), solid => solid.Body == van.Rigidbody);
        Assert.True(game.Player._skinMeshRenderer.IsShadowOnly);

        // The body was hidden a moment ago, and leaving it for sandbox mode must bring it back.
        game.EnterSandboxMode();
        Assert.False(game.Player._skinMeshRenderer.IsShadowOnly);
    }

    [Scenario("view-giant")]
    public void AGiantDoesNotSeeHisOwnFace()
    {
        using var game = PlayedGame.StartIn();
        Humanoid giant = game.Spawn<Humanoid>(CharactersContent.Giant, Spot);
        game.Run(1f);
        game.TakeControlOf(giant);
        game.Press(Key.X);
        game.Run(1f);
        game.Picture("first-person");
        // The head is hidden by scaling its bone to zero, so the scale tells whether the eyes look
        // out from inside a visible face.
        Assert.Equal(Vector3.Zero, giant.Animator.Bone(HumanBone.Head)!.LocalScale);
    }

    [Fact]
    public void TheFreeCameraStaysAboveFloorAndHills()
    {
        using var game = PlayedGame.Start();
        StaticDataService data = game.Service<StaticDataService>();
        foreach (SceneEntity location in (SceneEntity[])[.. data.GetAllSandboxScenesData(), .. data.GetAllWorkshopScenesData()])
        {
            game.Enter(location);
            game.WaitUntilPlayable();
            // Tries the spot where the view starts and a far one at Z = -550, where the ground may
            // have another height. The ray from Y = 500 finds that height and must hit something.
            foreach (Vector3 spot in new[] { game.View.Position, new Vector3(5f, 0f, -550f) })
            {
                Assert.True(Cast.Ray(spot with { Y = 500f }, Vector3.Down, out RayHit ground));
                game.Overview(ground.Point + Vector3.Up * 10f);
                // Sinks for longer than the 10 m need, moves forward over whatever slope there is,
                // then sinks again, so both a straight descent and a glide into a hill are tried.
                game.Hold(Key.Q, 4f);
                game.Hold(Key.W, 1f);
                game.Hold(Key.Q, 1f);
                // Ground within 1 m beneath shows that the camera did come down and is still above
                // the surface.
                Assert.True(
                    Cast.Ray(game.View.Position, Vector3.Down, out RayHit _, 1f), $"It is at {game.View.Position} in {location.Name}.");
            }
        }
    }

    [Scenario("view-craft-editor-ground")]
    public void TheCraftEditorsCameraStaysAboveTheYard()
    {
        using PlayedGame game = BuilderMoves.OpenEditor();
        game.Hold(Key.W, 3f);
        game.Picture("skimming");
        // The lower bound catches a camera that dips into the yard, and the upper one a camera
        // that never came near it.
        Assert.InRange(game.View.Position.Y, 0.2f, 0.8f);
    }

    /// <summary>
    /// The pair with both cameras present is left out, as the test is about a seat that lacks at
    /// least one.
    /// </summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void ASeatMayLackEitherCamera(bool hasThirdPerson, bool hasFirstPerson)
    {
        using var game = PlayedGame.StartIn();
        // Builds a real buggy and strips its seat: a camera whose flag is false becomes null
        // before anybody boards, so boarding meets the gap from the start.
        Chair seat = game.Finish(game.Service<EntityFactory>().CreateCraft(BuiltInCrafts.Buggy().ToRecord(), Spot, Quaternion.Identity))
            .GetInChildren<Chair>()!;
        (seat.TPVCamera, seat.FPVCamera) = (hasThirdPerson ? seat.TPVCamera : null, hasFirstPerson ? seat.FPVCamera : null);
        game.Board(seat);
        Assert.False(game.Sees("View"));

        // Both keys are pressed while a camera is missing, and control must still come back to the
        // player.
        game.Press(Key.C);
        game.Press(Key.B);
        Assert.Same(game.Player, game.Controlled);
    }
}
