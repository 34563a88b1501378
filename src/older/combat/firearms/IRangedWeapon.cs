using Game.InteractiveSystem;

/// <summary>Marks a capability as a gun that is aimed, fired and reloaded.</summary>
public interface IRangedWeapon : IInteractive<IInteractable>, IShootable, IReloadeable, IAimable;
