namespace CodeBase.Gameplay.Entities.Building;

using Tarnwick.Engine.Physics;

/// <summary>A piece of a building, or a prop, that can be broken into debris once.</summary>
public interface IDemolishionable
{
    event Action? OnDemolished;

    bool IsDemolished { get; }

    /// <summary>The bodies that it has broken into, and those that they will crumble to.</summary>
    IReadOnlyList<Body> Fragments { get; }

    void Demolish(bool withExplode);

    void MakeDynamic();
}
