/*
 * Follows harm from its source to its result: changes of health, hard collisions, hits passed
 * through reactors, wounds painted on the skin and limbs coming off. The health table needs no
 * simulation, while the other tests build objects by hand and step the engine until physics or the
 * ragdoll has done its part. Person supplies a ragdoll figure where one is needed, and Fist stands
 * in as the source of hits.
 */
namespace Tarnwick.Gameplay.Tests;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Infrastructure.Systems.HitSystem.Reactors;
using Game.DamageSystem;
using Game.HitReactionSystem;
using Tarnwick.Data.People;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Painting;
using Tarnwick.Toolkit.Ragdolls;

public sealed class DamageTests : IDisposable
{
    /// <summary>
    /// Attribute arguments must be constants, so the rows of HealthChanges name a change and this
    /// table turns the name into the call.
    /// </summary>
    private static readonly Dictionary<string, Action<HealthContainer>> Changes = new()
    {
        ["take 25"] = health => health.DecreaseHealthCount(25),
        ["take -20"] = health => health.DecreaseHealthCount(-20),
        ["take infinity"] = health => health.DecreaseHealthCount(Damage.ToPoints(float.PositiveInfinity)),
        ["take -infinity"] = health => health.DecreaseHealthCount(Damage.ToPoints(float.NegativeInfinity)),
        ["take NaN"] = health => health.DecreaseHealthCount(Damage.ToPoints(float.NaN)),
        ["give 50"] = health => health.IncreaseHealthCount(50),
        ["scale 1.5"] = health => health.ScaleHealthCount(1.5f),
        ["end"] = health => health.EndHealth(),
        ["force end"] = health => health.ForceEndHealth(),
    };

    private readonly TestEngine _engine = TestEngine.Start();

    public void Dispose() => _engine.Dispose();

    /// <summary>
    /// Results are held between 0 and the maximum of 100: 10 - 25 gives 0, and 500 - 25 = 475 gives
    /// 100. NaN takes nothing yet still raises the decrease. Scaling is not capped and raises no
    /// event: 77 * 1.5 = 115.5 becomes 116. An immortal container ignores damage and a plain end,
    /// but not a forced one. Health that is already 0 ignores further damage.
    /// </summary>
    [Theory]
    [InlineData(10, false, "take 25", 0, "decreased ended")]
    [InlineData(0, false, "take 25", 0, "")]
    [InlineData(500, false, "take 25", 100, "decreased")]
    [InlineData(90, false, "take -20", 100, "decreased")]
    [InlineData(90, false, "take infinity", 0, "decreased ended")]
    [InlineData(90, false, "take -infinity", 100, "decreased")]
    [InlineData(90, false, "take NaN", 90, "decreased")]
    [InlineData(90, false, "give 50", 100, "increased restored")]
    [InlineData(0, false, "give 50", 50, "increased")]
    [InlineData(77, false, "scale 1.5", 116, "")]
    [InlineData(10, true, "take 25", 10, "")]
    [InlineData(10, true, "end", 10, "")]
    [InlineData(10, true, "force end", 0, "decreased ended")]
    public void HealthChanges(int start, bool immortal, string change, int expected, string expectedEvents)
    {
        var health = new HealthContainer { _healthParameters = new() { _maxHealth = 100 }, _curentHealth = start, Immortal = immortal };
        List<string> events = [];
        health.OnHealthDecreased += (_, _) => events.Add("decreased");
        health.OnHealthEnded += (_, _) => events.Add("ended");
        health.OnHealthIncreased += (_, _) => events.Add("increased");
        health.OnHealthRestored += (_, _) => events.Add("restored");

        Changes[change](health);

        // The events are joined in the order they were raised, so a row also fixes that the
        // decrease comes before the end.
        Assert.Equal((expected, expectedEvents), (health.CurentHealth, string.Join(' ', events)));
    }

    /// <summary>
    /// Speed 12 breaks the fragile thing and speed 3 does not, so the limit lies between them. The
    /// last row shows that the flag is needed as well as the speed.
    /// </summary>
    [Theory]
    [InlineData(true, 12f, true)]
    [InlineData(true, 3f, false)]
    [InlineData(false, 12f, false)]
    public void OnlyAHardCollisionBreaksAFragileThing(bool fragile, float speed, bool breaks)
    {
        // The floor is close beneath the thing, so even the slow fall reaches it within the 0.3
        // seconds, and gravity adds little to the starting speed.
        new SceneObject("Floor").Add(new BoxCollider { Center = Vector3.Down * 1.1f });
        var thing = new SceneObject("Thing");
        thing.Add<SphereCollider>();
        thing.Add(new Body { Mass = 100f }).Velocity = Vector3.Down * speed;
        HealthContainer health = thing.Add(new HealthContainer { _healthParameters = new() { _maxHealth = 9 }, _curentHealth = 9 });
        thing.Add(new DamageApplyer { _killAfterCollision = fragile });

        _engine.Run(0.3f);

        Assert.Equal(breaks, health.IsHealthEnded);
    }

