namespace Tarnwick.Engine.UI;

/// <summary>A control that is clicked.</summary>
public sealed class Button : Control, IClickTarget
{
    [Authored] private Callback? _wired;

    public event Action? Clicked;

    /// <summary>Does what a click does, provided that the button can be used.</summary>
    public void Click()
    {
        if (!IsUsable)
            return;

        _wired?.Invoke();
        Clicked?.Invoke();
    }

    /// <summary>Adds a handler that is copied along with a template, and calls the copy's own target.</summary>
    public void Wire<TTarget>(TTarget target, Action<TTarget> call)
        where TTarget : class => (_wired ??= new()).Wire(target, call);

    /// <summary>Drops every handler of <see cref="Clicked"/>. Wires stay.</summary>
    public void ClearListeners() => Clicked = null;

    void IClickTarget.PointerClicked(PointerEvent pointer) => Click();
}
