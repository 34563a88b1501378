/// <summary>A vehicle's siren.</summary>
public interface ISiren
{
    void Toggle();
}
