using Game.WeaponSystem;

/// <summary>The unit that fights for a character.</summary>
public interface ICharacterCombat : IAimer, IShooter, IHitter, IPuncher, IKicker;
