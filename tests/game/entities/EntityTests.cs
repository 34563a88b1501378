/*
 * Exercises entities built from templates through their life: copying, damage, delayed
 * destruction, teleporting, mutual collision ignoring, sensing, clip actions and primitive
 * measures. Most tests call Place, which builds a template and instantiates it, then advance the
 * engine by time, steps or frames before they look at the result. Gravity is switched off in the
 * constructor, so a body moves only as a test or a collision makes it.
 */
namespace Tarnwick.Gameplay.Tests;

using Core.Systems.InteractableSystem;
using Game.DamageSystem;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using Tarnwick.Data.People.Clips;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Sensors;

public sealed class EntityTests : IDisposable
{
    /// <summary>
    /// Shared by the tests and changed through "with" expressions, which leave this instance as it
    /// is.
    /// </summary>
    private static readonly EntityTemplate Crate = new("Crate", Shapes.Box(1f, 1f, 1f)) { Health = 50, IsInteractable = true };

    private readonly TestEngine _engine = TestEngine.Start();

    public EntityTests() => PhysicsWorld.Gravity = Vector3.Zero;

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void CopiesOfATemplateHaveTheirOwnPartsAndHealth()
    {
        // Two unit boxes side by side along X form one container, hence the expected collider
        // bounds of 2 in X, while the height stays 1.
        SceneObject template = Template.Build((Crate with { Solids = Solids.Of(Shapes.Box(1f, 1f, 1f).Row(2, 1f, 0f, 0f)) }).Build);
        InteractableObject hurt = template.Instantiate().Require<InteractableObject>();
        InteractableObject spared = template.Instantiate().Require<InteractableObject>();

        // The hit lands on the second box's collider yet lowers the health of the whole entity.
        // 12.9 damage takes 12 off 50 and leaves 38; the other copy keeps its 50.
        hurt.CollidersContainers[0].CollidersInContainer[1].Require<IDamageable>().TakeDamage(new Damage(12.9f));
        // Hiding stops the renderer but leaves the entity itself running, as the assertions below
        // tell apart.
        hurt.Hide();

        Assert.Equal((38, 50), (hurt.Require<HealthContainer>().CurentHealth, spared.Require<HealthContainer>().CurentHealth));
        Assert.Equal((false, true), (hurt.Renderers.Single().IsRunning, spared.Renderers.Single().IsRunning));
        Assert.True(hurt.IsRunning);
        Assert.Same(hurt.Transform, hurt.Root);
        Assert.Equal(1f, hurt.Bounds.Size.Y, 0.01f);
        Assert.Equal(2f, hurt.CollidersContainers[0].Bounds.Size.X, 0.01f);
    }

    [Fact]
    public void TheFirstDelayStandsAndDestructionIsAnnouncedOnce()
    {
        InteractableObject crate = Place(Vector3.Zero);
        var debris = new SceneObject("Debris");
        crate._destroyWithSelf.Add(debris);
        int announcements = 0;
        // The handler asks for destruction again from inside the announcement, so a count of 1
        // also proves that re-entry neither repeats the event nor recurses.
        crate.Destroyed += entity =>
        {
            announcements++;
            entity.DestroySelf();
        };

        crate.DestroySelf(2f);
        // The shorter second delay must not replace the first: the crate is still alive at 1.9 s
        // and gone at 2.1 s, together with the debris listed in _destroyWithSelf.
        crate.DestroySelf(0.5f);
        _engine.Run(1.9f);
        Assert.True(crate.IsAlive());

        _engine.Run(0.2f);
        Assert.Equal((false, false, 1), (crate.IsAlive(), debris.IsAlive(), announcements));
    }

