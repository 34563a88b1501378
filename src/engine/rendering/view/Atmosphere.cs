namespace Tarnwick.Engine.Rendering;

/// <summary>The sky and fog of a scene. A scene without one has a summer day.</summary>
public sealed class Atmosphere : Component
{
    public const float DefaultFogStart = 60f;
    public const float DefaultFogEnd = 700f;

    private static readonly List<Atmosphere> Running = [];

    static Atmosphere() => Runtime.OnReset(Running.Clear);

    /// <summary>The one enabled last, if any.</summary>
    public static Atmosphere? Active => Running.Count > 0 ? Running[^1] : null;

    /// <summary>The active one, added to the scene first if there is none.</summary>
    public static Atmosphere Current => Active ?? new SceneObject(nameof(Atmosphere)).Add(new Atmosphere());

    public SkyMaterial Sky { get; set; } = SkyMaterial.Day;

    /// <summary>Metres at which things begin to take the colour of the horizon.</summary>
    public float FogStart { get; set; } = DefaultFogStart;

    /// <summary>Metres at which they have vanished into it.</summary>
    public float FogEnd { get; set; } = DefaultFogEnd;

    protected override void WhenEnabled() => Running.Add(this);

    protected override void WhenDisabled() => Running.Remove(this);
}
