/*
 * Picks the controller for an entity by the capabilities it offers. Rows pairs each capability
 * with a way to build its controller, and Create tries them from the last row to the first,
 * falling back to InteractableController. A new row therefore goes after every row it should beat.
 */
namespace Core.Player.Controllers;

using CodeBase.Infrastructure.Services;
using Game.InteractiveSystem;

/// <summary>What a player hands to its controllers. Not every player fulfils tasks.</summary>
internal readonly record struct ControllerNeeds(InputService Input, IGameplayTasksService? Tasks, IPlayer Player);

/// <summary>Which controller serves which capability.</summary>
internal static class ControllerKinds
{
    /// <summary>
    /// The last row that fits wins: character, vehicle, helicopter, creature, aircraft, crane, simple character, bike, tank, chair.
    /// </summary>
    private static readonly Kind[] Rows =
    [
        Row<ICharacter>((needs, character) => new CharacterController(needs.Input, needs.Tasks, needs.Player, character)),
        Row<IVehicle>((needs, vehicle) => new VehicleController(needs.Input, needs.Player, vehicle)),
        Row<IHelicopter>((needs, helicopter) => new HelicopterController(needs.Input, needs.Tasks, needs.Player, helicopter)),
        Row<ISkibidi>((needs, creature) => new SkibidiController(needs.Input, needs.Player, creature)),
        Row<IAircraft>((needs, aircraft) => new AirplaneController(needs.Input, needs.Tasks, needs.Player, aircraft)),
        Row<ITowerCrane>((needs, crane) => new TowerCraneController(needs.Input, needs.Player, crane)),
        Row<ISimpleCharacter>((needs, character) => new SimpleCharacterController(needs.Input, needs.Player, character)),
        Row<IBike>((needs, bike) => new BikeController(needs.Input, needs.Player, bike)),
        Row<ITank>((needs, tank) => new TankController(needs.Input, needs.Player, tank)),
        Row<IChair>((needs, chair) => new ChairController(needs.Input, needs.Player, chair)),
    ];

    /// <summary>
    /// The query is lazy, so rows above the match are not tried and one controller at most is
    /// built. An entity with just IVehicle and IBike gets a BikeController, as IBike stands later,
    /// unless isKnown rejects IBike; then IVehicle is reached.
    /// </summary>
    public static IInteractableController Create(ControllerNeeds needs, IInteractable entity, Predicate<Type> isKnown) =>
        Enumerable.Reverse(Rows).Where(row => isKnown(row.Capability)).Select(row => row.TryCreate(needs, entity))
            .FirstOrDefault(controller => controller is not null)
        ?? new InteractableController(needs.Input, needs.Player, entity);

    /// <summary>
    /// Hides T behind a Kind, so that rows of different capabilities fit in one array. Null means
    /// that the entity lacks the capability and sends Create on to the next row.
    /// </summary>
    private static Kind Row<T>(Func<ControllerNeeds, T, IInteractableController> create) where T : class =>
        new(typeof(T), (needs, entity) => entity.TryGetInteractive(out T? capability) ? create(needs, capability) : null);

    private sealed record Kind(Type Capability, Func<ControllerNeeds, IInteractable, IInteractableController?> TryCreate);
}
