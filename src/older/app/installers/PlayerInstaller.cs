using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Infrastructure.Services;
using Game.InteractiveSystem;
using Tarnwick.Engine.Injection;

/// <summary>Gives an older scene its player and, behind a loading screen, the player a body and a HUD.</summary>
public sealed class PlayerInstaller : Installer
{
    public const string TemplatePath = "Player";

    [Authored] internal Transform _spawnPoint = null!;
    [Authored] internal string _templatePath = TemplatePath;

    private IPlayer _player = null!;

    /// <summary>Set when the loading screen has gone.</summary>
    public bool IsReady { get; private set; }

    protected override void InstallBindings()
    {
        _player = Container.Instantiate(Assets.ByPath.Load<SceneObject>(_templatePath)!).Require<IPlayer>();
        Container.BindInstance(_player).Eagerly();
        _player.Root.Pose = _spawnPoint.Pose;

        SceneObject sandbox = Container.Instantiate(Assets.ByPath.Load<SceneObject>(Game.Older.Sandbox.TemplatePath)!);
        Container.BindInstance(sandbox.Require<Game.Older.Sandbox>()).Eagerly();
        Start().Unawaited();
    }

    private async Task Start()
    {
        // Later installers may bind what the body and the windows need.
        await Wait.NextFrame;
        if (!this.IsAlive())
            return;

        IUIService windows = Container.Resolve<IUIService>();
        await windows.OpenWindow<Game.Older.UILoadingWindow>();
        SkinID skin = Container.Resolve<IPersistanceDataService>().GetSelectedPlayerSkin();
        InteractableObject body = await Container.Resolve<EntitiesFactory>()
            .CreatePlayer(_spawnPoint.Position, _spawnPoint.Rotation, skin, spawnWithDefaultObject: true);
        _player.BindInteractable(body);

        // A mission has buttons of its own, and no sandbox.
        if (Container.Resolve<LocationsService>().CurrentLocation is not MissionLocationEntity)
            await windows.OpenWindow<UISandboxMainButtonsWindow>();
        await windows.OpenWindow<UIPlayerWindow>();
        await windows.OpenWindow<UIUnfadeWindow>();

        // The loading screen goes while the veil is at its darkest.
        await Wait.RealSeconds(SandboxUnfade.CoverSeconds);
        windows.CloseWindow<Game.Older.UILoadingWindow>();
        IsReady = true;
    }
}
