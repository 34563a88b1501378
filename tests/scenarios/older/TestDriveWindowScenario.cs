/*
 * Opens the test drive's button window in a played game, clicks the way back to building and
 * checks that the craft is gone, the player is flying at the builder's place and the building
 * window was asked for. The nested WindowLog stands in for the UI service, so that last request is
 * recorded and no window opens.
 */
namespace Tarnwick.Scenarios.Older;

using CodeBase.UI.Crafts;
using Game.Older;

public sealed class TestDriveWindowScenario
{
    [Scenario("older-test-drive")]
    public void GoingBackRemovesTheCraftAndPutsTheFlyingCameraAtTheBuildersPlace()
    {
        using var game = PlayedGame.StartAt("older-plane");
        game.RunUntil(() => Scene.Find<UILoadingWindow>() is null, seconds: 5f);
        // The craft and the place are bare objects; the window's own name constants are what tie
        // them to it.
        var craft = new SceneObject(UIVehicleBuildingMainButtonsWindow.DrivenCraftName);
        var place = new Vector3(4f, 6f, -8f);
        new SceneObject(UIVehicleBuildingMainButtonsWindow.BuilderPlaceName).Transform.Position = place;
        game.Service<IUIService>().OpenWindow<UIVehicleBuildingMainButtonsWindow>().Unawaited();
        game.Run(0.3f);
        game.Picture("button");

        // This location has no builder whose window could open.
        var windows = new WindowLog();
        Sandbox sandbox = game.Service<Sandbox>();
        // Passing the log to the window already open swaps only its UI service; the player and the
        // sandbox remain the game's own, so the flight is real.
        Scene.Find<UIVehicleBuildingMainButtonsWindow>()!.Construct(windows, game.Service<IPlayer>(), sandbox);
        game.Click("BACK TO BUILDING");
        game.RunFrames(2);

        Assert.True(sandbox.IsFlying);
        Assert.False(craft.IsAlive());
        Assert.InRange(Vector3.Distance(place, sandbox.SandboxInteractable.Root.Position), 0f, 0.1f);
        Assert.Equal([typeof(UIVehicleBuildingWindow)], windows.Opened);
    }

    private sealed class WindowLog : IUIService
    {
        public List<Type> Opened { get; } = [];

        /// <summary>
        /// Both ways of opening end in the overload below, so either one is logged, without its
        /// parameters.
        /// </summary>
        public Task OpenWindow<T>(params object?[] parameters) where T : UIWindow => OpenWindow(typeof(T));

        public Task OpenWindow(Type type, params object?[] parameters)
        {
            Opened.Add(type);
            return Task.CompletedTask;
        }

        public void CloseWindow<T>() where T : UIWindow { }

        public void CloseWindow(Type type) { }

        public void CloseAllWindows() { }

        public Task<UIWindow?> GetWindow<T>() where T : UIWindow => Task.FromResult<UIWindow?>(null);
    }
}
