namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;

/// <summary>
/// The base of a window's analytics component. It listens to controls while it is enabled, and sends the window's event with
/// a chain of keys for each use. A control that the template lacks is passed over.
/// </summary>
public abstract class WindowReporter : Component
{
    private readonly Subscriptions _subscriptions = new();

    protected AnalyticsService Analytics { get; private set; } = null!;

    protected abstract string EventName { get; }

    public void Construct(AnalyticsService analyticsService) => Analytics = analyticsService;

    /// <summary>Says what is reported, with calls to <c>Report</c> and <c>Listen</c>.</summary>
    protected abstract void ListenToControls();

    protected override void WhenEnabled() => ListenToControls();

    protected override void WhenDisabled() => _subscriptions.End();

    protected void Send(params ReadOnlySpan<string> keys) => Analytics.SendUIEvent(EventName, keys);

    protected void Report(UIButton? button, params string[] keys) => Listen(button, () => Send(keys));

    protected void Report(Button? button, params string[] keys)
    {
        void Clicked() => Send(keys);

        button?.Clicked += Clicked;
        UndoWhenDisabled(() => button?.Clicked -= Clicked);
    }

    /// <summary>Only turning on is reported.</summary>
    protected void Report(Toggle? toggle, params string[] keys) => Listen(toggle, isOn =>
    {
        if (isOn)
            Send(keys);
    });

    protected void Listen(UIButton? button, Action pressed) => _subscriptions.OnClick(button, pressed);

    protected void Listen<T>(ValueControl<T>? control, Action<T> changed)
    {
        control?.ValueChanged += changed;
        UndoWhenDisabled(() => control?.ValueChanged -= changed);
    }

    /// <summary>For a subscription to anything that is not a control.</summary>
    protected void UndoWhenDisabled(Action unsubscribe) => _subscriptions.Add(unsubscribe);
}
