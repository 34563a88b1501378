/*
 * Turns the engine's hover and press callbacks into two flags and four events that car commands
 * can be hooked to. SetEntered and SetPressed store the flag before they raise the event, so a
 * handler that reads it sees the new state.
 */
namespace Kestrow;

using Tarnwick.Engine.UI;

/// <summary>Makes the button beside it one that is held, or slid onto. Every hold ends, even if the button vanishes.</summary>
public sealed class ButtonCustom : Component, IHoverTarget, IPressTarget
{
    public event Action? OnPointerEnterAction;

    public event Action? OnPointerExitAction;

    public event Action? OnPointerDownAction;

    public event Action? OnPointerUpAction;

    public bool PointerEnter { get; private set; }

    public bool Pressed { get; private set; }

    bool IHoverTarget.FeelsFingers => true;

    void IHoverTarget.PointerEntered(PointerEvent pointer) => SetEntered(true);

    void IHoverTarget.PointerLeft(PointerEvent pointer) => SetEntered(false);

    void IPressTarget.PointerPressed(PointerEvent pointer) => SetPressed(true);

    void IPressTarget.PointerReleased(PointerEvent pointer) => SetPressed(false);

    /// <summary>
    /// A button disabled under a finger raises its own release and exit here, and only for a state
    /// that is set; without this a pedal would stay at 1.
    /// </summary>
    protected override void WhenDisabled()
    {
        if (Pressed)
            SetPressed(false);
        if (PointerEnter)
            SetEntered(false);
    }

    private void SetEntered(bool isEntered)
    {
        PointerEnter = isEntered;
        (isEntered ? OnPointerEnterAction : OnPointerExitAction).SafeInvoke();
    }

    private void SetPressed(bool isPressed)
    {
        Pressed = isPressed;
        (isPressed ? OnPointerDownAction : OnPointerUpAction).SafeInvoke();
    }
}
