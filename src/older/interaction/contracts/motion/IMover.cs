/// <summary>Something that moves others. No class offers it.</summary>
public interface IMover
{
    void Move(IMoveable moveable, Vector3 direction);

    void Jump(IMoveable moveable);

    void Crouch(ICroucheable croucheable);
}
