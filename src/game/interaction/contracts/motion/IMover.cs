/// <summary>Something that moves others.</summary>
public interface IMover
{
    void Move(IMoveable moveable, Vector3 direction);

    void Jump(IMoveable moveable);

    void Crouch(ICroucheable croucheable);
}
