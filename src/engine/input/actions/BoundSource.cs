/*
 * Turns the stored bindings of an action into sources that each read as one vector. Resolve groups
 * the bindings; the constructor then parses gestures, processors and composites and looks up the
 * controls, so malformed text throws there and not while reading. Read takes the plain control or
 * the sum of the parts and passes it through the processors. InputAction listens to the controls
 * listed here and lets the strongest source win.
 */
namespace Tarnwick.Engine.Input;

/// <summary>How a control has to be worked for its action to be performed.</summary>
internal enum Gesture
{
    None,
    Tap,
    Press,
    Release,
    PressAndRelease,
}

/// <summary>A plain binding or a whole composite, resolved to controls and ready to be read.</summary>
internal sealed class BoundSource
{
    private const float DefaultDeadZoneMin = 0.125f;
    private const float DefaultDeadZoneMax = 0.925f;

    private readonly (ControlView View, Vector2 Direction)[] _parts;
    private readonly ControlView? _plain;
    private readonly Func<Vector2, Vector2>[] _processors;
    private readonly Func<Vector2, Vector2> _combine = static sum => sum;

    private BoundSource(ActionBinding binding, ActionBinding[] parts, string actionProcessors)
    {
        Gesture = ParseGesture(binding.Interactions);
        ControlBindings = binding.IsComposite ? parts : [binding];
        // The binding's own processors run before those of the action. With neither, the text is a
        // lone comma, which yields no entries.
        _processors = [.. BindingOption.ParseList($"{binding.Processors},{actionProcessors}").Select(ParseProcessor)];
        _plain = binding.IsComposite ? null : ControlTable.Find(binding.Path);
        // Parts without a path are dropped first because Find returns null for them; the
        // null-forgiving operator relies on that.
        _parts = [.. parts.Where(part => part.Path.Length > 0).Select(part => (ControlTable.Find(part.Path)!, DirectionOf(part.Name)))];
        if (binding.IsComposite)
            _combine = ParseComposite(BindingOption.Parse(binding.Path));
    }

    public Gesture Gesture { get; }

    /// <summary>The stored bindings that name its controls.</summary>
    public ActionBinding[] ControlBindings { get; }

    public IEnumerable<InputControl> Controls =>
        _parts.Select(part => part.View).Append(_plain).SelectMany(view => new[] { view?.Control, view?.Twin }).OfType<InputControl>();

    /// <summary>
    /// An axis of the stick counts too, since its view shares the same control. InputAction.Vector
    /// scales by frame time while this is true.
    /// </summary>
    public bool IsRealLookStick =>
        _plain?.Control == ControlTable.Of(PadStick.RightStick) && _plain.Control.Value == _plain.Control.DeviceValue;

    /// <summary>
    /// A composite owns the parts directly behind it, up to the next entry that is not a part:
    /// composite, up, down, plain gives two sources.
    /// </summary>
    public static BoundSource[] Resolve(ActionBinding[] bindings, string actionProcessors) =>
    [
        .. from entry in bindings.Index()
           where !entry.Item.IsPartOfComposite
           let parts = bindings.Skip(entry.Index + 1).TakeWhile(next => next.IsPartOfComposite)
           select new BoundSource(entry.Item, [.. parts], actionProcessors),
    ];

    /// <summary>
    /// Takes the first interaction and ignores any after it. A Press without "behavior" counts as
    /// 0.
    /// </summary>
    public static Gesture ParseGesture(string interactions) => BindingOption.ParseList(interactions).FirstOrDefault() switch
    {
        null => Gesture.None,
        { Name: "Tap" } => Gesture.Tap,
        { Name: "Press" } press => press.Get("behavior", 0f) switch
        {
            0f => Gesture.Press,
            1f => Gesture.Release,
            _ => Gesture.PressAndRelease,
        },
        var other => throw new FormatException($"There is no interaction \"{other.Name}\"."),
    };

    public Vector2 Read()
    {
        // A plain binding with an empty path has no view, so it falls through to a sum over no
        // parts, which is zero.
        Vector2 value = _plain?.Read() ?? ReadComposite();
        foreach (Func<Vector2, Vector2> process in _processors)
            value = process(value);

        return value;
    }

    private static Vector2 DirectionOf(string part) => part switch
    {
        "up" => Vector2.UnitY,
        "down" => -Vector2.UnitY,
        "right" or "positive" => Vector2.UnitX,
        "left" or "negative" => -Vector2.UnitX,
        _ => throw new FormatException($"A composite has no part \"{part}\"."),
    };

    /// <summary>
    /// For up and right fully pressed the sum is (1, 1): modes 1 and 2 keep it, while the default
    /// shortens it to length 1, about (0.71, 0.71). Mode 2 alone lets partly pressed parts through
    /// unrounded.
    /// </summary>
    private static Func<Vector2, Vector2> ParseComposite(BindingOption composite) => (composite.Name, composite.Get("mode", 0f)) switch
    {
        ("1DAxis", _) or ("2DVector", 2f) => static sum => sum,
        ("2DVector", 1f) => Digital,
        ("2DVector", _) => static sum => Digital(sum).Normalized,
        _ => throw new FormatException($"There is no composite \"{composite.Name}\"."),
    };

    /// <summary>
    /// Makes each axis -1, 0 or 1. Rounding away from zero turns exactly 0.5 into 1, where the
    /// default rounding would give 0.
    /// </summary>
    private static Vector2 Digital(Vector2 value) =>
        Vector2.Round(Vector2.Clamp(value, -Vector2.One, Vector2.One), MidpointRounding.AwayFromZero);

    private static Func<Vector2, Vector2> ParseProcessor(BindingOption processor)
    {
        switch (processor.Name)
        {
            case "ScaleVector2":
                var scale = new Vector2(processor.Get("x", 1f), processor.Get("y", 1f));
                return value => value * scale;
            case "StickDeadzone":
                (float min, float max) = (processor.Get("min", DefaultDeadZoneMin), processor.Get("max", DefaultDeadZoneMax));
                // Rescales the length and keeps the direction. With the defaults, 0.125 or less
                // gives 0, 0.525 gives 0.4 / 0.8 = 0.5, and 0.925 or more gives 1.
                return value => value.Normalized * Math.Clamp((value.Length() - min) / (max - min), 0f, 1f);
            default:
                throw new FormatException($"There is no processor \"{processor.Name}\".");
        }
    }

    private Vector2 ReadComposite()
    {
        Vector2 sum = Vector2.Zero;
        // Opposite parts cancel out. Only X of each part is used, which is where a button has its
        // value.
        foreach ((ControlView view, Vector2 direction) in _parts)
            sum += direction * view.Read().X;

        return _combine(sum);
    }
}
