namespace OstrelSDK.Module.Core;

using Tarnwick.Engine.UI;

/// <summary>Changes one side of a rectangle's size offset. Nothing uses it.</summary>
public static class RectExtensions
{
    public static void SetWidthDelta(this UiRect rect, float width) => rect.SizeOffset = rect.SizeOffset with { X = width };

    public static void SetHeightDelta(this UiRect rect, float height) => rect.SizeOffset = rect.SizeOffset with { Y = height };
}
