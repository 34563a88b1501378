/// <summary>A character that can throw what it holds.</summary>
public interface IThrower
{
    void Throw(Action? callback = null);
}
