/*
 * Puts a delete tool under a build tool and presses X at a brick wall in front of the view, first
 * with the build tool shut down and then with it active. The delete tool is never activated
 * directly, so its state has to follow the build tool's.
 */
namespace Tarnwick.Gameplay.Tests;

using CodeBase.Gameplay.Crafts;
using CodeBase.Gameplay.Entities.Building;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using Tarnwick.Data.Building;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Sandbox;
using Tarnwick.Engine.Input;

/// <summary>The builder's tools that no shipped screen offers.</summary>
public sealed class SpareToolTests
{
    [Fact]
    public void TheBuildToolSwitchesItsModesAndOnlyAnActiveDeleteModeRemovesAPiece()
    {
        using var game = PlayedGame.StartIn();
        var holder = new SceneObject("Tools");
        VehicleBuildingDeleteTool delete = holder.Add(
            new VehicleBuildingDeleteTool { _buildingsMask = GameLayers.Placement, _distance = 20f, _deleteMaterial = ToolLooks.Delete });
        VehicleBuildingBuildTool build = holder.Add(new VehicleBuildingBuildTool { _tools = [delete] });
        InputService input = game.Service<InputService>();
        input.ClearVehicleBuildingBlock();
        delete.Construct(input, game.Service<GameScenesService>());
        build.Construct(input, game.Service<GameScenesService>());

        // Seven units ahead is well within the delete tool's reach of 20.
        Vector3 place = game.View.Position + game.View.Forward * 7f;
        var wall = (BuildingPart)game.Finish(EntityFactory.Instance.CreateEntity(Blocks.BrickWall, place with { Y = 0f }, Quaternion.Identity))!;

        build.Activate();
        Assert.Same(delete, build.GetToolByType<VehicleBuildingDeleteTool>());
        // The wall must outlive the next key press, which proves that deactivation reaches the
        // nested tool.
        build.Deactivate();
        game.RunFrames(2);
        game.Press(Key.X);
        Assert.True(wall.IsAlive());

        build.Activate();
        game.RunFrames(2);
        game.Press(Key.X);
        // Removal need not happen in the frame of the press, so this waits up to a second.
        game.RunUntil(() => !wall.IsAlive(), seconds: 1f);
    }
}
