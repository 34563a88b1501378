namespace Tarnwick.Testing;

using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Data;
using Tarnwick.Data.App;

public sealed partial class PlayedGame
{
    public IPlayer OlderPlayer => Service<IPlayer>();

    public ICharacter OlderPerson => OlderPlayer.BindedInteractable!.GetInteractive<ICharacter>()!;

    /// <summary>Starts in a side scene, as a launch with <c>--scene</c> does.</summary>
    public static PlayedGame StartAt(string scene, string? dataFolder = null, Seed seed = default)
    {
        PlayedGame game = Launch(new GameOptions { OtherGame = new SideLaunch(scene) }, dataFolder, seed, MarkIntroductionsDone);
        game.WaitForScene(scene);
        return game;
    }

    public void WaitForScene(string scene)
    {
        RunUntil(() => SceneDirector.Current?.AssetName == scene, seconds: 30f);
        RunUntil(() => Scene.Find<PlayerInstaller>() is null or { IsReady: true }, seconds: 30f);
        RunUntil(() => Scene.Find<UIUnfadeWindow>() is null or { IsEnabled: false });
        RunFrames(2);
    }

    /// <summary>Puts an older prop into the location through its factory, and waits until it is there.</summary>
    public InteractableObject SpawnProp(ResourceEntity descriptor, Vector3 position, float yaw = 0f) =>
        Finish(Service<EntitiesFactory>().CreateProp(descriptor.ID, position, Quaternion.FromAngles(0f, yaw, 0f)));

    /// <summary>Puts an older character into the location through its factory, with what it usually holds.</summary>
    public RagdollCharacterController SpawnCharacter(
        CharacterEntity descriptor, Vector3 position, float yaw = 0f, CharacterParameters? parameters = null)
    {
        var rotation = Quaternion.FromAngles(0f, yaw, 0f);
        EntitiesFactory factory = Service<EntitiesFactory>();
        return Finish(factory.CreateCharacter(descriptor.ID, position, rotation, spawnDefaultGrabObject: true, parameters))
            .Require<RagdollCharacterController>();
    }
}
