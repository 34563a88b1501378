using Core.Player.Controllers;
using Game.InteractiveSystem;

/// <summary>The player of the older sandbox and its missions, who can control every kind of entity.</summary>
public sealed class NewPlayer : PlayerBase
{
    private IGameplayTasksService _gameplayTasksService = null!;

    protected override bool RemembersReleased => true;

    public void Construct(IGameplayTasksService gameplayTasksService) => _gameplayTasksService = gameplayTasksService;

    protected override IInteractableController CreateController(IInteractable interactable) =>
        ControllerKinds.Create(new ControllerNeeds(InputService, _gameplayTasksService, this), interactable, static _ => true);
}
