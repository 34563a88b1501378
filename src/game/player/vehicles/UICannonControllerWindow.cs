namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Systems.Player.Controllers;
using Tarnwick.Engine.UI;

/// <summary>A cannon's HUD: one mark where the player aims, and one where the barrel points.</summary>
public sealed class UICannonControllerWindow : UIControllerWindow
{
    [Authored] internal UiRect _hitPointMarker = null!;

    private CannonController _cannonController = null!;
    private Canvas _canvas = null!;

    public void Construct(CannonController cannonController) => _cannonController = cannonController;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _canvas = GetInParents<Canvas>()!;
    }

    protected override void AfterUpdates() => _canvas.PlaceMarker(_hitPointMarker, _cannonController.Cannon.AimHitPosition);
}
