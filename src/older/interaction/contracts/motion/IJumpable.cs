/// <summary>Something that can jump.</summary>
public interface IJumpable : IRestoreable
{
    event Action? Jumped;

    void Jump();

    void SetJumpForce(float force);
}
