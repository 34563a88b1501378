/*
 * Turns a save into a live Humanoid through StickmanDatabase and gives it its AI behaviour. A
 * failure is logged and comes back as null, so callers must test the result.
 */
namespace CodeBase.Infrastructure.Factories;

using Core.Systems.InteractableSystem;

public sealed partial class EntityFactory
{
    /// <summary>Gives nothing when the register cannot make the stickman.</summary>
    public async Task<Humanoid?> CreateStickman(StickmanSave save, Vector3 position, Quaternion rotation, bool aiIsEnabled = true)
    {
        StickmanDatabase.CreateArgs args = StickmanDatabase.CreateArgs.Make().WithPose(position, rotation);
        if ((await StickmanDatabase.TryRegisterAndCreate(save, args)).Stickman is not { } stickman)
        {
            Log.Warning($"The stickman \"{save.Name}\" could not be created.");
            return null;
        }

        // Injected in both cases; aiIsEnabled only decides whether the AI is activated here.
        stickman.InjectAIBehaviour(StickmanDatabase.Entity.AIBehaviour);
        if (aiIsEnabled)
            stickman.ActivateAI();
        return stickman;
    }
}
