namespace OstrelSDK.Module.Core;

/// <summary>A wait in real time that can be cut short.</summary>
public sealed class RealTimeWaiter(float seconds)
{
    internal bool IsSkipped { get; set; }

    public IEnumerator<Wait> Then(Action action) => RoutinesUtility.WaitWhile(seconds, () => !IsSkipped, action);
}
