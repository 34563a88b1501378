/*
 * Spawns a body where this component stands and gives it to the player and to the view of held
 * things. The events are subscribed before the spawn starts, so whatever the player raises on
 * taking the body is already handled. Each camera change or new binding ends in TakeStance without
 * aiming.
 */
using Game.InteractiveSystem;

/// <summary>Gives the oldest player a body, and keeps that body's stance and the two views in step with what the player does.</summary>
public sealed class OldPlayerStarter : Component
{
    [Authored] internal OldPlayer _player = null!;
    [Authored] internal CharacterView _thirdPerson = null!;
    [Authored] internal FPPCharacterView _firstPerson = null!;
    [Authored] internal CharacterGrabberFPSView _heldThings = null!;

    private EntitiesFactory _entitiesFactory = null!;

    public void Construct(EntitiesFactory entitiesFactory) => _entitiesFactory = entitiesFactory;

    protected override void WhenStarted()
    {
        _player.CameraModeChanged += ShowView;
        _player.AimStateChanged += TakeStance;
        _player.BindedInteractableChanged += _ => TakeStance(isAiming: false);
        Start().Unawaited();
    }

    private async Task Start()
    {
        InteractableObject body = await _entitiesFactory.CreatePlayer(Transform.Position, Transform.Rotation, SkinID.Player, false);
        // The component may have been destroyed while the body was being made, and the player and
        // views must then be left alone.
        if (!this.IsAlive())
            return;

        body.SceneObject.Tag = OldPlayer.BodyTag;
        _heldThings.Init(body.GetInteractive<IGrabber>()!);
        _player.Init(body);
    }

    private void ShowView(ObserveMode mode)
    {
        (mode == ObserveMode.FPP ? _thirdPerson : _firstPerson).Deactivate();
        (mode == ObserveMode.FPP ? _firstPerson : _thirdPerson).Activate();
        TakeStance(isAiming: false);
    }

    private void TakeStance(bool isAiming)
    {
        if (isAiming)
            _thirdPerson.SetAimPosition();
        else
            _thirdPerson.SetStandartPosition();

        // After a release nothing is bound, so only the third-person view changes its pose.
        _player.BindedInteractable?.GetInteractive<ICharacter>()?.ApplyCharacterSetup(
            isAiming ? CharacterStandMode.Combat : CharacterStandMode.Concentrated, CharacterMoveMode.Strafe);
    }
}
