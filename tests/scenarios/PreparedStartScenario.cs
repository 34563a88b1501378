namespace Tarnwick.Scenarios;

using CodeBase.Infrastructure.Services;
using Tarnwick.Data;
using Tarnwick.Data.Characters;

public sealed class PreparedStartScenario
{
    [Scenario("prepared-start")]
    public void TemplatesAreBuiltBehindTheFirstLocationsCoverAndLeaveNothingInIt()
    {
        using var game = PlayedGame.Start(new GameOptions { PreparesAhead = true, HasGpu = false });
        int builds = 0;
        Assets.ByAddress.Register("Probe", () => new SceneObject($"Probe {++builds}").Add<Probe>().SceneObject);
        game.Run(0.5f);
        Assert.Equal(0, builds);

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
