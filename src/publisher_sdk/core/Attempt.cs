namespace OstrelSDK.Module.Core;

/// <summary>Runs a step whose failure must not stop the steps after it.</summary>
internal static class Attempt
{
    /// <returns>False when the step threw; the error is logged.</returns>
    public static bool Run(Action step, string what)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception error)
        {
            Ostrel.Logger.LogError($"{what} failed: {error}");
            return false;
        }
    }
}
