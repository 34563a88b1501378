/*
 * Keeps the player supplied with bodies: GiveBody makes one at this object's place and binds the
 * player to it, and the body's death starts Replace, which waits, destroys it and calls GiveBody
 * again. The player's events meanwhile drive the character views and the stance. Construct has to
 * run before the start, since the first body is requested there.
 */
using CodeBase.Infrastructure.Services;
using Game.InteractiveSystem;

/// <summary>
/// Gives the oldest player a body, and another after each death. Keeps its stance and the two views in step with what the player does.
/// </summary>
public sealed class OldPlayerStarter : Component
{
    private const float DeathSeconds = 3f;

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
        // Comes after the subscriptions, so the binding that ends it also sets the first stance.
        GiveBody().Unawaited();
    }

    private async Task GiveBody()
    {
        InteractableObject body = await _entitiesFactory.CreatePlayer(
            Transform.Position, Transform.Rotation, SkinID.Player, spawnWithDefaultObject: false);
        // OwnBody finds the body by this tag, so without it the player could not return here.
        body.SceneObject.Tag = OldPlayer.BodyTag;
        _heldThings.Init(body.GetInteractive<IGrabber>()!);
        body.GetInteractive<IHealth>()!.HealthEnded += _ => StartRoutine(Replace(body));
        _player.Init(body);
    }

    /// <summary>A player who is in another body by then may stay there, until they return to this one.</summary>
    private IEnumerator<Wait> Replace(InteractableObject dead)
    {
        yield return Wait.Seconds(DeathSeconds);
        // Someone driving with the dead body is taken out of the vehicle, which binds the dead
        // body again and lets the wait below end.
        if (_player.IsDriving && _player.WayBack == (IInteractable)dead)
            _player.GetOut();
        yield return Wait.Until(() => _player.BindedInteractable == (IInteractable)dead);
        // Released before it is destroyed, so the controller can still reach the entity to stop
        // it.
        _player.Dispose();
        dead.Destroy();
        GiveBody().Unawaited();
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

        // Skipped when the bound entity is no character, as with a vehicle.
        _player.BindedInteractable?.GetInteractive<ICharacter>()?.ApplyCharacterSetup(
            isAiming ? CharacterStandMode.Combat : CharacterStandMode.Concentrated, CharacterMoveMode.Strafe);
    }
}
