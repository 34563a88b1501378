namespace Tarnwick.Engine;

/// <summary>
/// An event that a template can wire. A wire is a target and a static lambda, so a copy of the template calls its own target.
/// Handlers that code adds with <see cref="Invoked"/> are not copied.
/// </summary>
/// <example><c>button.Clicked.Wire(panel, static panel => panel.Show());</c></example>
public sealed class Callback
{
    [Authored] private List<(object Target, Action<object> Call)> _wires = [];

    public event Action? Invoked;

    public Callback Wire<TTarget>(TTarget target, Action<TTarget> call) where TTarget : class
    {
        _wires.Add((target, wired => call((TTarget)wired)));
        return this;
    }

    public void Invoke()
    {
        for (int i = 0; i < _wires.Count; i++)
        {
            if (_wires[i].Target.IsAlive())
                _wires[i].Call(_wires[i].Target);
        }

        Invoked?.Invoke();
    }
}

/// <summary>A <see cref="Callback"/> that passes a value.</summary>
public sealed class Callback<T>
{
    [Authored] private List<(object Target, Action<object, T> Call)> _wires = [];

    public event Action<T>? Invoked;

    public Callback<T> Wire<TTarget>(TTarget target, Action<TTarget, T> call) where TTarget : class
    {
        _wires.Add((target, (wired, value) => call((TTarget)wired, value)));
        return this;
    }

    public void Invoke(T value)
    {
        for (int i = 0; i < _wires.Count; i++)
        {
            if (_wires[i].Target.IsAlive())
                _wires[i].Call(_wires[i].Target, value);
        }

        Invoked?.Invoke(value);
    }
}
