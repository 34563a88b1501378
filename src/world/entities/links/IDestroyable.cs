/// <summary>A link between things that can be taken away again.</summary>
public interface IDestroyable
{
    void DestroySelf();
}
