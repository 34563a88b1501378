/*
 * Turns pointer changes into calls on the scene's components. Listen hooks Update to
 * Devices.Updated; Update applies the queued changes, then works out hover and wheel, then lets
 * UiFocus hand out the keys. A press picks its listeners once, by walking up from the object hit,
 * and Presses keeps them under the pointer's id until the release, so later moves reach the same
 * objects wherever the pointer goes. Hover is worked out anew at each update by comparing two
 * lists.
 */
namespace Tarnwick.Engine.UI;

using Tarnwick.Engine.Input;

/// <summary>
/// Finds what the mouse and the fingers point at, and tells it what they do. An event goes to the nearest object, from the one hit
/// upwards, that has a running component with the right interface, and there to every such component.
/// </summary>
public static partial class UiPointer
{
    /// <summary>In canvas units.</summary>
    private const float DragThreshold = 6f;

    /// <summary>
    /// Compared with the time before the current frame, so a slow frame does not use it up: after a
    /// click at 10.0, a press handled at 10.5 in a frame of 0.4 seconds counts as 10.1, still
    /// before the limit of 10.3.
    /// </summary>
    private const float DoubleClickSeconds = 0.3f;

    private static readonly Dictionary<int, PointerEvent> Presses = [];
    private static readonly PointerEvent Hover = new(Pointers.MouseId);
    private static List<Component> _hovered = [];
    private static List<Component> _hoveredBefore = [];
    private static PointerEvent? _clicked;
    private static float _clickedAt;

    /// <summary>Whether the mouse is free and over anything that blocks it.</summary>
    public static bool IsOverUi => Pointers.IsMouseFree && HitTest(Mouse.Position) is not null;

    /// <summary>
    /// The second half of a double click is not for what the first has put in that place, such as a window, another folder or the game.
    /// </summary>
    internal static bool IsMeantForLastClicked(Vector2 position) =>
        _clicked is not null
        && Clock.RealTime - Clock.RealDeltaTime < _clickedAt + DoubleClickSeconds
        && Vector2.Distance(position, _clicked.Position) < DragThreshold * Canvas.ScreenScale
        && Pressable(HitTest(position)) != _clicked.Pressed;

    internal static void Listen()
    {
        Devices.Updated += Update;
        Runtime.OnReset(() =>
        {
            // Nobody is told of a release or a leave here. The other hover list may stay filled,
            // as UpdateHover swaps it in and empties it before use.
            Presses.Clear();
            _hovered.Clear();
            _clicked = null;
            UiFocus.Forget();
        });
    }

    private static void Update()
    {
        for (int i = 0; i < Pointers.Events.Count; i++)
            Apply(Pointers.Events[i]);

        // Null while the mouse is not free or touch is in use, so what only the mouse hovered over
        // then hears that it left. Tested after the events, it sees what their handlers have
        // changed.
        SceneObject? underMouse = Pointers.IsMouseFree && !Devices.IsTouchInUse ? HitTest(Mouse.Position) : null;
        UpdateHover(underMouse);
        if (Mouse.Wheel != Vector2.Zero)
            TurnWheel(underMouse);

        UiFocus.Update();
    }

    private static void Apply(PointerChange change)
    {
        if (change.Phase == PointerPhase.Down)
        {
            Press(change);
            return;
        }

        // Moves and releases of a press that Press turned down have no entry and end here.
        if (!Presses.TryGetValue(change.Id, out PointerEvent? pointer))
            return;

        (pointer.Delta, pointer.Position) = (change.Position - pointer.Position, change.Position);
        if (change.Phase == PointerPhase.Move)
            Move(pointer);
        else
            Release(pointer, mayClick: change.Phase == PointerPhase.Up);
    }

    private static void Press(PointerChange change)
    {
        // A press is let through if the same object is under the pointer again, so a double click
        // on one button gives it both clicks.
        if (IsMeantForLastClicked(change.Position))
            return;

        SceneObject? hit = HitTest(change.Position);
        PointerEvent pointer = Presses[change.Id] = new PointerEvent(change.Id)
        {
            Position = change.Position,
            PressPosition = change.Position,
            Hit = hit,
            Pressed = Pressable(hit),
            Dragged = Nearest(hit, static component => component is IDragTarget),
        };

        // Comes before the handlers, so that one which gives the focus to some field does not have
        // it cleared again at once.
        UiFocus.PointerPressedOn(pointer.Pressed);
        Tell<IPressTarget>(pointer.Pressed, pointer, static (target, p) => target.PointerPressed(p));
    }

