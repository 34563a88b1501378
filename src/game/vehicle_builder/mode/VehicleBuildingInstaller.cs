namespace CodeBase.Gameplay.Crafts;

using CodeBase.Infrastructure.Systems.Player.Controllers;
using Tarnwick.Engine.Injection;

/// <summary>Brings the builder into its scene, switches it on and loads the default craft.</summary>
public sealed class VehicleBuildingInstaller : Installer
{
    public const string TemplatePath = "StaticData/VehicleBuilding/VehicleBuildingController";

    private const float SecondsBeforeCraft = 1f;

    [Authored] internal Transform _cameraPoint = null!;

    private VehicleBuildingGameplayController _gameplayController = null!;

    protected override void InstallBindings()
    {
        _gameplayController = Container.Instantiate(Assets.ByPath.Load<SceneObject>(TemplatePath)!, Transform)
            .Require<VehicleBuildingGameplayController>();
        Container.BindInstance(_gameplayController).Eagerly();
    }

    // The main camera is not up yet while the bindings are made.
    protected override void WhenStarted() => Initialize().Unawaited();

    private async Task Initialize()
    {
        ViewSteering.View.Pose = _gameplayController.Transform.Pose = _cameraPoint.Pose;
        VehicleBuildingDataSaver? saver = _gameplayController.Get<VehicleBuildingDataSaver>();

        // The window stays covered from now on, so that nothing is built where the craft is about to appear.
        saver?.DefaultSaveIsLoading = true;
        _gameplayController.Activate();
        Log.Info("Waiting until StaticDataService is intialized...");
        await Wait.RealSeconds(SecondsBeforeCraft);
        if (saver.IsAlive())
            await saver.LoadDefaultSave();
    }
}
