/// <summary>Something that can be told to move.</summary>
public interface IMoveable
{
    void Move(Vector3 direction, bool local);

    void Move(Vector2 input);

    void StopMoving();
}
