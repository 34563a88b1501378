/// <summary>A gun that can be refilled.</summary>
public interface IReloadeable
{
    event Action<IReloadeable>? Reloaded;

    void Reload();
}
