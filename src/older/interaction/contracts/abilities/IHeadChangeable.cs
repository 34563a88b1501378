/// <summary>A body whose head can be blown up.</summary>
public interface IHeadChangeable : IRestoreable
{
    bool Inflated { get; }

    void Inflate(float scale);

    void Deflate();
}
