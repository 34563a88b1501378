using Core.Player.Controllers;
using Game.InteractiveSystem;

/// <summary>The player of the flat sandbox, who knows only people, cars and helicopters, and fulfils no tasks.</summary>
public sealed class Sandbox2DPlayer : PlayerBase
{
    private static readonly Type[] Kinds = [typeof(ICharacter), typeof(IVehicle), typeof(IHelicopter)];

    protected override bool RemembersReleased => false;

    protected override IInteractableController CreateController(IInteractable interactable) =>
        ControllerKinds.Create(new ControllerNeeds(InputService, Tasks: null, this), interactable, Kinds.Contains);
}
