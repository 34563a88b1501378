using Game.InteractiveSystem;

/// <summary>The unit that takes, holds and throws things for a character.</summary>
public interface ICharacterHandling : IGrabber, IThrower;
