namespace Tarnwick.Engine.UI;

/// <summary>A control that holds a value. A change is announced whoever made it, player or code, unless it is set quietly.</summary>
public abstract class ValueControl<T>(T initial) : Control
{
    [Authored] private T _value = initial;
    [Authored] private Callback<T>? _wired;

    public event Action<T>? ValueChanged;

    public T Value
    {
        get => _value;
        set => Set(value, announce: true);
    }

    public void SetQuietly(T value) => Set(value, announce: false);

    /// <summary>Adds a handler that is copied along with a template, and calls the copy's own target.</summary>
    public void Wire<TTarget>(TTarget target, Action<TTarget, T> call)
        where TTarget : class => (_wired ??= new()).Wire(target, call);

    /// <summary>Drops every handler of <see cref="ValueChanged"/>. Wires stay.</summary>
    public void ClearListeners() => ValueChanged = null;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Show();
    }

    /// <summary>The nearest value that the control can hold.</summary>
    protected virtual T Limit(T value) => value;

    /// <summary>Makes the control's parts show the value.</summary>
    protected abstract void Show();

    /// <summary>Runs after a change and before it is announced.</summary>
    protected virtual void WhenChanged(bool announce) { }

    protected void Set(T value, bool announce)
    {
        value = Limit(value);
        if (EqualityComparer<T>.Default.Equals(_value, value))
            return;

        _value = value;
        Show();
        WhenChanged(announce);
        if (!announce)
            return;

        _wired?.Invoke(value);
        ValueChanged?.Invoke(value);
    }
}
