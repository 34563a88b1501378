/*
 * Links two buttons to the sandbox controller and the scene handler. A click on the slow-motion
 * button only calls SetSlow; the visuals follow when StateChanged leads to UpdateVisual. Show and
 * Hide return early according to IsShowed, so a second Show does not attach the handlers again.
 * Construct must run before Show and before destruction, because Unsubscribe reaches into the
 * controller.
 */
namespace CodeBase.UI;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Infrastructure.Services;

/// <summary>The slow-motion switch and the button that clears the location.</summary>
public sealed class UISandboxAdditionalButtonsPanel : UIPanel
{
    [Authored] internal UIHighlightedButton _switchTimeScaleButton = null!;

    /// <summary>Seen while time is slowed or paused.</summary>
    [Authored] internal SceneObject _slowTimeBackgroundRoot = null!;
    [Authored] internal UIButton _clearLocationButton = null!;

    private SandboxGameplayController _sandbox = null!;
    private SceneHandler _handler = null!;

    public void Construct(SandboxGameplayController sandbox, SceneHandler handler) => (_sandbox, _handler) = (sandbox, handler);

    public override void Show()
    {
        if (IsShowed)
            return;

        _switchTimeScaleButton.ButtonClicked += SwitchTimeScaleButtonOnButtonClicked;
        _sandbox.StateChanged += OnSandboxStateChanged;
        _clearLocationButton.ButtonClicked += ClearLocationButtonClicked;
        // The state may have changed while the panel was hidden and not listening, so it is read
        // afresh.
        UpdateVisual();
        base.Show();
    }

    public override void Hide()
    {
        if (!IsShowed)
            return;

        Unsubscribe();
        base.Hide();
    }

    /// <summary>
    /// Covers destruction without a Hide. Removing a handler that is not attached does nothing.
    /// </summary>
    protected override void WhenDestroyed() => Unsubscribe();

    private void Unsubscribe()
    {
        _switchTimeScaleButton.ButtonClicked -= SwitchTimeScaleButtonOnButtonClicked;
        _sandbox.StateChanged -= OnSandboxStateChanged;
        _clearLocationButton.ButtonClicked -= ClearLocationButtonClicked;
    }

    private void UpdateVisual()
    {
        _switchTimeScaleButton.SetHighlighted(_sandbox.IsSlowed);
        // Pause alone shows the background and leaves the button unlit, while slow motion turns on
        // both.
        _slowTimeBackgroundRoot.SetActive(_sandbox.IsPaused || _sandbox.IsSlowed);
    }

    private void SwitchTimeScaleButtonOnButtonClicked(UIButton button) => _sandbox.SetSlow(!_sandbox.IsSlowed);

    private void ClearLocationButtonClicked(UIButton button) => _handler.ClearLocation();

    private void OnSandboxStateChanged(bool isActive) => UpdateVisual();
}
