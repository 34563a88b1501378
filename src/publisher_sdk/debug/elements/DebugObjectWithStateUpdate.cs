/*
 * Runs an element's activity check and passes the result to the subclass's UpdateActivity(bool).
 * InitUpdate stores the functions and refreshes at once; later refreshes come from the console's
 * loops, from enabling, or from a direct call.
 */
namespace OstrelSDK.Module.Debug.DebugElements.Base;

/// <summary>An element that mirrors something in the game, and can be told to look again.</summary>
public abstract class DebugObjectWithStateUpdate : Component
{
    protected Func<bool>? ActivityCheck { get; set; }

    private Func<bool> IsUpdateNeeded { get; set; } = () => false;

    public void InitUpdate(Func<bool>? isUpdateNeeded, Func<bool> activityCheck)
    {
        // Null keeps the default, which answers false, leaving only direct calls to refresh the
        // element.
        IsUpdateNeeded = isUpdateNeeded ?? IsUpdateNeeded;
        ActivityCheck = activityCheck;
        UpdateActivity();
    }

    public void UpdateActivity()
    {
        if (ActivityCheck is not null)
            UpdateActivity(ActivityCheck());
    }

    public void UpdateActivityIfNeeded()
    {
        // Visibility is tested first, so a hidden element's function is not called.
        if (SceneObject.IsActiveInScene && IsUpdateNeeded())
            UpdateActivity();
    }

    protected abstract void UpdateActivity(bool isActive);

    protected override void WhenEnabled() => UpdateActivityIfNeeded();
}
