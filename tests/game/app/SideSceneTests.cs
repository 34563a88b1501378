/*
 * Checks that a start at a side scene enters its location and binds the older services, while an
 * ordinary launch has no side scene names and no LocationsService in its scene container.
 */
namespace Tarnwick.Gameplay.Tests;

using Tarnwick.Data;
using Tarnwick.Data.App;

public sealed class SideSceneTests
{
    [Fact]
    public void AnOlderLocationIsEnteredThroughItsServiceAndCountsTasks()
    {
        using var game = PlayedGame.StartAt("older-town");

        Assert.Equal("Town", game.Service<LocationsService>().CurrentLocation!.SceneName);
        Assert.IsType<GameplayTasksService>(game.Service<IGameplayTasksService>());
    }

    [Fact]
    public void AnOrdinaryLaunchKnowsNothingOfThem()
    {
        using var game = PlayedGame.Start();

        Assert.Empty(SideScenes.Names);
        Assert.False(SceneDirector.SceneContainer.Has<LocationsService>());
    }
}
