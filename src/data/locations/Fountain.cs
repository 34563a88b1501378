/*
 * Makes the fountain in two halves that must be placed alike: stone and still water as one Shape,
 * moving drops and sound as additions to a SceneObject. Both take heights and radii from the same
 * constants, so the jets leave the top of the spout and the spill starts at the bowl's rim.
 * Stonework is rebuilt at each read, and AddWater adds another full set at each call.
 */
namespace Tarnwick.Data.Locations;

using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>A basin to wade in, with a bowl that six jets play into and that spills over all round.</summary>
internal static class Fountain
{
    private const int Jets = 6;
    private const float BowlRadius = 2f;
    private const float BowlHeight = 2.15f;
    private const float SpoutHeight = 3.45f;
    private const float WaterLevel = 0.48f;

    /// <summary>
    /// The basin's water has a radius of 4.4 against the stone's 4.3, so its edge is hidden inside
    /// the rim. It lies 0.4 m above the floor, whose top is at 0.08.
    /// </summary>
    public static Shape Stonework =>
        Ring([(3.9f, 0), (5, 0), (5, 0.5f), (4.9f, 0.6f), (4.3f, 0.6f), (4.3f, 0.33f), (3.9f, 0.33f)], 20, 30)
            .Matte(Cream).Wall(concave: true)
        + Cylinder(4f, 0.08f, 20, 0).At(0, 0.04f, 0).Paint(Blue.Lighter(0.15f), Finishes.Paved).Floor()
        + Lathe([(0.9f, 0), (0.45f, 1), (0.45f, 1.5f), (BowlRadius, 2), (BowlRadius, BowlHeight), (0.3f, 2.1f), (0.25f, 3), (1, 3.35f),
            (1, SpoutHeight)]).Matte(Cream).Wall(concave: true)
        + Sheet(Outline.Circle(4.4f, 20)).At(0, WaterLevel, 0).Glass(Water)
        + Sheet(Outline.Circle(BowlRadius - 0.12f, 16)).At(0, BowlHeight + 0.01f, 0).Gloss(Water);

    /// <param name="foot">Stands where the stonework does.</param>
    public static void AddWater(SceneObject foot)
    {
        for (int jet = 0; jet < Jets; jet++)
        {
            // Under Earth's gravity a drop ends near 3.45 + 5.05 * 1.25 - 4.9 * 1.25 * 1.25 = 2.1
            // m up and 1.6 m out, which is in the bowl. Angle, speed and lifetime therefore have
            // to change together.
            foot.AddChild("Jet", Vector3.Up * SpoutHeight, Quaternion.FromAngles(-76f, 360f * jet / Jets, 0f))
                .Add(Drops(perSecond: 22f, speed: 5.2f, seconds: 1.25f));
        }

        // In 0.6 s these fall about 1.8 m, from the rim at 2.15 to just below the basin's water at
        // 0.48.
        ParticleEmitter spill = foot.AddChild("Spill", Vector3.Up * BowlHeight).Add(Drops(perSecond: 100f, speed: 0.7f, seconds: 0.6f));
        (spill.Shape, spill.Radius) = (EmitterShape.Ring, BowlRadius);
        foot.Add(new SoundSource
        {
            Clip = AmbientSounds.Fountain,
            Loops = true,
            PlaysWhenEnabled = true,
            Volume = 0.35f,
            NearDistance = 5f,
            FarDistance = 35f,
        });
    }

    private static ParticleEmitter Drops(float perSecond, float speed, float seconds) => new()
    {
        Material = ParticleMaterials.Spark,
        Loops = true,
        PerSecond = perSecond,
        ConeAngle = 1.5f,
        Color = Color.White.WithAlpha(0.8f),
        OtherColor = Sky.WithAlpha(0.8f),
        ColorOverLife = new Gradient((0f, Color.White), (0.85f, Color.White), (1f, Color.White.WithAlpha(0f))),
        Size = (0.06f, 0.11f),
        Speed = (speed * 0.97f, speed * 1.03f),
        Gravity = 1f,
        Streak = 0.085f,
        Lifetime = seconds,
    };
}
