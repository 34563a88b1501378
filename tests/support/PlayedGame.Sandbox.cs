namespace Tarnwick.Testing;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;
using Core.Systems.InteractableSystem;

public sealed partial class PlayedGame
{
    public SandboxGameplayController Sandbox => Service<SandboxGameplayController>();

    public T Tool<T>() where T : SandboxTool => Sandbox.GetSandboxToolByType<T>()!;

    /// <summary>The active entities that were made from the descriptor with that id.</summary>
    public static List<InteractableObject> EntitiesOf(string id) =>
        Scene.FindAll<InteractableObject>().FindAll(entity => entity.ResourceID == id);

    /// <summary>Waits until a location that was just entered has restored its save and taken its loading cover away.</summary>
    public void WaitUntilPlayable()
    {
        RunUntil(() => Service<UIService>().GetWindow<UILoadingWindow>() is not null);
        RunUntil(() => Service<UIService>().GetWindow<UILoadingWindow>() is null && !Service<SceneHandler>().IsRestoring, seconds: 60f);
        RunUntil(() => Scene.Find<UIUnfadeWindow>() is not { IsEnabled: true });
    }

    /// <summary>Puts the free camera at a point, looking at another. Presses Tab first if the player is not flying yet.</summary>
    public void FlyTo(Vector3 from, Vector3 target)
    {
        EnterSandboxMode();
        SandboxInteractable body = Scene.Find<SandboxInteractable>()!;
        body.Root.Position = from;
        body.Camera.ForcePose(from, Quaternion.Looking(target - from));
        RunFrames(2);
    }

    /// <summary>Enters the location again with the named save, as the load window does.</summary>
    public void LoadSave(string saveName)
    {
        Enter(ActiveScene!, ReadSave(saveName));
        WaitUntilPlayable();
    }

    /// <summary>What the disk holds under that name for the current location.</summary>
    public LocationSaveData ReadSave(string saveName) =>
        Service<FileManagementService>().GetLocationSaveFiles(ActiveScene!.ID)
            .Single(save => save.SaveName == saveName).GetLocationSaveData();
}
