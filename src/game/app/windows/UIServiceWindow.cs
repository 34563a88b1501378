using CodeBase.Infrastructure.Services;

/// <summary>
/// The usual kind of window: its own buttons act only while it is open, a second open changes nothing, and its close button
/// closes it through the window service.
/// </summary>
public abstract class UIServiceWindow : UIWindow
{
    private readonly Subscriptions _subscriptions = new();

    protected UIService UIService { get; private set; } = null!;

    public void Construct(UIService uiService) => UIService = uiService;

    public override async Task Open(params object?[] parameters)
    {
        if (IsOpen)
            return;

        WhenOpening(parameters ?? []);
        await base.Open(parameters ?? []);
    }

    public override void Close()
    {
        _subscriptions.End();
        base.Close();
    }

    /// <summary>Runs before a closed window opens: the place to read the parameters and to call <see cref="OnClick"/>.</summary>
    protected virtual void WhenOpening(object?[] parameters) { }

    /// <summary>Holds until the window closes. A button that the template lacks is passed over.</summary>
    protected void OnClick(UIButton? button, Action action) => _subscriptions.OnClick(button, action);

    protected void UndoWhenClosed(Action unsubscribe) => _subscriptions.Add(unsubscribe);

    /// <summary>Opens another window above this one, without waiting for it.</summary>
    protected void Show<T>(params object?[] parameters) where T : UIWindow => UIService.OpenWindow<T>(parameters).Unawaited();

    /// <summary>Closes and destroys this window.</summary>
    protected void Dismiss()
    {
        if (Closer is { } closer)
            closer(this);
        else
            UIService.CloseWindow(GetType());
    }

    protected override void CloseWindowButtonClicked(UIButton uiButton) => Dismiss();
}
