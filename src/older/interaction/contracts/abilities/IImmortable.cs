/// <summary>A body that can be kept from harm.</summary>
public interface IImmortable
{
    bool IsImmortal { get; }

    void SetImmortal();

    void SetNotImmortal();
}
