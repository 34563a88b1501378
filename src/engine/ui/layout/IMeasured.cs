namespace Tarnwick.Engine.UI;

/// <summary>A component that knows how much room its content wants. Widths are settled first, since heights depend on wrapping.</summary>
public interface IMeasured
{
    float MeasureWidth();

    float MeasureHeight(float width);
}
