/*
 * Adds up the movements of a drag into an offset within MaxRadius and shows the knob there. Ending
 * the drag or disabling the stick sets the offset and the knob back to zero.
 */
namespace Kestrow;

using Tarnwick.Engine.UI;

/// <summary>A stick whose knob is dragged from wherever the finger lands.</summary>
public sealed class MobileStickUI : Component, IDragTarget
{
    public Image StickIcon = null!;
    public float MaxRadius = 200f;
    public float DeadZone = 30f;

    public Vector2 StickPos { get; private set; }

    /// <summary>It stays short of 1 even at the rim.</summary>
    public Vector2 InputValue =>
        new Vector2(Maths.MoveTowards(StickPos.X, 0f, DeadZone), Maths.MoveTowards(StickPos.Y, 0f, DeadZone)) / (MaxRadius + DeadZone);

    public bool IsPressed { get; private set; }

    public void DragBegan(PointerEvent pointer) => IsPressed = true;

    /// <summary>
    /// The sum is clamped, not the finger's place, so a knob at the rim moves back as soon as the
    /// finger turns round.
    /// </summary>
    public void Dragged(PointerEvent pointer) => StickIcon.Rect.Offset = StickPos = (StickPos + pointer.Delta).ClampedTo(MaxRadius);

    public void DragEnded(PointerEvent pointer) => LetGo();

    protected override void WhenDisabled() => LetGo();

    private void LetGo() => (IsPressed, StickPos, StickIcon.Rect.Offset) = (false, Vector2.Zero, Vector2.Zero);
}
