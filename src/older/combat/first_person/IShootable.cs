/// <summary>A gun that reports its shots in a record of its own choosing.</summary>
public interface IShootable<out TShot>
{
    event Action<TShot>? Shot;

    void TryShot(Vector3 position, Vector3 direction);

    void TryShot();
}
