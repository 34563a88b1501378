namespace Tarnwick.Toolkit.Sensors;

using Tarnwick.Engine.Physics;

public enum AreaShape
{
    Sphere,
    Box,

    /// <summary>Along the sensor's own up axis.</summary>
    Capsule,
}

/// <summary>Detects what is within range of it. It needs no collider; its sizes are metres, whatever the scale of its object.</summary>
public sealed class AreaSensor : Sensor
{
    private static Collider[] _overlaps = new Collider[256];

    public AreaShape Shape { get; set; }

    /// <summary>The range of a sphere, and the thickness of a capsule.</summary>
    public float Radius { get; set; } = 1f;

    public Vector3 HalfExtents { get; set; } = new(0.5f);

    public float Height { get; set; } = 2f;

    public bool DetectsTriggers { get; set; } = true;

    /// <summary>Multiplies the sizes of all three shapes.</summary>
    public void Resize(float factor)
    {
        Radius *= factor;
        HalfExtents *= factor;
        Height *= factor;
    }

    protected override void Gather()
    {
        int count;
        while ((count = FindOverlaps()) == _overlaps.Length)
            _overlaps = new Collider[count * 2];

        for (int i = 0; i < count; i++)
            Offer(_overlaps[i]);

        Array.Clear(_overlaps, 0, count);
    }

    private int FindOverlaps()
    {
        Vector3 center = Transform.Position;
        Vector3 toCap = Transform.Up * MathF.Max(Height / 2f - Radius, 0f);
        Triggers triggers = DetectsTriggers ? Triggers.Include : Triggers.Ignore;
        return Shape switch
        {
            AreaShape.Box => Overlap.Box(center, HalfExtents, Transform.Rotation, _overlaps, DetectsLayers, triggers),
            AreaShape.Capsule => Overlap.Capsule(center - toCap, center + toCap, Radius, _overlaps, DetectsLayers, triggers),
            _ => Overlap.Sphere(center, Radius, _overlaps, DetectsLayers, triggers),
        };
    }
}
