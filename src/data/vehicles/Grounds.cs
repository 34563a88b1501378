/*
 * Makes the table by which wheels tell one ground from another, with a grip and particle clouds
 * for each type. Build creates one root object, and Paved and Loose fill in the configs while
 * Cloud hangs their emitters on that root as children.
 */
namespace Tarnwick.Data.Vehicles;

using Kestrow;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Rendering;

/// <summary>The kinds of ground that tyres know: their grip, and the smoke or dust that rises from them.</summary>
internal static class Grounds
{
    public static GroundDetection Build()
    {
        var root = new SceneObject("Ground detection");
        return root.Add(new GroundDetection
        {
            Configs =
            [
                Paved(root, GroundType.Default),
                Paved(root, GroundType.Asphalt),
                Loose(root, GroundType.Ground, grip: 0.85f, Palette.Khaki),
                Loose(root, GroundType.Sand, grip: 0.6f, Palette.Sand),
                Loose(root, GroundType.Gravel, grip: 0.7f, Palette.Concrete),
                Loose(root, GroundType.Dirt, grip: 0.75f, Palette.Soil),
                Loose(root, GroundType.Desert, grip: 0.7f, Palette.Cream),
            ],
        });
    }

    /// <summary>
    /// Full grip, and a cloud for slipping alone; the idle cloud and the speed dependence are left
    /// at their defaults.
    /// </summary>
    private static GroundConfig Paved(SceneObject root, GroundType type) => new()
    {
        Caption = $"{type}",
        GroundType = type,
        WheelStiffness = 1f,
        SlipParticles = Cloud(root, Palette.White.WithAlpha(0.7f), seconds: 1.6f),
    };

    /// <summary>
    /// Grip is a share of the paved 1, so sand at 0.6 holds least. Both clouds take the same dust,
    /// fainter for idling than for slipping.
    /// </summary>
    private static GroundConfig Loose(SceneObject root, GroundType type, float grip, Color dust) => new()
    {
        Caption = $"{type}",
        GroundType = type,
        WheelStiffness = grip,
        SpeedDependent = true,
        IdleParticles = Cloud(root, dust.WithAlpha(0.16f), seconds: 1.2f),
        SlipParticles = Cloud(root, dust.WithAlpha(0.5f), seconds: 2.2f),
    };

    /// <summary>
    /// Adds a new child at each call, so configs share no emitter: two paved and five loose types
    /// make 2 + 10 = 12. The negative gravity lets the cloud rise.
    /// </summary>
    private static ParticleEmitter Cloud(SceneObject root, Color color, float seconds) => root.AddChild("Cloud").Add(new ParticleEmitter
    {
        Material = ParticleMaterials.Smoke,
        Loops = true,
        Color = color,
        ColorOverLife = Gradient.Between(Color.White, Color.White.WithAlpha(0f)),
        Size = 1.5f,
        SizeOverLife = Curve.Linear((0f, 0.25f), (0.3f, 0.8f), (1f, 1.4f)),
        Lifetime = seconds,
        Drag = 7f,
        Gravity = -0.5f,
        Spin = (-50f, 50f),
    });
}
