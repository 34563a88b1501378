/*
 * Runs particle emitters inside a live engine and checks what is left after a set stretch of
 * engine time. Tests place an emitter on a new object through Add, advance the engine with Run or
 * RunFrames, then read the particles or the emitter's state. xUnit builds a new instance for each
 * case, so the engine is never shared between cases.
 */
namespace Tarnwick.Engine.Tests;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

public sealed class ParticleTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();

    public void Dispose() => _engine.Dispose();

    /// <summary>
    /// Particles live 10 seconds, so none dies within the 2.5 of the run. A single pass gives 5 +
    /// 20 = 25; looping gives three bursts and 50 by rate, 65 in all, unless a capacity of 30 stops
    /// it.
    /// </summary>
    [Theory]
    [InlineData(false, 500, 25)]
    [InlineData(true, 500, 65)]
    [InlineData(true, 30, 30)]
    public void BurstsAndRatesAddUp(bool loops, int capacity, int expected)
    {
        ParticleEmitter emitter =
            Add(new ParticleEmitter { Burst = 5, PerSecond = 20.1f, Loops = loops, Lifetime = 10f, Capacity = capacity });

        _engine.Run(2.5f);

        Assert.Equal((expected, loops), (emitter.Count, emitter.IsEmitting));
    }

    [Fact]
    public void OnlyTravelAfterBeingPutInPlaceEmits()
    {
        ParticleEmitter emitter = Add(new ParticleEmitter { PerMetre = 2f, Loops = true, Speed = 0f });
        emitter.Transform.Position = new Vector3(100f, 0f, 0f);
        _engine.RunFrames();
        // Two metres at 2 per metre leave four particles, half a metre apart. The jump from the
        // origin to 100 came before the first frame and must add none.
        emitter.Transform.Position += new Vector3(2f, 0f, 0f);
        _engine.RunFrames();

        Assert.Equal([102f, 101.5f, 101f, 100.5f], emitter.Particles.ToArray().Select(particle => particle.Position.X));
    }

    [Fact]
    public void AnEffectIsDestroyedOnlyAfterItsLastChildHasPlayedOut()
    {
        ParticleEmitter flash = Add(new ParticleEmitter { Burst = 1, Duration = 0f, Lifetime = 0.1f, Ending = EmitterEnding.Destroy });
        flash.SceneObject.AddChild("Smoke").Add(new ParticleEmitter { Burst = 1, Duration = 0f, Delay = 0.5f, Lifetime = 1f });

        // The smoke plays until 0.5 + 1 = 1.5 seconds, so the parent must outlive its own 0.1 and
        // be gone by 1.7.
        _engine.Run(1.4f);
        Assert.True(flash.IsAlive());
        _engine.Run(0.3f);
        Assert.False(flash.IsAlive());
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void AFallingParticleStopsAtTheFloor(bool dies, int survivors)
    {
        new SceneObject("Floor").Add(new BoxCollider { Size = new Vector3(10f, 1f, 10f) });
        ParticleEmitter emitter = Add(new ParticleEmitter { Gravity = 1f, Lifetime = 10f, CollidesWith = LayerMask.All, DiesOnHit = dies });
        var hits = new List<RayHit>();
        emitter.ParticleHit += hits.Add;
        // The floor is centred on the origin and 1 high, so its top is at 0.5 and the particle
        // falls 1.5.
        emitter.Emit(Vector3.Up * 2f, Vector3.Zero);

        _engine.Run(2f);

        Assert.Equal(0.5f, hits[0].Point.Y, 3);
        Assert.Equal(survivors, emitter.Count);
        Assert.All(emitter.Particles.ToArray(), particle => Assert.InRange(particle.Position.Y, 0.5f, 0.55f));
    }

    private static ParticleEmitter Add(ParticleEmitter emitter) => new SceneObject("Effect").Add(emitter);
}
