namespace Tarnwick.Providers.Mods.UI;

/// <summary>Sits above the workshop's panels, and lets anything find them while they are in use.</summary>
[RunOrder(-1)]
public sealed class ModPanels : Component
{
    private static ModPanels? _current;

    static ModPanels() => Runtime.OnReset(() => _current = null);

    /// <summary>The panels that are open, the one in front last.</summary>
    internal List<ModPanel> OpenPanels { get; } = [];

    public static T? Find<T>() where T : Component => _current.IfAlive()?.GetInChildren<T>(true);

    protected override void WhenEnabled() => _current = this;

    protected override void WhenDisabled()
    {
        OpenPanels.ToList().ForEach(panel => panel.Close());
        if (_current == this)
            _current = null;
    }
}
