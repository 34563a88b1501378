namespace CodeBase.Infrastructure.Systems.Player;

using CodeBase.Gameplay.Crafts;
using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Entities.Beings;
using Core.Systems.InteractableSystem;

/// <summary>
/// Knows which things of the world are the player's, and where control goes back to. While the player is away with the free camera, a
/// vehicle stays theirs for as long as anybody drives it.
/// </summary>
public sealed class PlayerPresence
{
    /// <summary>Far below any land: whoever is there has gone over the edge of the world, and falls for good.</summary>
    private const float AbyssHeight = -100f;

    private InteractableObject? _identity;
    private Vehicle? _vehicle;

    /// <summary>The body that the location or the last respawn gave the player.</summary>
    public static InteractableObject? OwnBody => Scene.FindTagged(IPlayerControl.PlayerTag)?.Get<InteractableObject>();

    /// <summary>What the player controls, or will on coming back from the free camera. None when no body is left.</summary>
    public InteractableObject? Place =>
        _vehicle.IfAlive() is { Driver: not null } driven ? driven : PlaceOf(_identity.IfAlive() ?? OwnBody);

    /// <summary>The player is in something that will never stand on the ground again, or has lost every body.</summary>
    public bool IsDead => _identity is not null
        && (Place is not { } place || place is Being { IsLifeless: true } || place.PositionToAimAt().Y < AbyssHeight);

    public static bool IsOwnBody(InteractableObject entity) => entity.SceneObject.Tag == IPlayerControl.PlayerTag;

    /// <summary>What to control in order to be that entity: the vehicle for one who drives, and otherwise the entity itself.</summary>
    public static InteractableObject? PlaceOf(InteractableObject? entity) =>
        entity is Humanoid { DrivingVehicle: { } vehicle } && vehicle.IsAlive() && vehicle.Driver == entity ? vehicle : entity;

    /// <summary>True of the own body, a borrowed one, and the vehicle or the whole craft that the player sits in.</summary>
    public bool Includes(InteractableObject entity) =>
        IsOwnBody(entity)
        || entity == _identity
        || (Place is Chair seat ? entity.Transform.IsWithin(seat.Transform.Root) : entity == Place);

    internal void MoveTo(InteractableObject entity)
    {
        _vehicle = entity as Vehicle;
        _identity = _vehicle?.Driver ?? entity;
    }
}
