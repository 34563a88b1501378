/*
 * Carries out what the player does on a key: getting in and out of vehicles, swapping the view,
 * taking over another entity that has health, and going back to its own body. The nested Commands
 * ties the humanoid input to these methods and to the current controller. It looks that controller
 * up at each press, so a swapped view needs no new subscriptions. The player makes one at Init and
 * must End it at Dispose, or each key would go on acting.
 */
using Game.InteractiveSystem;
using Tarnwick.Toolkit.Graphs;

public sealed partial class OldPlayer
{
    /// <summary>Also out of a wreck, whose driver is no longer in it.</summary>
    public void GetOut()
    {
        // Has to come before Init, which releases the vehicle from the controller, so that
        // StopDrive would no longer find it or its driver.
        _curentController.StopDrive();
        if (WayBack is { } driver)
            Init(driver);
    }

    private void SwitchControllers() => SetController(CurentCameraMode == ObserveMode.FPP ? _TPPController : _FPPController);

    private void GetInOrOut()
    {
        if (IsDriving)
        {
            GetOut();
            return;
        }

        if (_interactableDetector.NearestObject is not { } nearest || nearest.GetInteractive<IVehicle>() is not { } vehicle)
            return;

        // An entity that is no character, or a character off its balance, can't get in.
        if (BindedInteractable!.GetInteractive<ICharacter>() is not { IsBalanced: true })
            return;

        // The driver is seated while the controller is still bound to the character. Init then
        // binds the vehicle and leaves the character in LastInteractable, which is how WayBack
        // finds it.
        _curentController.Drive(vehicle);
        Init(nearest);
    }

    private void TakeOver()
    {
        if (MindControlBlocked || _interactableDetector.NearestObject is not { } nearest || !nearest.HasInteractive<IHealth>())
            return;

        // The graph of the entity taken over is stopped while the player has it, and the one of
        // the entity left behind is played again.
        nearest.Root.Get<GraphOwner>()?.Stop();
        SetController(_TPPController);
        BindedInteractable!.Root.Get<GraphOwner>()?.Play();
        // Bind and not Init, so the key subscriptions live on and LastInteractable stays as it
        // was.
        Bind(nearest);
    }

    private void ReturnToOwnBody()
    {
        Log.Info($"FoundObject {OwnBody}");
        if (OwnBody is not { } body)
            return;

        // Puts the driver out if a vehicle is bound, and does nothing otherwise. It needs the old
        // binding, so it precedes Bind.
        _curentController.StopDrive();
        BindedInteractable.IfAlive()?.Root.Get<GraphOwner>()?.Play();
        Bind(body);
    }

    /// <summary>The player's subscriptions, for as long as it controls something.</summary>
    private sealed class Commands : InputListener
    {
        private readonly OldPlayer _player;
        private bool _isThrowing;

        public Commands(OldPlayer player)
        {
            _player = player;
            InputData.HumanoidActions input = player._inputService.InputData.Humanoid;
            // The argument carries nothing here: the view from behind toggles whatever it gets,
            // and the first-person one ignores it.
            OnPerformed(input.Aim, () => Controller.Aim(false));
            OnCanceled(input.Move, () => Controller.Move(Vector3.Zero, local: true));
            OnPerformed(input.Jump, Jump);
            OnPerformed(input.Hit, () => Controller.Hit());
            OnPerformed(input.Shot, () => Controller.Shot(true));
            OnCanceled(input.Shot, () => Controller.Shot(false));
            OnPerformed(input.Crouch, () => Controller.Crouch(true));
            OnPerformed(input.SwitchViewMode, player.SwitchControllers);
            OnPerformed(input.Grab, () => Controller.Grab());
            OnPerformed(input.Drive, player.GetInOrOut);
            OnPerformed(input.Throw, Throw);
            OnCanceled(input.Throw, () => _isThrowing = false);
            OnPerformed(input.Controll, TakeOver);
            OnPerformed(input.BreakControll, player.ReturnToOwnBody);
            Detector.NearestObjectChanged += Relay;
            Detector.NearestInteractiveObjectChanged += Relay;
        }

        // Its own body can be returned to even from an entity that is gone.
        protected override bool IsEntityAlive => true;

        private PlayerController Controller => _player._curentController;

        private PlayerDetector Detector => _player._interactableDetector;

        public void End()
        {
            StopListening();
            Detector.NearestObjectChanged -= Relay;
            Detector.NearestInteractiveObjectChanged -= Relay;
        }

        private void Jump()
        {
            Controller.Jump();
            Log.Info("Jump");
        }

        private void Throw()
        {
            // Noted before the throw empties the hand, and kept until the key is released, so that
            // a press that throws does not also take over an entity.
            _isThrowing = _player.BindedInteractable?.GetInteractive<IGrabber>() is { HasGrabbable: true };
            Controller.Throw();
        }

        /// <summary>One key serves both this and the throw.</summary>
        private void TakeOver()
        {
            if (!_isThrowing)
                _player.TakeOver();
        }

        private void Relay(IInteractable? nearest) => _player.NearestInteractableObjectChanged?.Invoke(nearest);

        private void Relay(IInteractive<IInteractable>? nearest) => _player.NearestInteractiveObjectChanged?.Invoke(nearest);
    }
}
