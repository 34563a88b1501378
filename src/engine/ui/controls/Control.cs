/*
 * Turns pointer events into hover and press state, and that state into the shine of Face. Entering
 * and leaving also record the time, from which AnimateFace works out the fade whenever it is
 * called. Derived controls react to a press through WhenPressed.
 */
namespace Tarnwick.Engine.UI;

/// <summary>Something the player operates. It lightens under the mouse, darkens while pressed and fades when it cannot be used.</summary>
public abstract class Control : UiComponent, IHoverTarget, IPressTarget
{
    private const float HoverShine = 0.1f;
    private const float PressShine = -0.22f;
    private const float HoverFadeSeconds = 0.08f;

    /// <summary>
    /// Infinitely long ago, so the fade counts as finished and an untouched control starts without
    /// shine.
    /// </summary>
    private float _hoverChangedAt = float.NegativeInfinity;

    public bool IsInteractable { get; set; } = true;

    /// <summary>The image that shows hovering and pressing.</summary>
    public Image? Face { get; set; }

    public bool IsHovered { get; private set; }

    public bool IsPressed { get; private set; }

    /// <summary>Running and interactable, and in no group that forbids it.</summary>
    public bool IsUsable
    {
        get
        {
            // Starts at the control's own object, and one forbidding group at any level is enough.
            for (UiRect? rect = Rect; rect is not null; rect = rect.Parent)
            {
                if (rect.Running<UiGroup>() is { IsInteractable: false })
                    return false;
            }

            return IsRunning && IsInteractable;
        }
    }

    void IHoverTarget.PointerEntered(PointerEvent pointer) => (IsHovered, _hoverChangedAt) = (true, Clock.RealTime);

    void IHoverTarget.PointerLeft(PointerEvent pointer) => (IsHovered, _hoverChangedAt) = (false, Clock.RealTime);

    void IPressTarget.PointerPressed(PointerEvent pointer)
    {
        IsPressed = IsUsable;
        if (IsPressed)
            WhenPressed(pointer);
    }

    void IPressTarget.PointerReleased(PointerEvent pointer) => IsPressed = false;

    internal void AnimateFace()
    {
        // Runs from 0 to 1 over the fade: 0.02 seconds after entering, the share is 0.25 and the
        // shine 0.025.
        float faded = Maths.Clamp01((Clock.RealTime - _hoverChangedAt) / HoverFadeSeconds);
        Face?.Shine = !IsInteractable ? 0f : IsPressed ? PressShine : HoverShine * (IsHovered ? faded : 1f - faded);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        (IsHovered, IsPressed) = (false, false);
        Face?.Shine = 0f;
    }

    protected virtual void WhenPressed(PointerEvent pointer) { }
}
