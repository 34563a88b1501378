using CodeBase.Infrastructure.Systems.Player.Controllers;

/// <summary>The player as an animal. It only fills in the animal's input.</summary>
public sealed class AnimalController : EntityController<Animal>
{
    public Animal Animal => Entity;

    protected override void TakeOver()
    {
        OnPerformed(Input.Animal.Crouch, () => Animal.Input.ToggleCrouch = true);
        OnPerformed(Input.Animal.Relax, () => Animal.Input.Relax = true);
        OnPerformed(Input.Animal.Attack, Attack);
        OnPerformed(Input.Animal.Roar, () => Animal.Input.Roar = true);
        Animal.LookCamera.GoLive();
    }

    protected override void Steer() => Animal.Input.Movement = Input.Animal.Move.Vector;

    protected override void HandBack() => Animal.Input.Movement = Vector2.Zero;

    protected override void ReleaseView() => Animal.LookCamera.Park(Animal.Root);

    /// <summary>Horns reach only ahead, so the body first turns to where the player looks.</summary>
    private void Attack()
    {
        Animal.SetMovementRotation(ViewSteering.View.Forward);
        Animal.Input.Attack = true;
    }
}
