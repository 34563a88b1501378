namespace Tarnwick.Engine.Input;

public enum ActionKind
{
    /// <summary>Started and performed on a press, canceled on the release.</summary>
    Button,

    /// <summary>Started on leaving rest, performed on each change, canceled back at rest.</summary>
    Value,

    /// <summary>Performed on each change, and nothing else.</summary>
    PassThrough,
}

/// <summary>Something the player can do, and the controls that do it. Of several bindings, the one pushed furthest counts.</summary>
public sealed partial class InputAction
{
    /// <summary>The longest press that is still a tap, in real seconds.</summary>
    public const float TapTime = 0.5f;

    public const float PressPoint = 0.5f;

    /// <summary>Look input is an amount per frame; a real stick gives its full value at this frame rate.</summary>
    private const float StickLookFrameRate = 60f;

    private readonly HandlerList _started = new();
    private readonly HandlerList _performed = new();
    private readonly HandlerList _canceled = new();
    private readonly Gesture _gesture;
    private readonly InputControl[] _controls;
    private BoundSource[] _sources;

    /// <summary>An action of its own, outside any set, bound to plain control paths.</summary>
    public InputAction(string name, ActionKind kind, params string[] paths)
        : this(name, "", kind, "", "", [.. paths.Select(path => new ActionBinding { Path = path, Action = name })])
    {
    }

    internal InputAction(string name, string id, ActionKind kind, string interactions, string processors, ActionBinding[] bindings)
    {
        (Name, Id, Kind, Bindings) = (name, id, kind, bindings);
        _gesture = BoundSource.ParseGesture(interactions);
        AllSources = _sources = BoundSource.Resolve(bindings, processors);
        _controls = [.. _sources.SelectMany(source => source.Controls).Distinct()];
    }

    public event Action<ActionContext> Started
    {
        add => _started.Add(value);
        remove => _started.Remove(value);
    }

    public event Action<ActionContext> Performed
    {
        add => _performed.Add(value);
        remove => _performed.Remove(value);
    }

    public event Action<ActionContext> Canceled
    {
        add => _canceled.Add(value);
        remove => _canceled.Remove(value);
    }

    public string Name { get; }

    public string Id { get; }

    public ActionKind Kind { get; }

    public IReadOnlyList<ActionBinding> Bindings { get; }

    public bool IsEnabled { get; private set; }

    /// <summary>Whether a bound control is past the press point.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>The current value of a button or an axis.</summary>
    public float Value => Vector.X;

    public Vector2 Vector => _winner is { IsRealLookStick: true } ? _value * (Clock.RealDeltaTime * StickLookFrameRate) : _value;

    /// <summary>The binding that the value comes from, or its first part; none at rest.</summary>
    public ActionBinding? ActiveBinding => _winner?.ControlBindings[0];

    internal BoundSource[] AllSources { get; }

    public void Enable()
    {
        if (IsEnabled)
            return;

        IsEnabled = true;
        foreach (InputControl control in _controls)
            control.Listeners.Add(this);

        if (Kind == ActionKind.Value)
            ActionDispatcher.RevisitNextFrame(this);
        else
            _ignoresUntilRest = Kind == ActionKind.Button && FindWinner() is not null;
    }

    /// <summary>Stops listening; an action in progress is canceled.</summary>
    public void Disable()
    {
        if (!IsEnabled)
            return;

        IsEnabled = false;
        foreach (InputControl control in _controls)
            control.Listeners.Remove(this);

        (_value, _winner, IsHeld) = (Vector2.Zero, null, false);
        Cancel();
        ActionDispatcher.RaisePending();
    }

    public override string ToString() => Name;

    internal void Restrict(Predicate<BoundSource> isAllowed) => _sources = Array.FindAll(AllSources, isAllowed);
}
