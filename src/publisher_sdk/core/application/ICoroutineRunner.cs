namespace OstrelSDK.Module.Core;

/// <summary>Runs routines for classes that are not components.</summary>
public interface ICoroutineRunner
{
    /// <returns>Null when the routine ended within the call.</returns>
    Routine? Run(IEnumerator<Wait> routine);

    /// <summary>Calls the action after so many real seconds.</summary>
    Routine? Run(float delay, Action action);

    void Stop(Routine? routine);
}
