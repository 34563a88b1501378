/*
 * Follows the humanoid's held object while enabled, and shows the crosshair as long as that object
 * is alive. Construct must run before the component is enabled, as enabling reads the humanoid.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Systems.Player.Controllers;
using Core.Systems.InteractableSystem;

/// <summary>Shows the crosshair while the humanoid holds something.</summary>
public sealed class UIHumanoidCrosshairWidget : Component
{
    [Authored] internal SceneObject _crosshair = null!;

    private Humanoid _humanoid = null!;

    public void Construct(HumanoidController humanoidController) => _humanoid = humanoidController.Humanoid;

    protected override void WhenEnabled()
    {
        _humanoid.CurrentGrabbableObjectChanged += Apply;
        // The event tells only of changes, so an object already in hand is applied here.
        Apply(_humanoid.CurrentGrabbedObject);
    }

    protected override void WhenDisabled() => _humanoid.CurrentGrabbableObjectChanged -= Apply;

    private void Apply(IGrabbable? held) => _crosshair.SetActive(held.IsAlive());
}