    [Theory]
    [InlineData(false, 5f, 0f, 5f)]
    [InlineData(false, 5f, 3f, 5f)]
    [InlineData(false, 1f, 3f, 4f)]
    [InlineData(true, 5f, 3f, 0f)]
    public void ATeleportReplacesTheVelocity(bool frozen, float push, float minimalSpeed, float expectedSpeed)
    {
        // A push at or above the minimal speed is used as it is (5 with a minimum of 3 stays 5). A
        // weaker one has the minimum added to it, so 1 with a minimum of 3 gives 4, not 3. A
        // frozen crate ends with no speed at all.
        InteractableObject crate = Place(Vector3.Zero);
        Body body = crate.Rigidbody!;
        crate.SetFreeze(frozen);
        // The upward speed must be gone after the teleport, which shows that the old velocity is
        // replaced and not added to.
        if (!frozen)
            body.Velocity = Vector3.Up * 20f;

        crate.Teleport(Vector3.Right * 50f, Vector3.Forward * push, minimalSpeed);
        // Some steps pass so that the body has settled at its new place and interpolates again;
        // the position tolerance of 0.5 leaves room for the drift of the push meanwhile.
        _engine.RunSteps(4);

        Assert.Equal(0f, Vector3.Distance(Vector3.Forward * expectedSpeed, body.Velocity), 0.01f);
        Assert.Equal(0f, Vector3.Distance(Vector3.Right * 50f, body.Position), 0.5f);
        Assert.Equal((frozen, true), (body.IsKinematic, body.Interpolates));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void EntitiesThatIgnoreEachOtherPassThrough(bool ignored)
    {
        InteractableObject thrown = Place(Vector3.Zero);
        InteractableObject wall = Place(Vector3.Forward * 2f);
        // Frozen so that the thrown crate cannot push it along; otherwise a Z beyond 3 would not
        // tell passing through from shoving.
        wall.Freeze();
        if (ignored)
            thrown.IgnoreOtherInteractable(wall);

        thrown.Rigidbody!.Velocity = Vector3.Forward * 5f;
        // At 5 units per second the crate gets to about Z = 5 if nothing stops it, whereas the
        // wall's near face is at Z = 1.5.
        _engine.Run(1f);

        Assert.Equal(ignored, thrown.Transform.Position.Z > 3f);
    }

    [Fact]
    public void TheSensorOutlinesWhatIsInReachAndForgetsWhatIsGone()
    {
        var reach = new SceneObject("Reach");
        InteractSensor sensor = reach.Add(new InteractSensor
        {
            _sensor = reach.Add(new AreaSensor { Radius = 3f }),
            _outlineMaterial = EntitiesContent.Outline,
            HighlightFoundedObjects = true,
        });
        InteractableObject[] crates = [Place(Vector3.Right * 2f), Place(Vector3.Left * 2f), Place(Vector3.Forward * 2f)];
        // Within reach as well, but not interactable, so it must be absent from the sensor's set.
        Place(Vector3.Up * 2f, Crate with { IsInteractable = false });
        List<InteractableObject?> lost = [];
        sensor.ObjectLost += lost.Add;
        _engine.Run(0.3f);
        Assert.Equal(crates.ToHashSet(), sensor.InteractableObjects.ToHashSet());
        Assert.All(crates, crate => Assert.True(IsOutlined(crate)));

        // The two ways of losing a crate are run one after the other to fix their order in the
        // list: a destroyed crate is reported as null, one that moved away as itself.
        crates[0].DestroySelf();
        _engine.Run(0.3f);
        crates[1].Transform.Position = Vector3.Left * 20f;
        _engine.Run(0.3f);
        Assert.Equal([null, crates[1]], lost);
        Assert.Equal([crates[2]], sensor.InteractableObjects);
        Assert.False(IsOutlined(crates[1]));

        // Deactivating drops what is still in reach at once, without another engine run, and takes
        // the outline off.
        sensor.Deactivate();
        Assert.Empty(sensor.InteractableObjects);
        Assert.False(IsOutlined(crates[2]));
    }

    [Fact]
    public void AnActionHandsTheCharacterBackAndCallsBackOnlyWhenStopped()
    {
        ClipPlayer player = Template.Build(() => Mannequin.Plain.AddTo(new SceneObject("Person")).Transform.Root.SceneObject)
            .Instantiate().GetInChildren<ClipPlayer>()!;
        var jab = CharacterAction.Of(FightClips.Jab);
        // Construct hands over the player and Init follows, both before the first Play.
        jab.Construct(player);
        jab.Init();
        int callbacks = 0;

        jab.Play(() => callbacks++);
        _engine.RunFrames(2);
        Assert.True(jab.IsPlaying);
        // Two seconds outlast the clip, so the action ends by itself and frees layer 0, but its
        // callback is not called.
        _engine.Run(2f);
        Assert.Equal((false, false, 0), (jab.IsPlaying, player.Layer(0).IsPlaying, callbacks));

        jab.PlayOnLayer(player.Layer(1), () => callbacks++);
        jab.Stop();
        // The second Stop finds nothing playing, and the callback count stays at 1.
        jab.Stop();
        Assert.Equal((false, false, 1), (jab.IsPlaying, player.Layer(1).IsPlaying, callbacks));
    }

    [Fact]
    public void APrimitiveKeepsItsOwnMeasuresAndTheIdOfEachMaterial()
    {
        var root = new SceneObject("Primitive");
        MeshVisual visual = root.Add(new MeshVisual { Materials = [null, null] });
        PrimitiveInteractable primitive = root.Add<PrimitiveInteractable>();
        var measures = new Slab { Width = 3f, RotationOffset = Vector3.Up };
        var brick = new Material();

        primitive.InitPrimitiveParams(measures);
        // Changed after the hand-over to prove that the primitive holds a copy: its width stays 3.
        // The copy must also keep the runtime type Slab and the inherited RotationOffset.
        measures.Width = 9f;
        primitive.SetMaterial(1, brick, "brick");

        Slab kept = Assert.IsType<Slab>(primitive.PrimitiveParams);
        Assert.Equal((3f, Vector3.Up), (kept.Width, kept.RotationOffset));
        Assert.Equal(new Material?[] { null, brick }, visual.Materials);
        Assert.Equal(["", "brick"], primitive.MaterialsResourcesID.Values);
    }

    /// <summary>
    /// Builds a fresh template on each call, so crates placed by one test share no template object.
    /// </summary>
    private static InteractableObject Place(Vector3 position, EntityTemplate? template = null) =>
        Template.Build((template ?? Crate).Build).Instantiate(position, Quaternion.Identity).Require<InteractableObject>();

    /// <summary>
    /// One outlined visual anywhere below the entity is enough to count.
    /// </summary>
    private static bool IsOutlined(InteractableObject entity) =>
        entity.GetAllInChildren<MeshVisual>().Exists(visual => visual.Material == EntitiesContent.Outline);

    private sealed class Slab : PrimitiveParams
    {
        public float Width;
    }
}
