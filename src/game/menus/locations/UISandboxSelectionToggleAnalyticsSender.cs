namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;

/// <summary>Reports its state word when its toggle turns on. It works even where nothing has injected it.</summary>
public sealed class UISandboxSelectionToggleAnalyticsSender : Component
{
    [Authored] internal string _state = "";
    [Authored] internal Toggle _toggle = null!;

    private AnalyticsService? _analyticsService;

    public void Construct(AnalyticsService analyticsService) => _analyticsService = analyticsService;

    protected override void WhenCreated() => _toggle.ValueChanged += Report;

    private void Report(bool isOn)
    {
        if (!isOn)
            return;

        _analyticsService ??= SceneDirector.SceneContainer.TryResolve<AnalyticsService>();
        _analyticsService?.SendSandboxSelectionEvent(_state);
    }
}
