namespace Tarnwick.Engine.UI;

/// <summary>Fades, or switches off, everything at and below its object.</summary>
public sealed class UiGroup : UiComponent
{
    public float Opacity { get; set; } = 1f;

    /// <summary>When false, the controls inside do not answer, though they still catch the pointer.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>When false, the pointer passes through to whatever lies behind.</summary>
    public bool BlocksPointer { get; set; } = true;

    /// <summary>Makes the group look as a disabled control does, or as usual. It goes on taking input.</summary>
    public void SetDimmed(bool isDimmed) => Opacity = isDimmed ? UiPainter.DisabledOpacity : 1f;

    /// <summary>Shows the group and lets it take input, or hides it and lets input through.</summary>
    public void SetShown(bool isShown) => (Opacity, IsInteractable, BlocksPointer) = (isShown ? 1f : 0f, isShown, isShown);
}