    [Fact]
    public void ReactorsHurtStunAndFellWhatIsStruckUntilTheyAreDisposed()
    {
        RagdollRig rig = Person().GetInChildren<RagdollRig>()!;
        // The rig has to be ready before its anchor and colliders are used.
        _engine.RunUntil(() => rig.IsReady);
        Collider hips = rig.Anchor.Colliders[0];
        List<string> felt = [];
        // The damage is set to 12.7 but arrives as 12 points, so the fraction is cut off and not
        // rounded.
        hips.SceneObject.Add<DamageSender>().DamageTaken += (damage, _) => felt.Add($"{damage.Points} {damage.DamageType}");
        hips.SceneObject.Add<HitSender>().Hitted += (_, _) => felt.Add("stun");
        var fist = new Fist();
        List<HitReactor> reactors =
            [new DealDamageAfterHit { _damageParameters = new() { _damageCount = 12.7f } }, new StunAfterHit(), new KnockoutAfterHit()];
        var hit = new HitData(HitForce.Strong, hips.Transform.Position, Vector3.Forward, hips, fist);

        reactors.ForEach(reactor => reactor.Init(fist));
        fist.DoHit(hit);
        // Init attaches the reactors to the fist and Dispose must detach them. The same hit is
        // sent once more, and a reactor still listening would add a third entry to felt.
        reactors.ForEach(reactor => reactor.Dispose());
        fist.DoHit(hit);

        Assert.Equal(["12 None", "stun"], felt);
        Assert.True(rig.IsDown);
    }

    [Fact]
    public void WoundsReachTheSkinAlsoAfterTheBodyWasPutAway()
    {
        SceneObject person = Person();
        RagdollRig rig = person.GetInChildren<RagdollRig>()!;
        SkinnedVisual skin = person.GetInChildren<SkinnedVisual>()!;
        skin.SceneObject.Add<PaintSurface>();
        InjuryDrawer drawer =
            person.Add(new InjuryDrawer { _ragdollAnimator = rig, _paintableMeshes = [skin.SceneObject.Add<PaintableMesh>()] });
        _engine.Run(0.2f);
        // Switching the drawer off and on must leave it listening exactly once. A lost
        // subscription would give no mark, a doubled one two marks for a single wound.
        drawer.IsEnabled = false;
        drawer.IsEnabled = true;
        Body chest = rig.Bone(HumanBone.Chest)!.Body;

        // The Metall paint is there to be ignored; Skin is the one that must leave the mark.
        foreach (PaintMaterialType material in (PaintMaterialType[])[PaintMaterialType.Metall, PaintMaterialType.Skin])
        {
            Vector3 front = chest.Position + Vector3.Forward * 0.12f;
            chest.Require<IPaintable>().Paint(new PaintData(material, [new PaintBrush(Color.White, 0.1f)], front, Vector3.Back));
        }

        Assert.Equal(1, skin.Paint.Marks.Length);
    }

    [Fact]
    public void ABodyPartComesOffOnceAndIsHardToSpinWhileFast()
    {
        var bone = new SceneObject("Forearm");
        bone.Add(new SphereCollider { Radius = 0.1f });
        Body body = bone.Add(new Body { UsesGravity = false });
        Limb part = bone.Add<Limb>();
        // Read before the part is detached or moving, to serve as the value that must return at
        // low speed.
        Vector3 inertia = body.Inertia;
        List<bool> detachedWhenSignalled = [];
        // The handler notes the flag at the moment of the signal. One false entry after two calls
        // means that the signal precedes the change of Detached and that a repeated Detach is
        // silent.
        part.DetachSignal += (detachable, _) => detachedWhenSignalled.Add(detachable.Detached);

        part.Detach(DetachType.Cut);
        part.Detach(DetachType.Cut);
        Assert.Equal([false], detachedWhenSignalled);

        // The two speeds lie just either side of 8. Above it the inertia becomes 4.2 on all axes,
        // and the slower pass, coming second, shows that the former inertia is restored. Gravity
        // is off so that it cannot shift the speed across the limit.
        foreach ((float speed, Vector3 expected) in ((float, Vector3)[])[(8.1f, new Vector3(4.2f)), (7.9f, inertia)])
        {
            body.Velocity = Vector3.Up * speed;
            _engine.RunSteps();
            Assert.Equal(expected, body.Inertia);
        }
    }

    /// <summary>
    /// The figure is assembled as a template and the tests receive an instance of it, not the
    /// object built here.
    /// </summary>
    private static SceneObject Person() => Template.Build(() =>
    {
        var root = new SceneObject("Person") { Layer = Layers.Character };
        PersonRagdoll.AddTo(root, Mannequin.Plain.AddTo(root));
        return root;
    }).Instantiate();

    private sealed class Fist : IHitter
    {
        public event Action<HitData>? Hit;

        public void DoHit(HitData hitData) => Hit?.Invoke(hitData);
    }
}
