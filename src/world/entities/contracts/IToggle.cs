/// <summary>Something with an on and off switch.</summary>
public interface IToggle : IActivatiable
{
    void Toggle();
}
