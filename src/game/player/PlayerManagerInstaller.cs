/*
 * Loads the player manager from its template, binds it both as itself and as IPlayerControl, and
 * parents it to the spawn point. CreateBody then runs on unawaited: it waits, creates the entity
 * near that point and has the manager take control of it. LoadingEnded is raised last, even when
 * creating a body is skipped.
 */
namespace CodeBase.Infrastructure.Installers;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Injection;

/// <summary>Gives its scene a player manager and, a moment later, the player a body.</summary>
public sealed class PlayerManagerInstaller : Installer
{
    public const string DefaultEntityID = "dc7e3d4b137d2476cafc85eb5c39a87f";

    public const float SecondsBeforeBody = 1f;

    [Authored] internal Transform _spawnPoint = null!;
    [Authored] internal string _entityID = DefaultEntityID;
    [Authored] internal bool _skipPlayerEntityCreation;

    private PlayerManager _player = null!;

    /// <summary>Raised once the player has a body, or would have had one.</summary>
    public event Action? LoadingEnded;

    protected override void InstallBindings()
    {
        _player = Container.Instantiate(Assets.ByPath.Load<PlayerManager>(PlayerManager.TemplatePath)!);
        Container.BindInstance(_player).Eagerly();
        Container.BindInstance<IPlayerControl>(_player);
        _player.Root.Pose = _spawnPoint.Pose;
        _player.Root.SetParent(_spawnPoint);
        CreateBody().Unawaited();
    }

    private async Task CreateBody()
    {
        await Wait.Seconds(SecondsBeforeBody);
        // The installer may be destroyed during the wait; then no body is made and LoadingEnded
        // stays silent.
        if (!this.IsAlive())
            return;

        if (!_skipPlayerEntityCreation)
        {
            InteractableObject? body = await Container.Resolve<EntityFactory>()
                .CreateEntity(_entityID, StandingRoom.Near(_spawnPoint.Position), _spawnPoint.Rotation, null);
            // Creation is awaited as well, so the same check is needed again before the player is
            // touched.
            if (!this.IsAlive())
                return;

            // A null body is refused here with nothing changed, and LoadingEnded still follows.
            _player.TryBindInteractable(body);
        }

        LoadingEnded?.Invoke();
    }
}
