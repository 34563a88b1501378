namespace Game.WeaponSystem;

/// <summary>A character that strikes with something.</summary>
public interface IHitter
{
    event Action<IHitter, IHittable>? Hitted;

    IHittable? CurentHittable { get; }

    void Hit();
}
