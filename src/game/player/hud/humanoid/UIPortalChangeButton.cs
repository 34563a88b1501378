/*
 * Remembers the last portal gun held and changes its portal type on a press. The gun is looked up
 * on enabling and at each grab change; the highlight shows whether one is in hand now.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Systems.Player.Controllers;
using Core.Systems.InteractableSystem;
using Core.Systems.InteractableSystem.PortalGun;

/// <summary>Switches the portal gun that was held last between its two colours.</summary>
public sealed class UIPortalChangeButton : UIHighlightedButton
{
    private Humanoid _humanoid = null!;
    private PortalGun? _portalGun;

    public void Construct(HumanoidController humanoidController) => _humanoid = humanoidController.Humanoid;

    protected override void WhenEnabled()
    {
        _humanoid.GrabbedStateChanged += ApplyState;
        ApplyState();
        base.WhenEnabled();
    }

    protected override void WhenDisabled()
    {
        _humanoid.GrabbedStateChanged -= ApplyState;
        base.WhenDisabled();
    }

    protected override void Press()
    {
        // The remembered gun may have been destroyed since, or there may never have been one.
        if (!_portalGun.IsAlive())
            return;

        _portalGun.ChangePortalType();
        base.Press();
    }

    private void ApplyState()
    {
        var held = _humanoid.CurrentGrabbedObject as PortalGun;
        // Letting go keeps the old gun, so a press still reaches it though the button is unlit.
        _portalGun = held ?? _portalGun;
        SetHighlighted(held is not null);
    }
}
