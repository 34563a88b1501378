/*
 * Shows the shot button and crosshair for a helicopter that has something to shoot with, and moves
 * a marker onto its target after each frame's updates. Construct has to run before the window is
 * enabled, because WhenEnabled already reads the helicopter.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Systems.Player.Controllers;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.UI;

/// <summary>The HUD of a helicopter. An armed one has a sight, and a marker on what its missiles have locked on.</summary>
public sealed class UIHelicopterControllerWindow : UIControllerWindow
{
    [Authored] internal SceneObject _shotButton = null!;
    [Authored] internal SceneObject _crosshair = null!;
    [Authored] internal Canvas _canvas = null!;
    [Authored] internal UiRect _lockedMarker = null!;
    [Authored] internal UiRect _noTargetMarker = null!;

    private Helicopter _helicopter = null!;

    public void Construct(HelicopterController controller) => _helicopter = controller.Helicopter;

    protected override void WhenEnabled()
    {
        _shotButton.SetActive(_helicopter.HasAnyShootable);
        _crosshair.SetActive(_helicopter.HasAnyShootable);
        // Both markers start hidden, so none is left over from an earlier showing before
        // AfterUpdates chooses between them.
        _lockedMarker.SceneObject.SetActive(false);
        _noTargetMarker.SceneObject.SetActive(false);
    }

    protected override void AfterUpdates()
    {
        // Null when unarmed, when there is no target frame, or when the target is no longer alive.
        IAimTarget? target = _helicopter.HasAnyShootable ? _helicopter.AttackTargetFrame?.Target.IfAlive() : null;
        _lockedMarker.SceneObject.SetActive(target is not null);
        _noTargetMarker.SceneObject.SetActive(target is null);
        if (target is not null)
            _lockedMarker.Offset = _canvas.WorldToCanvasPosition(target.MakePosition().Position);
    }
}
