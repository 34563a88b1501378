/*
 * Measures and draws an emitter's live particles without changing them. AddTo turns each into one
 * quad through AddQuad, then closes the batch with a single material and softness. WorldBounds and
 * AddTo both ask SizeNow, so box and quads grow alike. Local particles get the emitter's transform
 * here, while the others have had it since birth.
 */
namespace Tarnwick.Engine.Rendering;

public sealed partial class ParticleEmitter
{
    /// <summary>Where a smaller particle cuts into a surface, the edge is too short to notice.</summary>
    private const float SmallestSoftRadius = 0.35f;
    private const float SoftShareOfRadius = 0.5f;

    /// <summary>The sine of the view's slope below which a flat particle thins out. Edge-on, it is a hard band across all in it.</summary>
    private const float GrazingView = 0.4f;

    public override Bounds WorldBounds
    {
        get
        {
            if (Count == 0)
                return new Bounds(Transform.Position, Vector3.Zero);

            (Vector3 min, Vector3 max) = (_particles[0].Position, _particles[0].Position);
            foreach (ref readonly Particle particle in Particles)
            {
                // The full size, not half, since a turned quad's corner lies up to 0.71 of its
                // width from its centre.
                Vector3 reach = new Vector3(SizeNow(particle)) + Vector3.Abs(particle.Velocity) * Streak;
                (min, max) = (Vector3.Min(min, particle.Position - reach), Vector3.Max(max, particle.Position + reach));
            }

            return IsLocal ? Bounds.Between(min, max).Transformed(Transform.WorldMatrix) : Bounds.Between(min, max);
        }
    }

    internal override void AddTo(DrawList list, in Bounds bounds)
    {
        if (Count == 0)
            return;

        Matrix4x4 toWorld = IsLocal ? Transform.WorldMatrix : Matrix4x4.Identity;
        // NewParticle has already multiplied the scale into world particles, so doing it again
        // would square it.
        float scale = IsLocal ? Scale : 1f;
        float radii = 0f;
        foreach (ref readonly Particle particle in Particles)
        {
            var center = Vector3.Transform(particle.Position, toWorld);
            Vector3 streak = Vector3.TransformNormal(particle.Velocity, toWorld) * Streak;
            float radius = SizeNow(particle) * scale * 0.5f;
            AddQuad(list, center, streak, radius, particle);
            radii += radius;
        }

        bool isSoft = !LiesFlat && radii / Count > SmallestSoftRadius;
        list.EndQuads(MaterialAt(0), Tint, bounds.Center, isSoft ? radii / Count * SoftShareOfRadius : 0f);
    }

    private void AddQuad(DrawList list, Vector3 center, Vector3 streak, float radius, in Particle particle)
    {
        Viewpoint view = list.Viewpoint;
        (Vector3 right, Vector3 up, Vector3 facing) =
            LiesFlat ? (Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY) : (view.Right, view.Up, -view.Forward);
        var streakSeen = new Vector2(Vector3.Dot(streak, right), Vector3.Dot(streak, up));
        // A streak seen end-on, or none at all, has no direction. The particle's angle then
        // serves, and nothing is divided by zero.
        float length = streakSeen.Length();
        (float sin, float cos) = length > 0f
            ? (streakSeen.Y / length, streakSeen.X / length)
            : MathF.SinCos(float.DegreesToRadians(particle.Angle));

        Vector3 x = right * cos + up * sin;
        Vector3 y = up * cos - right * sin;
        float shown = LiesFlat ? Maths.SmoothStep(0f, 1f, MathF.Abs(view.DirectionToEye(center).Y) / GrazingView) : 1f;
        var color = Pixel.From(ColorNow(particle) * Color.White.WithAlpha(shown));
        // Moved back by half the streak, so that its front stays with the particle: with radius
        // 0.1 and length 0.4, the quad runs from 0.5 behind to 0.1 ahead. Corner reads the moved
        // centre, so this comes first.
        center -= x * (length * 0.5f);
        list.AddQuad(Corner(-1f, -1f), Corner(-1f, 1f), Corner(1f, 1f), Corner(1f, -1f));

        // The normals bulge like a ball's, which gives lit smoke a sunny and a shady side.
        DrawVertex Corner(float u, float v) => new(
            center + x * (u * (radius + length * 0.5f)) + y * (v * radius),
            facing * 0.6f + x * u + y * v + Vector3.UnitY * 0.5f,
            new Vector2(u + 1f, v + 1f) * 0.5f,
            color);
    }

    private float SizeNow(in Particle particle)
    {
        // With Growth 3, half of life gives Lerp(3, 1, 0.25), so a factor of 2.5, and death gives
        // 3.
        float left = 1f - particle.Age / particle.Lifetime;
        return particle.Size * Maths.Lerp(Growth, 1f, left * left) * (SizeOverLife?.Evaluate(1f - left) ?? 1f);
    }

    private Color ColorNow(in Particle particle)
    {
        float life = particle.Age / particle.Lifetime;
        // Without a gradient, alpha stays 1 until half of life and is 0.5 at three quarters.
        return particle.Color * (ColorOverLife?.Evaluate(life) ?? new Color(1f, 1f, 1f, Math.Min(2f - 2f * life, 1f)));
    }
}
