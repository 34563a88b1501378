/*
 * Switches a line and its particles together, with IsActive as the record of the last switch.
 */
using Tarnwick.Engine.Rendering;

/// <summary>The beam of one eye.</summary>
public sealed class SkibidiRay : Component, IActivatiable
{
    public LineVisual LineRenderer { get; set; } = null!;

    public ParticleEmitter Particles { get; set; } = null!;

    public bool IsActive { get; private set; }

    public void Activate()
    {
        LineRenderer.IsEnabled = IsActive = true;
        Particles.Play();
    }

    public void Deactivate()
    {
        LineRenderer.IsEnabled = IsActive = false;
        Particles.Stop();
    }

    /// <summary>
    /// The start is read at the moment of the call, so a moving eye needs repeated calls. The line
    /// must already have two points.
    /// </summary>
    public void PointAt(Vector3 point) => (LineRenderer.Points[0], LineRenderer.Points[1]) = (Transform.Position, point);
}