    private static void Move(PointerEvent pointer)
    {
        if (!pointer.IsDragging && ShouldBeginDrag(pointer))
        {
            // A list that starts to scroll takes the pointer away from the button under it.
            if (pointer.Pressed != pointer.Dragged)
            {
                Tell<IPressTarget>(pointer.Pressed, pointer, static (target, p) => target.PointerReleased(p));
                // Keeps Release from reporting the release twice and from clicking the button.
                pointer.Pressed = null;
            }

            pointer.IsDragging = true;
            Tell<IDragTarget>(pointer.Dragged, pointer, static (target, p) => target.DragBegan(p));
        }

        if (pointer.IsDragging)
            Tell<IDragTarget>(pointer.Dragged, pointer, static (target, p) => target.Dragged(p));
    }

    /// <summary>
    /// The distance scales with the canvas: at a ScreenScale of 2 the pointer must be more than 12
    /// pixels from where it went down. An object no longer alive starts no drag.
    /// </summary>
    private static bool ShouldBeginDrag(PointerEvent pointer) =>
        pointer.Dragged.IfAlive()?.Get<IDragTarget>() is { } target
        && (target.DragsAtOnce || Vector2.Distance(pointer.Position, pointer.PressPosition) > DragThreshold * Canvas.ScreenScale);

    private static void Release(PointerEvent pointer, bool mayClick)
    {
        Presses.Remove(pointer.Id);
        // Tested before any handler runs, since PointerReleased may hide or move what is under the
        // pointer. An object that is both pressed and dragged stays in Pressed, so letting go over
        // it still clicks.
        bool isClick = mayClick && Pressable(HitTest(pointer.Position)) == pointer.Pressed;

        Tell<IPressTarget>(pointer.Pressed, pointer, static (target, p) => target.PointerReleased(p));
        if (isClick)
        {
            (_clicked, _clickedAt) = (pointer, Clock.RealTime);
            Tell<IClickTarget>(pointer.Pressed, pointer, static (target, p) => target.PointerClicked(p));
        }

        if (pointer.IsDragging)
            Tell<IDragTarget>(pointer.Dragged, pointer, static (target, p) => target.DragEnded(p));
    }

    private static void UpdateHover(SceneObject? hit)
    {
        (_hovered, _hoveredBefore) = (_hoveredBefore, _hovered);
        _hovered.Clear();
        CollectHovered(hit, isFinger: false);
        for (int i = 0; i < Touchscreen.Touches.Count; i++)
        {
            if (Touchscreen.Touches[i] is { HasEnded: false } finger)
                CollectHovered(HitTest(finger.Position), isFinger: true);
        }

        Hover.Position = Mouse.Position;
        // Only the differences are told, so moving between two children of a panel neither leaves
        // nor enters the panel.
        TellOthers(_hoveredBefore, except: _hovered, static (target, p) => target.PointerLeft(p));
        TellOthers(_hovered, except: _hoveredBefore, static (target, p) => target.PointerEntered(p));
    }

    private static void CollectHovered(SceneObject? hit, bool isFinger)
    {
        for (Transform? at = hit?.Transform; at is not null; at = at.Parent)
        {
            foreach (Component component in at.SceneObject.Components)
            {
                if (component.IsRunning && component is IHoverTarget target && (!isFinger || target.FeelsFingers)
                    && !_hovered.Contains(component))
                    _hovered.Add(component);
            }
        }
    }

    private static void TurnWheel(SceneObject? hit)
    {
        // Unlike a press, the wheel does not stop at the nearest listener: it climbs until one
        // returns true.
        for (Transform? at = hit?.Transform; at is not null; at = at.Parent)
        {
            foreach (Component component in at.SceneObject.Components)
            {
                if (component.IsRunning && component is IWheelTarget target && target.WheelTurned(Mouse.Wheel))
                    return;
            }
        }
    }

    private static SceneObject? Pressable(SceneObject? hit) => Nearest(hit, static component => component is IPressTarget or IClickTarget);

    private static SceneObject? Nearest(SceneObject? hit, Predicate<Component> listens)
    {
        for (Transform? at = hit?.Transform; at is not null; at = at.Parent)
        {
            foreach (Component component in at.SceneObject.Components)
            {
                if (component.IsRunning && listens(component))
                    return at.SceneObject;
            }
        }

        return null;
    }

    private static void TellOthers(List<Component> components, List<Component> except, Action<IHoverTarget, PointerEvent> message)
    {
        foreach (Component component in components)
        {
            if (!except.Contains(component))
                Tell(component, Hover, message);
        }
    }

    private static void Tell<T>(SceneObject? listener, PointerEvent pointer, Action<T, PointerEvent> message)
    {
        foreach (Component component in listener is null ? [] : listener.Components)
            Tell(component, pointer, message);
    }

    private static void Tell<T>(Component component, PointerEvent pointer, Action<T, PointerEvent> message)
    {
        // Asked right before each call, as an earlier listener may have stopped this component.
        if (component.IsRunning && component is T target)
            Log.Guard(() => message(target, pointer));
    }
}
