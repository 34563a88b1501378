/*
 * Acts on the entity that the player's detector holds nearest, in answer to the keys that
 * Subscribe wires up. Drive and TakeControl bind that entity to the player, which disposes this
 * controller, so TrySeatIn or StopMoving comes first. Throw needs no entity in reach, only a
 * camera that is aimed before the character lets go.
 */
namespace Core.Player.Controllers;

using Game.InteractiveSystem;

// What the character does with the entity in reach: pick it up, get into it, or take its mind.
public sealed partial class CharacterController
{
    private IInteractable? Nearest => Player.PlayerDetector.NearestObject;

    private void Grab()
    {
        if (character.GrabbingBlocked || Nearest is not { } nearest)
            return;

        Relax();
        if (nearest.TryGetInteractive(out Game.InteractiveSystem.IGrabbable? grabbable)
            && (Body.IsGiant || !grabbable.GrabbableParameters.OnlyTitanCanGrab))
            character.Grab(grabbable);
    }

    private void Throw()
    {
        if (IsThirdPerson && character.IsBalanced)
        {
            WatchFromBehind();
            // Written after WatchFromBehind, because SetObserveSetup puts Target back to its
            // default place.
            Camera.Target.Position = AimPoint;
        }

        character.Throw();
    }

    private void Drive()
    {
        bool isFit = character is { IsHealthEnded: false, IsBalanced: true, DrivingBlocked: false };
        if (!isFit || Nearest is not { } nearest || !TrySeatIn(nearest))
            return;

        Player.BindInteractable(nearest);
        gameplayTasksService?.IncreaseGameplayTaskProgressByID(TaskID.DriverLicense);
    }

    /// <summary>
    /// False leaves the player in the present body. A crashed bike is stood up first and refused if
    /// it is still crashed.
    /// </summary>
    private bool TrySeatIn(IInteractable entity)
    {
        if (entity.GetInteractive<IBike>() is { IsCrashed: true } bike)
        {
            bike.Stand();
            if (bike.IsCrashed)
                return false;
        }

        if (entity.TryGetInteractive(out IVehicle? vehicle))
        {
            if (vehicle.CurrentDriver is { } driver)
                vehicle.OutDriver(driver);
            character.Drive(DriverDriveArgs.Make(vehicle));
            vehicle.PutDriver(character);
            return true;
        }

        if (entity.TryGetInteractive(out IChair? chair))
        {
            chair.OutDriver(chair.CurentDriver);
            chair.PutDriver(character);
            return true;
        }

        // The controller of a crane seats the character itself.
        return entity.HasInteractive<ITowerCrane>();
    }

    private void TakeControl()
    {
        // One key serves both, and whoever throws something at a person does not mean to become that person.
        bool isThrowing = Input.Humanoid.Throw.IsHeld && character.HasGrabbable;
        // An entity without health is refused just like one whose health has ended.
        if (isThrowing || Nearest is not { } nearest || nearest.GetInteractive<IHealth>() is not { IsHealthEnded: false })
            return;

        if (Player.MindControlBlocked || !nearest.TryGetInteractive(out IMindController? mind))
            return;

        // HandBack stops the shooting but not the walking, so the last move order is ended here.
        character.StopMoving();
        // A mind that is already occupied keeps its controller, and the player is bound to it all
        // the same.
        if (!mind.IsOccupied)
            mind.SetMindController(character);
        Player.BindInteractable(nearest);
    }
}
