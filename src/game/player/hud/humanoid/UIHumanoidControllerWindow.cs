/*
 * Decides which buttons of the humanoid's HUD are visible, lit or dimmed. Open subscribes to the
 * humanoid's movement, grab and combat events; each of them leads to ApplyCurrentActiveButton,
 * which reads the whole state afresh and passes a held gun on to ApplyGunButtons. Dimming is done
 * every frame instead, from the state of the body. Construct must come before Open, and Close
 * undoes the subscriptions, including those on a gravity gun.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.Player.Controllers;
using Core.Systems.InteractableSystem;
using Core.Systems.InteractableSystem.PortalGun;
using Tarnwick.Engine.UI;

/// <summary>The HUD of a person. It only chooses which buttons show: each of them acts through an input action.</summary>
public sealed class UIHumanoidControllerWindow : UIControllerWindow
{
    [Authored] internal UIHumanoidControllerFoundedItemsWidget _foundedItemsWidget = null!;
    [Authored] internal SceneObject _punchButton = null!;
    [Authored] internal SceneObject _laserButton = null!;
    [Authored] internal SceneObject _throwButton = null!;
    [Authored] internal SceneObject _shotButton = null!;
    [Authored] internal SceneObject _shotBluePortalButton = null!;
    [Authored] internal SceneObject _shotYellowPortalButton = null!;
    [Authored] internal UIHighlightedButton _reloadButton = null!;
    [Authored] internal UIHighlightedButton _jumpButton = null!;
    [Authored] internal UIAmmoPanel _ammoPanel = null!;
    [Authored] internal SceneObject _hitButton = null!;
    [Authored] internal UIHighlightedButton _kickButton = null!;
    [Authored] internal UIButton _breakControllButton = null!;
    [Authored] internal UIHighlightedButton _gravityGunPushButton = null!;
    [Authored] internal SceneObject _boostButton = null!;
    [Authored] internal UIPanel _inventoryPanel = null!;
    [Authored] internal UIPanel _inventoryQuickPanel = null!;

    /// <summary>The line of key help that only a body with a rope has a use for.</summary>
    [Authored] internal SceneObject _ropeHelp = null!;

    /// <summary>What is dimmed while the body lies on the ground, and what only once it is limp for good.</summary>
    [Authored] internal List<UiGroup> _needFooting = [];
    [Authored] internal List<UiGroup> _needLife = [];

    private Humanoid _humanoid = null!;
    /// <summary>
    /// The gun whose events are subscribed at present, kept so that they can be removed after it
    /// has left the hand.
    /// </summary>
    private GravityGun? _gravityGun;

    public void Construct(HumanoidController humanoidController) => _humanoid = humanoidController.Humanoid;

    public override Task Open(params object?[] parameters)
    {
        // Opening twice would subscribe every handler a second time.
        if (IsOpen)
            return Task.CompletedTask;

        _foundedItemsWidget.Show();
        _inventoryQuickPanel.Show();
        _humanoid.MovementModeChanged += ApplyCurrentActiveButton;
        _humanoid.GrabbedStateChanged += ApplyCurrentActiveButton;
        _humanoid.CombatModeChanged += ApplyCurrentActiveButton;
        _breakControllButton.SetActive(!PlayerPresence.IsOwnBody(_humanoid));
        _ropeHelp.SetActive(_humanoid.Get<RopeSwingTest>() is not null);
        // The events only tell of changes, so the state at opening has to be applied by hand.
        ApplyCurrentActiveButton();
        return base.Open(parameters);
    }

    public override void Close()
    {
        _foundedItemsWidget.Hide();
        _inventoryQuickPanel.Hide();
        _humanoid.MovementModeChanged -= ApplyCurrentActiveButton;
        _humanoid.GrabbedStateChanged -= ApplyCurrentActiveButton;
        _humanoid.CombatModeChanged -= ApplyCurrentActiveButton;
        // The gun can outlast this window, and would go on calling its button.
        WatchGravityGun(null);
        _inventoryPanel.Hide();
        _ammoPanel.Hide();
        base.Close();
    }

    protected override void EachFrame()
    {
        if (!_humanoid.IsAlive())
            return;

        // A living body that falls dims only this group; a lifeless one dims both.
        foreach (UiGroup prompt in _needFooting)
            prompt.SetDimmed(_humanoid.IsLifeless || _humanoid.IsRagdollFalling);

        foreach (UiGroup prompt in _needLife)
            prompt.SetDimmed(_humanoid.IsLifeless);
    }

    /// <summary>
    /// Fits the three events whatever type of argument they pass. The argument is dropped, as the
    /// state is read from the humanoid.
    /// </summary>
    private void ApplyCurrentActiveButton<TMode>(TMode mode) => ApplyCurrentActiveButton();

    /// <summary>A button that stays is not switched off and on, as that would let go of it under the player's finger.</summary>
    private void ApplyCurrentActiveButton()
    {
        HandledObject held = _humanoid.CurrentHandledObjectType;
        bool isRelaxed = _humanoid.CombatMode == CombatMode.Relax;
        // Empty hands give the punch in Relax mode, and the laser in any other mode if the
        // humanoid is SuperHuman; otherwise neither shows.
        _punchButton.SetActive(held == HandledObject.None && isRelaxed);
        _laserButton.SetActive(held == HandledObject.None && !isRelaxed && _humanoid.SuperHuman);
        _hitButton.SetActive(held == HandledObject.MeleeWeapon);
        _throwButton.SetActive(false);
        _kickButton.SetActive(false);
        _boostButton.SetActive(_humanoid.SuperHuman);
        _jumpButton.SetHighlighted(_humanoid.SuperHuman);
        // Null stands for no gun, and also switches off whatever the last gun had shown.
        ApplyGunButtons(held == HandledObject.RangeWeapon ? _humanoid.CurrentGrabbedObject as RangeWeapon : null);
    }

    private void ApplyGunButtons(RangeWeapon? gun)
    {
        // A portal gun has two shot buttons of its own in place of this one. A gravity gun keeps
        // it and adds the push button.
        _shotButton.SetActive(gun is not (null or PortalGun));
        _shotBluePortalButton.SetActive(gun is PortalGun);
        _shotYellowPortalButton.SetActive(gun is PortalGun);
        _reloadButton.SetActive(gun is not null);
        _gravityGunPushButton.SetActive(gun is GravityGun);
        // Unlit before the gun is watched, so that light left by an earlier gun does not stay; the
        // next OnObjectCached lights it again.
        _gravityGunPushButton.Unhighlight();
        WatchGravityGun(gun as GravityGun);
        // Hidden even if another gun follows: the panel picks up its gun in Show, which does
        // nothing while it is already shown.
        _ammoPanel.Hide();
        if (gun is null)
            return;

        _reloadButton.SetHighlighted(_humanoid.CanReload);
        _reloadButton.Button.IsInteractable = _humanoid.CanReload;
        _ammoPanel.Show();
        Log.Info($"Grabbed: {gun}");
    }

    private void WatchGravityGun(GravityGun? gun)
    {
        // Removed first even when the gun is the same one, so that repeated passes leave one
        // subscription and not several. Passing null only unsubscribes.
        _gravityGun?.OnObjectCached -= _gravityGunPushButton.Highlight;
        _gravityGun?.OnObjectDropped -= _gravityGunPushButton.Unhighlight;
        _gravityGun = gun;
        gun?.OnObjectCached += _gravityGunPushButton.Highlight;
        gun?.OnObjectDropped += _gravityGunPushButton.Unhighlight;
    }
}
