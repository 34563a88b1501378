/// <summary>Something that its owner, not the engine, updates once a physics step.</summary>
public interface IFixedUpdateable
{
    void UpdatePhysics();
}
