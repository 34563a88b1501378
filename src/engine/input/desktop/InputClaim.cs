namespace Tarnwick.Engine.Input;

using Tarnwick.Engine.UI;

/// <summary>What a window asks of keyboard and mouse. It counts while the window is shown; the latest shown is on top.</summary>
public abstract class InputClaim : Component
{
    private static readonly List<InputClaim> Running = [];

    static InputClaim() => Runtime.OnReset(Running.Clear);

    /// <summary>False also while a group above has faded it out.</summary>
    internal bool IsShown
    {
        get
        {
            for (Transform? transform = Transform; transform is not null; transform = transform.Parent)
            {
                if (transform.Get<UiGroup>() is { IsEnabled: true, Opacity: <= 0f })
                    return false;
            }

            return true;
        }
    }

    internal static T? Top<T>(Func<T, bool>? isWanted = null)
        where T : InputClaim
    {
        for (int i = Running.Count - 1; i >= 0; i--)
        {
            if (Running[i] is T { IsShown: true } claim && (isWanted?.Invoke(claim) ?? true))
                return claim;
        }

        return null;
    }

    protected override void WhenEnabled() => Running.Add(this);

    protected override void WhenDisabled() => Running.Remove(this);
}
