/// <summary>A body that can grow into a giant.</summary>
public interface ITitanable
{
    bool isTitan { get; }

    void Titanize();

    void Untitanize();
}
