namespace Tarnwick.Engine.Rendering;

/// <summary>Which shadows one shadow map has to hold.</summary>
/// <param name="Seen">What the eye sees. A shadow that cannot fall into it is left out.</param>
/// <param name="Finer">What a finer map covers, if there is one. That has the shadows of all that is wholly inside.</param>
/// <param name="Smallest">Things that measure less from corner to corner are left out.</param>
public readonly record struct WantedShadows(ViewVolume Seen, ViewVolume? Finer = null, float Smallest = 0f)
{
    internal bool Include(in Bounds caster, Vector3 sunlight) =>
        caster.Size.LengthSquared() >= Smallest * Smallest && Seen.LiesInTheWayOf(caster, sunlight) && Finer?.Holds(caster) != true;
}
