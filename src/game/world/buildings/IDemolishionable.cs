namespace CodeBase.Gameplay.Entities.Building;

/// <summary>A piece of a building, or a prop, that can be broken into debris once.</summary>
public interface IDemolishionable
{
    event Action? OnDemolished;

    bool IsDemolished { get; }

    void Demolish(bool withExplode);

    void MakeDynamic();
}
