/*
 * Checks the decals, sounds and particles that impacts leave behind, by searching the scene for
 * them. Impacts are started directly through ImpactPlayer or by a body landing with
 * ContactImpacts, and the surface struck decides the sounds. Block builds the thing that is
 * struck.
 */
namespace Tarnwick.Tests.Effects;

using Tarnwick.Data.Effects;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;

public sealed class ImpactTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void ABulletHoleFollowsWhatWasShotAndGoesWithIt()
    {
        Collider crate = Block(Surfaces.Wood);
        ImpactPlayer.Play(ImpactKind.Bullet, crate, new Vector3(0, 0, -0.5f), -Vector3.UnitZ);
        ImpactDecal hole = Assert.Single(Scene.FindAll<ImpactDecal>());
        Assert.Contains(Assert.Single(Scene.FindAll<SoundSource>()).Clip, Surfaces.Wood[ImpactKind.Bullet]!.Sounds);

        crate.Transform.SetPose(new Vector3(10, 0, 0), Quaternion.FromAngles(0, 90, 0));
        _engine.RunFrames();
        // The hole was 0.5 behind the centre. A yaw of 90 carries that offset from -Z to -X, so
        // around the new centre at 10 it lies at 9.5.
        Assert.InRange(Vector3.Distance(hole.Transform.Position, new Vector3(9.5f, 0, 0)), 0, 0.01f);
        Assert.Contains(Scene.FindAll<ParticleEmitter>(), emitter => emitter.Count > 0);

        crate.SceneObject.Destroy();
        _engine.RunFrames(2);
        Assert.False(hole.IsRunning);
    }

    [Fact]
    public void AHailOfBulletsMakesABoundedNumberOfObjects()
    {
        Collider wall = Block(Surfaces.Metal);
        for (int i = 0; i < 500; i++)
            ImpactPlayer.Play(ImpactKind.Bullet, wall, Vector3.Zero, Vector3.UnitY);

        // No frame runs during the 500 impacts, so the limits must hold at the moment of playing,
        // not at a later cleanup.
        Assert.Equal(EffectPool.MostDecals, Scene.FindAll<ImpactDecal>().Count);
        Assert.Equal(EffectPool.MostSounds, Scene.FindAll<SoundSource>().Count);

        EffectPool.ClearDecals();
        EffectPool.ClearParticles();
        Assert.Empty(Scene.FindAll<ImpactDecal>());
        Assert.Empty(Scene.FindAll<ParticleEmitter>());
    }

    /// <summary>
    /// A unit crate on a unit block rests with its centre at 1. From 1.01 it drops just 0.01 and
    /// must stay silent; from 3 it falls 2 and lands within the second.
    /// </summary>
    [Theory]
    [InlineData(1.01f, false)]
    [InlineData(3, true)]
    public void ABodyIsHeardWhenItLandsButNotWhenItIsSetDown(float height, bool isHeard)
    {
        Block(Surfaces.Stone);
        var crate = new SceneObject("Crate");
        crate.Transform.Position = new Vector3(0, height, 0);
        crate.Add<BoxCollider>();
        crate.Add<Body>();
        crate.Add(new ContactImpacts { Surface = Surfaces.Wood });

        _engine.Run(1);

        Assert.Equal(isHeard, Scene.FindAll<SoundSource>().Count > 0);
    }

    [Fact]
    public void AnEffectCanBeBuiltIntoAnotherTemplate()
    {
        SceneObject wreck = Template.Build(() => new SceneObject("Wreck"));
        Template.Build(() => ParticleEffects.Fire.Instantiate(wreck.Transform));
        // Instantiating inside Template.Build must add to the template, so nothing shows in the
        // scene until the wreck is instantiated.
        Assert.Empty(Scene.FindAll<ParticleEmitter>());

        wreck.Instantiate().GetInChildren<ParticleEmitter>()!.Play();
        _engine.Run(0.5f);

        // Play was called on one emitter, yet two must have particles, so it starts the rest of
        // the effect as well.
        Assert.Equal(2, Scene.FindAll<ParticleEmitter>().Count(emitter => emitter.Count > 0));
    }

    /// <summary>
    /// The surface sits on the parent and the collider on a child, so an impact has to look upwards
    /// from the collider to find it.
    /// </summary>
    private static Collider Block(Surface surface)
    {
        var block = new SceneObject("Block");
        block.Add(new ImpactSurface { Surface = surface });
        return block.AddChild("Collider").Add<BoxCollider>();
    }
}
