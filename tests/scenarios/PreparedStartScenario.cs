/*
 * Launches the game with a counted template registered and checks that it is built once before
 * play begins, with no copy left in the scene.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Infrastructure.Services;
using Tarnwick.Data;
using Tarnwick.Data.Characters;

public sealed class PreparedStartScenario
{
    [Scenario("prepared-start")]
    public void TemplatesAreAllBuiltBeforePlayBeginsAndLeaveNothingInTheLocation()
    {
        using var game = PlayedGame.Launch(new GameOptions { HasGpu = false }, prepare: PlayedGame.MarkIntroductionsDone);
        int builds = 0;
        // Each build raises the count. The scenario never asks for a Probe itself, so the 1
        // expected below comes from the game's own preparation.
        Assets.ByAddress.Register("Probe", () => new SceneObject($"Probe {++builds}").Add<Probe>().SceneObject);
        game.WaitFor("PLAY", seconds: 30f);

        game.Enter(game.Service<StaticDataService>().GetAllSandboxScenesData()[0]);
        game.WaitUntilPlayable();
        Assert.Equal(1, builds);
        Assert.Null(Scene.Find<Probe>());

        game.Spawn(CharactersContent.Citizen, game.Ahead(3f, right: 1f), yaw: 180f);
        game.Run(0.5f);
        game.Picture("lowest-quality");
    }

    private sealed class Probe : Component;
}
