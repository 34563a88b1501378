using Game.InteractiveSystem;

/// <summary>
/// The entities through which a player has come to the one that is bound: their own body first, then the minds that they borrowed,
/// a seat, the free camera. Whatever is left for good is given back as it was found, its mind free and its seat empty.
/// </summary>
internal sealed class PlayerTrail
{
    private readonly List<IInteractable> _entities = [];

    public IInteractable? OwnBody =>
        _entities.Find(static entity => entity.IsAlive() && entity.GetInteractive<IMindController>() is { CanControllMind: true });

    public IInteractable? WayBack => _entities.SkipLast(1).LastOrDefault(static entity => entity.IsAlive() && !IsEmptySeat(entity));

    /// <summary>Coming back to an entity leaves all that came after it. Going to nothing leaves everything.</summary>
    public void MoveTo(IInteractable? entity)
    {
        if (entity is not null && !_entities.Contains(entity))
            _entities.Add(entity);

        while (_entities is [.., var last] && last != entity)
        {
            _entities.Remove(last);
            if (last.IsAlive())
                Vacate(last);
        }
    }

    private static bool IsEmptySeat(IInteractable entity) =>
        entity.GetInteractive<IVehicle>() is { CurrentDriver: null }
        || entity.GetInteractive<IChair>() is { HasDriver: false }
        || entity.GetInteractive<ITowerCrane>() is { HasDriver: false };

    private static void Vacate(IInteractable entity)
    {
        if (entity.GetInteractive<IVehicle>() is { CurrentDriver: { } driver } vehicle)
            vehicle.OutDriver(driver);
        if (entity.GetInteractive<IChair>() is { HasDriver: true } chair)
            chair.OutDriver(chair.CurentDriver);
        entity.GetInteractive<ITowerCrane>()?.OutDriver();

        if (entity.GetInteractive<IMindController>() is { OtherMindController: not null } mind)
        {
            entity.GetInteractive<IMoveable>()?.StopMoving();
            mind.RemoveMindController();
        }
    }
}
