namespace Tarnwick.Toolkit.Impacts;

/// <summary>Says what the colliders on and below its object are made of.</summary>
public class ImpactSurface : Component
{
    public Surface? Surface { get; set; }
}
