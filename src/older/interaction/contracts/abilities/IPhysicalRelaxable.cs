/// <summary>A body whose muscles can be made slack.</summary>
public interface IPhysicalRelaxable
{
    bool Relaxed { get; }

    void Relax();

    void Strong();
}
