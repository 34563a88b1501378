/*
 * Shares the click handling of the panels that each edit one spawn parameter. A click goes to the
 * subclass's Edit, and ApplyCurentStatus then redraws the buttons. Construct must run before the
 * component is enabled, because enabling already reads the parameters.
 */
using Game.Older;

/// <summary>Edits one of the spawner's parameters. Characters that already exist are not affected.</summary>
public abstract class UISpawnParameterSubPanel : Component
{
    protected SpawnParameters Parameters { get; private set; } = null!;

    protected IAnalyticsService Analytics { get; private set; } = null!;

    protected abstract IEnumerable<UIButton> Buttons { get; }

    public void Construct(Sandbox sandbox, IAnalyticsService analytics) =>
        (Parameters, Analytics) = (sandbox.GetSandboxToolByType<SpawnerTool>()!.SpawnParameters, analytics);

    protected abstract void Edit(UIHighlightedButton clicked);

    protected abstract void ApplyCurentStatus();

    protected override void WhenEnabled()
    {
        foreach (UIButton button in Buttons)
            button.ButtonClicked += ButtonClicked;
        ApplyCurentStatus();
    }

    protected override void WhenDisabled()
    {
        foreach (UIButton button in Buttons)
            button.ButtonClicked -= ButtonClicked;
    }

    private void ButtonClicked(UIButton button)
    {
        Edit((UIHighlightedButton)button);
        // Reads the parameter back, so the buttons show what was stored and not merely what was
        // clicked.
        ApplyCurentStatus();
    }
}
