namespace OstrelSDK.Module.Core;

/// <summary>Waits in real time.</summary>
public static class RoutinesUtility
{
    public static Routine? StartCoroutineWithDelay(this Component component, float delay, Action action) =>
        component.StartRoutine(CallAfter(Wait.RealSeconds(delay), action));

    public static IEnumerator<Wait> WaitWhile(float timeout, Func<bool> condition, Action? onCompleted = null)
    {
        float deadline = Clock.RealTime + timeout;
        while (condition() && Clock.RealTime < deadline)
            yield return Wait.NextFrame;

        onCompleted?.Invoke();
    }

    /// <summary>Waits for so many seconds in the foreground, telling each frame how many are left.</summary>
    public static IEnumerator<Wait> WaitWithoutBackgroundTime(float time, Action<float>? onTick = null)
    {
        IAppEventsDispatcher app = Ostrel.ServiceLocator.Require<IAppEventsDispatcher>();
        while (time > 0f)
        {
            yield return Wait.NextFrame;
            if (app is { IsFocused: true, IsPaused: false })
                time = MathF.Max(0f, time - Clock.RealDeltaTime);

            onTick?.Invoke(time);
        }
    }

    public static void Skip(this RealTimeWaiter waiter) => waiter.IsSkipped = true;

    internal static IEnumerator<Wait> CallAfter(Wait wait, Action action)
    {
        yield return wait;
        action();
    }
}
