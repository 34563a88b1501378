/*
 * Each frame, after the other updates, picks one of two markers for the held launcher and keeps
 * the target marker over its target. Nothing is subscribed, so a change of weapon or target shows
 * in the same pass.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Systems.Player.Controllers;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.UI;

/// <summary>While a guided launcher is held: a marker on its target, or another that says that it has none.</summary>
public sealed class UIJavelinTargetWidget : Component
{
    [Authored] internal UiRect _aimTargetTransform = null!;
    [Authored] internal UiRect _aimNullTargetTransform = null!;

    private Humanoid _humanoid = null!;
    private Canvas _canvas = null!;

    public void Construct(HumanoidController humanoidController) => _humanoid = humanoidController.Humanoid;

    protected override void WhenStarted() => _canvas = GetInParents<Canvas>()!;

    protected override void AfterUpdates()
    {
        // Null for a destroyed humanoid or any other object in hand; with no launcher there is no
        // target either, and both markers go off.
        var javelin = _humanoid.IfAlive()?.CurrentGrabbedObject as JavelinWeapon;
        IAimTarget? target = javelin?.LockOnAimTargetFrame?.Target;
        _aimTargetTransform.SetActive(target.IsValid());
        _aimNullTargetTransform.SetActive(javelin is not null && !target.IsValid());
        if (target.IsValid())
            _aimTargetTransform.Offset = _canvas.WorldToCanvasPosition(target.PositionToAimAt());
    }
}
