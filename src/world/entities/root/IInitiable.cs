/// <summary>Something that is set up with its owner.</summary>
public interface IInitiable<in T>
{
    void Init(T initData);
}
