/*
 * Shows a person's buttons in three groups: those set by the body, those set by what is in the
 * hand, and those set by what is near. WhenApplied subscribes to the character and to the player's
 * detector, then fills all three groups from the present state. Afterwards grabbing, letting go
 * and aiming refresh the hand's buttons, and a new nearest object refreshes the actions. The
 * body's buttons are set only when the view is applied.
 */
using Game.InteractiveSystem;

/// <summary>The controls of a person, which follow what is in the hand and what is in reach.</summary>
public sealed class UIPlayerCharacterControllerView : UIControllerView<ICharacter>
{
    [Authored] internal SceneObject _combatButton = null!;
    [Authored] internal SceneObject _hitButton = null!;
    [Authored] internal SceneObject _punchButton = null!;
    [Authored] internal UIHighlightedButton _titanGrabButton = null!;
    [Authored] internal SceneObject _kickButton = null!;
    [Authored] internal SceneObject _shotButton = null!;
    [Authored] internal SceneObject _shotAdditionalButton = null!;
    [Authored] internal SceneObject _aimRoot = null!;
    [Authored] internal SceneObject _aimButton = null!;
    [Authored] internal SceneObject _relaxButton = null!;
    [Authored] internal SceneObject _interactButton = null!;
    [Authored] internal UIPlayerActions _playerActions = null!;
    [Authored] internal SceneObject _stopMindControllButton = null!;
    [Authored] internal SceneObject _throwButton = null!;
    [Authored] internal SceneObject _jumpButton = null!;
    [Authored] internal SceneObject _crouchButton = null!;
    [Authored] internal SceneObject _viewModeChangeButton = null!;
    [Authored] internal SceneObject _ragdollButton = null!;

    protected override void WhenApplied()
    {
        // Captured by the undo below, so the handlers come off the same character they were added
        // to, whatever Controlled holds by then.
        ICharacter character = Controlled;
        character.Aimed += Aimed;
        character.Grabbed += Grabbed;
        character.Ungrabbed += Ungrabbed;
        Player.PlayerDetector.NearestObjectChanged += ShowNearest;
        UndoWhenDisposed(() =>
        {
            character.Aimed -= Aimed;
            character.Grabbed -= Grabbed;
            character.Ungrabbed -= Ungrabbed;
            Player.PlayerDetector.NearestObjectChanged -= ShowNearest;
            _playerActions.Dispose();
        });

        ShowBodyButtons();
        ShowHandButtons();
        ShowNearest(Player.PlayerDetector.NearestObject);
    }

    private void ShowBodyButtons()
    {
        // A giant gets the grab button in place of jump and ragdoll.
        bool isTitan = Controlled.RagdollCharacterController.IsGiant;
        _titanGrabButton.SetActive(isTitan);
        _jumpButton.SetActive(!isTitan);
        _ragdollButton.SetActive(!isTitan);
        _crouchButton.SetActive(!Controlled.CrouchBlocked);
        _viewModeChangeButton.SetActive(!Controlled.FPPSetup.Blocked);
        _interactButton.SetActive(!Controlled.InteractionBlocked);
        _stopMindControllButton.SetActive(Controlled.OtherMindController is not null);
    }

    /// <summary>
    /// Something that shoots wins over something that hits: if the hand offers both, the shot
    /// buttons show and the hit button does not. The punch button shows only when the hand offers
    /// neither.
    /// </summary>
    private void ShowHandButtons()
    {
        bool canShoot = Controlled.CurentShootable is not null;
        bool canHit = Controlled.CurentHittable is not null;
        _punchButton.SetActive(!canShoot && !canHit);
        _hitButton.SetActive(!canShoot && canHit);
        _shotButton.SetActive(canShoot);
        _shotAdditionalButton.SetActive(canShoot);
        _combatButton.SetActive(canShoot);
        _kickButton.SetActive(!Controlled.KickBlocked);
        _throwButton.SetActive(Controlled.HasGrabbable);
        _aimRoot.SetActive(Controlled.CurentAimable is not null);
        ShowAiming(Controlled.IsAiming);
    }

    private void ShowAiming(bool isAiming)
    {
        _aimButton.SetActive(!isAiming);
        _relaxButton.SetActive(isAiming);
    }

    /// <summary>
    /// Takes the state from the event, with no need to read IsAiming again.
    /// </summary>
    private void Aimed(IAimer aimer, IAimable? aimable, bool isAiming) => ShowAiming(isAiming);

    private void Grabbed(GrabData grab) => ShowHandButtons();

    private void Ungrabbed(GrabData grab)
    {
        ShowHandButtons();
        // Must follow ShowHandButtons, which sets this button from HasGrabbable. In the other
        // order the button would come back if HasGrabbable were still true while the event is
        // raised.
        _throwButton.SetActive(false);
    }

    private void ShowNearest(IInteractable? nearest)
    {
        if (!_playerActions.IsAlive())
            return;

        // The detector may name the very entity the player is bound to. That counts as nothing
        // near, so no actions on oneself are offered.
        IInteractable? other = nearest == Player.BindedInteractable ? null : nearest;
        // Ends the actions of the former nearest object before those of the new one are set up.
        _playerActions.Dispose();
        _playerActions.Init(other);
        // Runs for null too: the pattern then fails, which takes the highlight off when nothing is
        // near.
        _titanGrabButton.SetHighlighted(
            other?.GetInteractive<Game.InteractiveSystem.IGrabbable>() is { GrabbableParameters.OnlyTitanCanGrab: true });
    }
}
