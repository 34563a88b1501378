/// <summary>Something that is switched on and off.</summary>
public interface IActivatiable
{
    bool IsActive { get; }

    void Activate();

    void Deactivate();
}
