/// <summary>Something that its owner, not the engine, updates once a frame.</summary>
public interface IUpdateable
{
    void Update();
}
