/// <summary>A gun. It only reports its shots; what they do is up to the reactors that listen.</summary>
public interface IShootable
{
    event Action<ShotData>? Shoted;

    event Action? ShottedWithNoAmmo;
}
