namespace Tarnwick.Engine.UI;

/// <summary>Sizes an anchored rectangle to what its content wants. One that a layout places needs none.</summary>
public sealed class FitToContent : UiComponent
{
    public bool FitsWidth { get; set => Change(ref field, value); } = true;

    public bool FitsHeight { get; set => Change(ref field, value); } = true;
}
