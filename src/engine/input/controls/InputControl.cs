namespace Tarnwick.Engine.Input;

internal enum ControlKind
{
    /// <summary>A button, trigger or stick: whoever pushes it furthest decides its value.</summary>
    Held,

    /// <summary>A place on the screen: the latest report decides.</summary>
    Position,

    /// <summary>Movement, added up over one frame.</summary>
    Delta,
}

/// <summary>One control as the actions see it: the real device merged with whatever imitates it. A button uses x only.</summary>
internal sealed class InputControl(ControlKind kind)
{
    private readonly Dictionary<VirtualControl, Vector2> _imitations = [];
    private Vector2 _accumulated;

    public ControlKind Kind { get; } = kind;

    public Vector2 Value { get; private set; }

    public Vector2 DeviceValue { get; private set; }

    /// <summary>The enabled actions that are bound to this control.</summary>
    public List<InputAction> Listeners { get; } = [];

    public void SetFromDevice(bool isDown) => SetFromDevice(isDown ? Vector2.UnitX : Vector2.Zero);

    public void SetFromDevice(Vector2 value)
    {
        DeviceValue = value;
        Change(Kind == ControlKind.Position ? value : Merge());
    }

    public void SetFromImitation(VirtualControl writer, Vector2 value)
    {
        switch (Kind)
        {
            case ControlKind.Delta:
                Accumulate(value);
                break;
            case ControlKind.Position:
                Change(value);
                break;
            default:
                if (value == Vector2.Zero)
                    _imitations.Remove(writer);
                else
                    _imitations[writer] = value;

                Change(Merge());
                break;
        }
    }

    public void Accumulate(Vector2 delta) => _accumulated += delta;

    public void CommitDelta()
    {
        Vector2 total = _accumulated;
        _accumulated = Vector2.Zero;

        // The same movement in two frames running is two movements.
        if (total != Vector2.Zero || Value != Vector2.Zero)
            Announce(total);
    }

    public void Reset()
    {
        Value = DeviceValue = _accumulated = Vector2.Zero;
        _imitations.Clear();
        Listeners.Clear();
    }

    private Vector2 Merge()
    {
        Vector2 merged = DeviceValue;
        foreach (Vector2 value in _imitations.Values)
            merged = Vector2.MaxMagnitude(merged, value);

        return merged;
    }

    private void Change(Vector2 value)
    {
        if (value != Value)
            Announce(value);
    }

    private void Announce(Vector2 value)
    {
        Value = value;
        ActionDispatcher.ControlChanged(this);
    }
}
