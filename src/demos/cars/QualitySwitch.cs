/*
 * Each click steps the drawing quality by one level and stores it, and the start brings back the
 * stored level. Both go through Apply, so the label follows the level.
 */
namespace Kestrow;

using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>Goes on to the next quality level when it is clicked, and remembers it.</summary>
public sealed class QualitySwitch : Component, IClickTarget
{
    private const string LevelKey = "Quality";

    public Label CurrentFpsText = null!;

    public void PointerClicked(PointerEvent pointer)
    {
        // The remainder wraps round: with 3 levels, level 2 goes to 0.
        Apply((DrawingQuality.Level + 1) % DrawingQuality.Levels.Count);
        Preferences.SetInt(LevelKey, DrawingQuality.Level);
    }

    protected override void WhenStarted() => Apply(Preferences.GetIndex(LevelKey, DrawingQuality.Levels.Count, DrawingQuality.Level));

    private void Apply(int level)
    {
        DrawingQuality.Level = level;
        CurrentFpsText.Text = $"Quality: {DrawingQuality.Current.Name}";
    }
}
