/*
 * Gives the kinds of ad a one-time start and one way to handle the SDK's result. Initialize runs
 * the subclass's Prepare once and logs its message; Answer turns a result into one of two
 * callbacks.
 */
namespace CodeBase.Infrastructure.Services.Advertising;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>The advertising service's way to one kind of the SDK's ads.</summary>
public abstract class AdKind : Component
{
    public bool Initialized { get; private set; }

    protected abstract string InitializedMessage { get; }

    public void Initialize()
    {
        if (Initialized)
            return;

        Initialized = true;
        Prepare();
        Say(InitializedMessage);
    }

    protected static void Say(string message) => Log.Info(AdvertisingService.LogPrefix + message);

    protected virtual void Prepare() { }

    protected void Answer(string kind, AdActionResultType result, Action succeeded, Action failed)
    {
        // The SDK may answer after this component is destroyed; then neither callback runs.
        if (!this.IsAlive())
            return;

        (result == AdActionResultType.Success ? succeeded : failed)();
        Say($"Show {kind} result: {result}");
    }
}
