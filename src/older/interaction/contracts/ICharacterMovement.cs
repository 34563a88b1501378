/// <summary>The unit that walks a character.</summary>
public interface ICharacterMovement : IMoveable, ICroucheable, IJumpable, IRotateable;
