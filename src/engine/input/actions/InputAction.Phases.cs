/*
 * Decides when an action starts, performs and cancels. The dispatcher calls Evaluate when a bound
 * control changes; it picks the winning source, updates value and held state, and goes on to
 * FollowValue or FollowPress by kind and gesture. Callbacks are posted to the dispatcher's queue
 * and not run here, so the state is settled before a handler sees it. The in-progress flag pairs
 * each start with its end, and Disable relies on the same Cancel.
 */
namespace Tarnwick.Engine.Input;

public sealed partial class InputAction
{
    /// <summary>Lower than the press point, so that a trigger held near it does not chatter.</summary>
    private const float ReleasePoint = 0.4f;

    private Vector2 _value;
    private BoundSource? _winner;
    private bool _isInProgress;
    /// <summary>
    /// Set when a button is enabled while already pressed, so that the old press does not trigger
    /// it.
    /// </summary>
    private bool _ignoresUntilRest;
    private float _pressedAt;

    private bool IsTap => _gesture == Gesture.Tap || _winner?.Gesture == Gesture.Tap;

    /// <summary>Reads the controls again and posts the callbacks that the change calls for.</summary>
    internal void Evaluate(bool isNewMovement)
    {
        (Vector2 before, bool wasHeld, BoundSource? lastWinner) = (_value, IsHeld, _winner);
        _winner = FindWinner();
        _value = _winner?.Read() ?? Vector2.Zero;
        // From rest, 0.45 is not held; after reaching 0.5, 0.45 still is, until the value drops
        // below 0.4.
        IsHeld = _value.Length() >= (wasHeld ? ReleasePoint : PressPoint);
        if (_ignoresUntilRest)
        {
            // State is kept up to date but nothing is posted. The change that reaches rest returns
            // as well, so the release of the ignored press stays silent.
            _ignoresUntilRest = _winner is not null;
            return;
        }

        // On release there is no winner any more, so the last one decides how the press ends. A
        // binding's gesture goes before the action's.
        Gesture bindingGesture = (_winner ?? lastWinner)?.Gesture ?? Gesture.None;
        Gesture gesture = bindingGesture == Gesture.None ? _gesture : bindingGesture;
        // Two equal mouse movements in a row are two changes, although the value stays the same.
        bool hasChanged = _value != before || (isNewMovement && _winner is not null);
        if (Kind == ActionKind.PassThrough)
        {
            if (hasChanged)
                Post(_performed, ActionPhase.Performed);
        }
        else if (Kind == ActionKind.Value && gesture is Gesture.None or Gesture.Press)
        {
            FollowValue(gesture == Gesture.Press ? IsHeld && !wasHeld : hasChanged);
        }
        else if (IsHeld != wasHeld)
        {
            FollowPress(gesture);
        }
    }

    /// <summary>The first look after being enabled.</summary>
    internal void Revisit()
    {
        // The action may have been disabled since it was queued, or a control change may have
        // started it already.
        if (IsEnabled && !_isInProgress)
            Evaluate(isNewMovement: false);
    }

    /// <summary>Cancels a tap that has lasted too long. Says whether the tap is over, in that or any other way.</summary>
    internal bool ExpireTap()
    {
        if (IsTap && Clock.RealTime - _pressedAt > TapTime)
            Cancel();

        // True makes the dispatcher stop timing this action.
        return !_isInProgress || !IsTap;
    }

    private void FollowValue(bool performs)
    {
        if (_winner is null)
        {
            Cancel();
            return;
        }

        Start();
        if (performs)
            Post(_performed, ActionPhase.Performed);
    }

    private void FollowPress(Gesture gesture)
    {
        if (IsHeld)
        {
            Start();
            _pressedAt = Clock.RealTime;
            // A tap performs nothing yet, as only its release can show that it was short enough;
            // Release waits likewise.
            if (gesture == Gesture.Tap)
                ActionDispatcher.TimeTap(this);
            else if (gesture != Gesture.Release)
                Post(_performed, ActionPhase.Performed);

            return;
        }

        if (_isInProgress && !ActionDispatcher.IsInterrupting && gesture is Gesture.Tap or Gesture.Release or Gesture.PressAndRelease)
        {
            Post(_performed, ActionPhase.Performed);
            // Clearing the flag makes the Cancel below do nothing, so a tap ends in Performed
            // alone, while the other gestures get Performed and then Canceled.
            _isInProgress = gesture != Gesture.Tap;
        }

        Cancel();
    }

    private void Start()
    {
        if (!_isInProgress)
            Post(_started, ActionPhase.Started);

        _isInProgress = true;
    }

    private void Cancel()
    {
        // Passes zero itself because Vector may not be there yet: a trigger released to 0.3 still
        // reads 0.3.
        if (_isInProgress)
            ActionDispatcher.Post(_canceled, new ActionContext(this, ActionPhase.Canceled, Vector2.Zero));

        _isInProgress = false;
    }

    private void Post(HandlerList handlers, ActionPhase phase) => ActionDispatcher.Post(handlers, new ActionContext(this, phase, Vector));

    private BoundSource? FindWinner()
    {
        BoundSource? winner = null;
        float strongest = 0f;
        foreach (BoundSource source in _sources)
        {
            float strength = source.Read().LengthSquared();
            // Zero never wins. On a tie the current winner stays, so equal inputs do not take
            // turns; without one, the first in order wins.
            if (strength > strongest || (strength > 0f && strength == strongest && source == _winner))
                (winner, strongest) = (source, strength);
        }

        return winner;
    }
}
