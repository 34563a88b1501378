/// <summary>Something that can be put back to its initial state.</summary>
public interface IRestoreable
{
    void Restore();
}
