namespace Tarnwick.Engine.Rendering;

public enum LightKind { Sun, Point, Spot }

/// <summary>A source of light. A sun or a spot shines along its object's +Z. Only the sun casts shadows.</summary>
public sealed class Light : Component
{
    private static readonly List<Light> Running = [];

    static Light() => Runtime.OnReset(Running.Clear);

    public static IReadOnlyList<Light> All => Running;

    /// <summary>The sun that was enabled last. It is the only one that shines.</summary>
    public static Light? Sun => Running.FindLast(static light => light.Kind == LightKind.Sun);

    public LightKind Kind { get; set; }

    public Color Color { get; set; } = new(1f, 0.95f, 0.84f);

    /// <summary>1 is full daylight for a sun. A lamp wants 1 to 3, a blast about 8.</summary>
    public float Intensity { get; set; } = 1f;

    /// <summary>Metres at which a point or spot light has faded to nothing.</summary>
    public float Range { get; set; } = 10f;

    /// <summary>The full opening of a spot, in degrees.</summary>
    public float ConeAngle { get; set; } = 50f;

    public bool CastsShadows { get; set; } = true;

    protected override void WhenEnabled() => Running.Add(this);

    protected override void WhenDisabled() => Running.Remove(this);
}
