/*
 * Each click flips the host's frame rate and the label together; the choice is not stored, so each
 * start sets the platform's default again.
 */
namespace Kestrow;

using Tarnwick.Engine.UI;

/// <summary>Switches between 60 and 30 frames a second when it is clicked.</summary>
public sealed class TargetFrameSwitch : Component, IClickTarget
{
    private const int Smooth = 60;
    private const int Frugal = 30;

    public Label CurrentFpsText = null!;

    /// <summary>
    /// Any rate other than 60 goes to 60.
    /// </summary>
    public void PointerClicked(PointerEvent pointer) => Apply(Host.TargetFrameRate == Smooth ? Frugal : Smooth);

    protected override void WhenStarted() => Apply(GameSettings.IsMobilePlatform ? Frugal : Smooth);

    private void Apply(int rate) => (Host.TargetFrameRate, CurrentFpsText.Text) = (rate, $"Max FPS: {rate}");
}
