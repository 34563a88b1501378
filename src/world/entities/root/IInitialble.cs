/// <summary>Something that is set up before use.</summary>
public interface IInitialble
{
    void Init();
}
