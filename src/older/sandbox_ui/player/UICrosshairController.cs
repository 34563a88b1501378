using Game.InteractiveSystem;

/// <summary>Takes the crosshair away when a hand lets go of what it held.</summary>
public sealed class UICrosshairController : Component
{
    [Authored] internal UIPlayerCrosshairPanel _uiCrosshair = null!;
    [Authored] internal Hand _hand = null!;

    protected override void WhenCreated() => _hand.Ungrabbed += Ungrabbed;

    private void Ungrabbed(Game.InteractiveSystem.Grabbable grabbable, Hand hand) => _uiCrosshair.DeactivateCrosshair();
}
