namespace OstrelSDK.Module.Core;

/// <summary>Takes work from any thread and runs it on the main one.</summary>
public sealed class MainThreadDispatcher : Component
{
    public void Enqueue(Action action) => MainThread.Post(action);
}
