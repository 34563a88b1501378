namespace Tarnwick.Data.Modelling;

using Tarnwick.Toolkit.Impacts;

/// <summary>Marks a piece of scenery as solid, and says how.</summary>
internal sealed record Obstacle(int Layer, Surface? Surface, bool IsConcave);
