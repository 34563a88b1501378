/*
 * Counts frames until at least Period of real time has passed, then shows their average rate and
 * starts counting again.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.UI;

/// <summary>Shows the frame rate, twice a second.</summary>
public sealed class FPS_Counter_Unit : Component
{
    private const float Period = 0.5f;

    public Label thisText = null!;

    private int ignoredFrames;
    private float previousTime;

    protected override void WhenStarted() => (thisText, previousTime) = (thisText ?? Require<Label>(), Clock.RealTime);

    protected override void EachFrame()
    {
        ignoredFrames++;
        float deltaTime = Clock.RealTime - previousTime;
        if (deltaTime < Period)
            return;

        // Dividing by the time that really passed allows for a late last frame: 40 frames in 0.64
        // seconds show as 62.
        thisText.Text = $"{(int)(ignoredFrames / deltaTime)} FPS";
        (ignoredFrames, previousTime) = (0, Clock.RealTime);
    }
}
