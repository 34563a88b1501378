/// <summary>An entity that can be removed from the world.</summary>
public interface IDestroyeable
{
    void Destroy();
}
