namespace Tarnwick.Data.Modelling;

using Tarnwick.Toolkit.Impacts;

/// <summary>Marks a piece of scenery as solid, and says how.</summary>
/// <param name="IsLand">The free camera does not fly through it.</param>
internal sealed record Obstacle(int Layer, Surface? Surface, bool IsConcave, bool IsLand = false);
