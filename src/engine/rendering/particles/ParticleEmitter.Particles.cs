/*
 * Creates, stores and moves the live particles, which are the first Count elements of one array;
 * what lies behind them is stale. Both Emit methods pass from NewParticle, which picks the start
 * and the random traits, to Add, which enforces Capacity. Move ages and steers them, sends them
 * through Travel, packs the survivors and then reports hits.
 */
namespace Tarnwick.Engine.Rendering;

public sealed partial class ParticleEmitter
{
    private const float EarthGravity = 9.81f;
    private const int Seed = 1;

    // Apart from Chance, so that adding a puff of smoke does not change how a seeded game plays out.
    private static Random _random = new(Seed);

    private Particle[] _particles = [];

    static ParticleEmitter() => Runtime.OnReset(() => _random = new Random(Seed));

    public int Count { get; private set; }

    /// <summary>
    /// Use it before the next Add or Move: growing switches to another array, and packing shifts
    /// the elements.
    /// </summary>
    public Span<Particle> Particles => _particles.AsSpan(0, Count);

    private float Scale => Math.Abs(Transform.WorldScale.X);

    /// <summary>Emits at once, whether or not it is playing.</summary>
    public void Emit(int count)
    {
        for (int i = 0; i < count && Count < Capacity; i++)
            Add(NewParticle(Vector3.Zero));
    }

    /// <summary>Emits one particle at a given place, in the space that the particles live in.</summary>
    public void Emit(Vector3 position, Vector3 velocity, float? size = null, float? lifetime = null, Color? color = null)
    {
        // All random picks are made even if replaced below, so the arguments do not change how far
        // the shared sequence advances.
        Particle particle = NewParticle(Vector3.Zero);
        particle.Position = position;
        particle.Velocity = velocity;
        particle.Size = size ?? particle.Size;
        particle.Lifetime = lifetime ?? particle.Lifetime;
        particle.Color = color ?? particle.Color;
        Add(particle);
    }

    private void Add(in Particle particle)
    {
        // A lifetime of zero or less is dropped quietly, since SizeNow and ColorNow divide by it.
        if (Count >= Capacity || particle.Lifetime <= 0f)
            return;

        if (Count == _particles.Length)
            Array.Resize(ref _particles, Math.Min(Math.Max(Count * 2, 16), Capacity));

        _particles[Count++] = particle;
    }

    private Particle NewParticle(Vector3 worldOffset)
    {
        (Vector3 position, Vector3 direction) = PickStart();
        var particle = new Particle
        {
            Position = position,
            Velocity = direction * Speed.Pick(_random),
            Color = OtherColor is { } other ? Color.Lerp(Color, other, _random.NextSingle()) : Color,
            Size = Size.Pick(_random),
            Angle = _random.NextSingle() * 360f,
            Spin = Spin.Pick(_random),
            Lifetime = Lifetime.Pick(_random),
        };

        if (IsLocal)
            return particle;

        Matrix4x4 toWorld = Transform.WorldMatrix;
        particle.Position = Vector3.Transform(position, toWorld) + worldOffset;
        particle.Velocity = Vector3.TransformNormal(particle.Velocity, toWorld) + _velocity * InheritedVelocity;
        particle.Size *= Scale;
        return particle;
    }

    private (Vector3 Position, Vector3 Direction) PickStart()
    {
        (float sin, float cos) = MathF.SinCos(_random.NextSingle() * MathF.Tau);
        float lowest = Shape == EmitterShape.Sphere ? -1f : MathF.Cos(float.DegreesToRadians(ConeAngle));
        // Equal steps of height cover equal areas of a sphere, so directions spread evenly. A cone
        // of 20 degrees picks from 0.94 to 1.
        float height = Maths.Lerp(1f, lowest, _random.NextSingle());
        var around = new Vector3(cos, sin, 0f);
        Vector3 direction = around * MathF.Sqrt(1f - height * height) + Vector3.UnitZ * height;
        var level = new Vector3(cos, 0f, sin);

        // The roots keep the density even, where a plain random radius would crowd the centre. A
        // cone's particles lean towards the side they start on, as both use the same angle.
        return Shape switch
        {
            EmitterShape.Sphere => (direction * (Radius * MathF.Cbrt(_random.NextSingle())), direction),
            EmitterShape.Ring => (level * Radius, level),
            EmitterShape.Box => (BoxSize * new Vector3(Centred(), Centred(), Centred()), direction),
            _ => (around * (Radius * MathF.Sqrt(_random.NextSingle())), direction),
        };

        static float Centred() => _random.NextSingle() - 0.5f;
    }

    private void Move(float seconds)
    {
        // This is down in the world. Local particles need it turned into the emitter's space, or a
        // tilted emitter would pull them sideways.
        Vector3 fall = Vector3.UnitY * (-EarthGravity * Gravity * seconds);
        if (IsLocal)
            fall = Vector3.Transform(fall, Transform.Rotation.Inverted);

        // Dividing cannot reverse the velocity: Drag 20 over 0.1 seconds leaves a third of it,
        // where subtracting that share would send it backwards.
        float slowing = 1f / (1f + Drag * seconds);
        int kept = 0;
        for (int i = 0; i < Count; i++)
        {
            // Survivors are written back at kept, which never passes i, so no unread particle is
            // overwritten.
            Particle particle = _particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Lifetime)
                continue;

            if (Turbulence > 0f)
                particle.Velocity += Swirl(particle.Position) * (Turbulence * seconds);

            particle.Velocity = (particle.Velocity + fall) * slowing;
            particle.Angle += particle.Spin * seconds;
            if (Travel(ref particle, seconds))
                _particles[kept++] = particle;
        }

        // Count has to be final before hits are reported, as a handler may emit more particles or
        // clear them.
        Count = kept;
        ReportHits();
    }

    // Each axis is driven by the other two, so that neighbours curl together and never bunch up.
    private static Vector3 Swirl(Vector3 at) =>
        Vector3.Sin(new Vector3(at.Y + at.Z, at.Z - at.X, at.X - at.Y) * 1.7f + new Vector3(1.3f, 1.9f, 2.3f) * Clock.Time);
}
