/*
 * Fires the explosive launchers, and a few altered pistols, on a shooting range and checks what
 * the blasts do to people, creatures, walls and props. Each test starts its own range, readies a
 * weapon, places targets relative to the player and then fires and runs the game until something
 * happens or a time limit is reached. The picture scenarios follow a shot in stages, so their run
 * times are part of the check. InFlight finds a missile by the capability it carries, and Greatest
 * samples a value while the game runs.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.Entities.Creature.Base;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Core.Systems.InteractableSystem.BFG;
using Tarnwick.Data.Building;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Creatures;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Props;
using Tarnwick.Data.Weapons;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Capabilities = Game.InteractiveSystem;

public sealed class LauncherScenarios
{
    [Scenario("blast-rocket")]
    public void ARocketLiftsAndTearsACrowdSetsOffBarrelsOneAfterAnotherAndShakesTheView()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        game.Ready<RangeWeapon>(ExplosivesContent.RocketLauncher);
        // Integer division and remainder make two rows of three. Person 1 is the middle of the
        // front row, 14 ahead and 0 to the right; person 4 stands 1.6 behind.
        Humanoid[] crowd =
            [.. Enumerable.Range(0, 6).Select(i => game.Bystander(game.Ahead(14f + i / 3 * 1.6f, right: i % 3 * 1.3f - 1.3f)))];
        InteractableObject[] barrels =
            [.. Enumerable.Range(1, 3).Select(i => game.Spawn(Hazards.Barrel, game.Ahead(14f, right: i * 3.2f)))];
        List<int> bangs = [];
        // The frame number of every explosion is kept, so that the check at the end can tell a
        // chain from a single common bang.
        Array.ForEach(barrels, barrel => barrel.Destroyed += _ => bangs.Add(Clock.Frame));

        game.FireAt(crowd[1].PlaceOf(HumanBone.Hips) + Vector3.Down * 0.4f);
        game.Run(0.12f);
        game.Picture("1-flying");
        // The resting view is recorded while the rocket is still flying, because the shake is
        // measured as distance from it.
        Vector3 calm = game.View.Position;
        game.RunUntil(() => crowd[1].IsDead, seconds: 1f);
        float jolt = Greatest(game, 0.12f, () => Vector3.Distance(game.View.Position, calm));
        game.Picture("2-burst");
        game.Run(0.3f);
        game.Picture("3-chain");
        // This call also moves the game on by half a second, so the order of measurements and
        // pictures cannot be changed freely.
        float lift = Greatest(game, 0.5f, () => crowd.Max(person => person.PlaceOf(HumanBone.Hips).Y));
        game.Picture("4-thrown");
        game.Run(1.5f);
        game.Picture("5-smoke");

        Assert.InRange(jolt, 0.05f, 0.6f);
        Assert.InRange(lift, 2.5f, 20f);
        Assert.Contains(crowd.SelectMany(person => person.InjuryLimbs), limb => limb.Detached);
        // Three different frames mean that all three barrels went off and that no two did so
        // together.
        Assert.Equal(barrels.Length, bangs.Distinct().Count());
        Assert.Equal(Humanoid.ReferenceHealth, game.Player.Health());
    }

    [Scenario("blast-wall")]
    public void ARocketIntoTheLowerWallBringsTheUpperDown()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        game.Ready<RangeWeapon>(ExplosivesContent.RocketLauncher);
        BuildingPart[] walls =
            [.. Enumerable.Range(0, 3)
                .Select(storey => game.Spawn<BuildingPart>(Blocks.BrickWall, game.Ahead(14f) + Vector3.Up * 3f * storey))];

        game.FireAt(walls[0].Transform.Position + Vector3.Up * 0.5f);
        game.RunUntil(() => walls[0].IsDemolished, seconds: 1f);
        // Checked at the moment the lowest wall breaks: the top one must already be loose yet
        // still whole, so that it is the fall that finishes it and not the rocket.
        Assert.True(walls[2] is { IsDynamic: true, IsDemolished: false });
        game.Run(0.9f);
        game.Picture("falling");
        game.RunUntil(() => walls.All(wall => wall.IsDemolished));
    }

    [Scenario("blast-guided")]
    public void TheGuidedMissileLocksOnClimbsAndDivesOnItsTarget()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        JavelinWeapon launcher = game.Ready<JavelinWeapon>(ExplosivesContent.Javelin);
        Assert.True(!launcher.LockOnIsSuccess && game.Sees("Seeking"));
        Humanoid victim = game.Bystander(game.Ahead(32f, right: 6f));
        // The crate stands exactly halfway on the straight line to the victim, at 16 and 3 against
        // 32 and 6, so a missile that flew flat along the ground would meet it.
        game.Spawn(Breakables.Crate, game.Ahead(16f, right: 3f));

        game.AimAt(victim.PlaceOf(HumanBone.Hips));
        Assert.Same(victim, launcher.LockOnAimTargetFrame?.Target);
        Assert.True(launcher.LockOnSuccessAudioSource.IsPlaying && game.Sees("Locked on"));
        game.Picture("1-locked");

        game.Press(MouseButton.Left);
        JavelinProjectile missile = InFlight<JavelinProjectile>();
        // The view leaves the target after launch, and the missile must still find it.
        game.Look(pitch: -12f);
        game.Run(0.9f);
        game.Picture("2-climbing");
        (float height, float slope) = (0f, 0f);
        game.RunUntil(() =>
        {
            // Readings stop once the missile's body is gone. What remains is the greatest height
            // and the last slope before the hit; for a unit direction, -0.6 is a dive of about 37
            // degrees.
            if (missile.Rigidbody.IsAlive())
                (height, slope) = (MathF.Max(height, missile.Position.Y), missile.ForwardDirection.Y);
            return victim.IsDead;
        }, seconds: 4f);
        game.Run(0.15f);
        game.Picture("3-struck");
        Assert.InRange(height, 12f, 22f);
        Assert.InRange(slope, -1f, -0.6f);
    }

    [Scenario("blast-energy")]
    public void TheEnergyMissileBurstsWhatItPassesAndSparesItsShooter()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        game.Ready<RangeWeapon>(ExplosivesContent.EnergyCannon);
        Humanoid[] passed = [game.Bystander(game.Ahead(7f, right: -2.5f)), game.Bystander(game.Ahead(8f, right: 3f))];
        // This bystander is level with the second victim but 8 to the side, and must survive;
        // together they bound the reach of the missile from both sides.
        Humanoid aside = game.Bystander(game.Ahead(8f, right: 8f));
        Creature beast = game.Spawn<Creature>(CreaturesContent.Gnasher, game.Ahead(12f, right: 3.5f));
        BuildingPart wall = game.Spawn<BuildingPart>(Blocks.WoodWall, game.Ahead(13f, right: -4f));

        game.FireAt(game.Ahead(40f) + Vector3.Up * 1.5f);
        BFGMissile missile = Scene.FindAll<BFGMissile>().Single();
        game.Run(0.65f);
        game.Picture("1-beams");
        // At this point the missile has been flying for 0.65 seconds and nobody may be dead yet,
        // so the deaths checked later belong to the burst and not to the launch.
        Assert.DoesNotContain(passed, person => person.IsDead);
        game.Run(0.6f);
        game.Picture("2-burst");
        game.RunUntil(() => !missile.IsAlive(), seconds: 3f);
        game.Run(0.2f);
        game.Picture("3-end");

        Assert.All(passed, person => Assert.True(person.IsDead));
        Assert.True(beast.IsHealthEnded && wall.IsDemolished && !aside.IsDead);
        Assert.Equal(Humanoid.ReferenceHealth, game.Player.Health());
    }

    /// <summary>
    /// Removes both the target and the launcher while the missile is in the air, for each of three
    /// kinds. The wait at the end of a round also matters for the next one, where Single would fail
    /// if an old missile were still there.
    /// </summary>
    [Fact]
    public void MissilesOutliveTheirTargetAndTheirLauncherWithoutAnError()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        foreach (WeaponEntity kind in new[] { ExplosivesContent.Javelin, ExplosivesContent.EnergyCannon, ExplosivesContent.RocketLauncher })
        {
            RangeWeapon launcher = game.Ready<RangeWeapon>(kind);
            Humanoid victim = game.Bystander(game.Ahead(kind == ExplosivesContent.EnergyCannon ? 5f : 30f, right: 1f));
            game.FireAt(game.Ahead(30f, right: 1f) + Vector3.Up * 1.4f);
            game.Run(0.2f);
            Capabilities.InteractableObject missile = Scene.FindAll<Capabilities.InteractableObject>()
                .Single(root => root.HasInteractive<Game.ExplosionSystem.IExplodeable>());

            victim.DestroySelf();
            launcher.DestroySelf();
            game.RunUntil(() => !missile.IsAlive(), seconds: 6f);
        }
    }

    [Fact]
    public void BulletsExplodeOnlyWhileTheGunIsScaledUpFourfold()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        RangeWeapon pistol = game.Ready<RangeWeapon>(Firearms.Pistol);
        float previous = 1f;
        // The value 3.99 pins the limit at 4 from below. Returning to 1 and then to 4 again shows
        // that the explosive effect can be switched off and back on.
        foreach ((float scale, bool explodes) in new[] { (3.99f, false), (1f, false), (4f, true), (1f, false), (4f, true) })
        {
            // The scaling arguments need the scale before the change as well, so it is carried
            // from round to round, starting at 1.
            pistol.ApplyScale(ScalableApplyScaleArgs.Make(scale, previous));
            previous = scale;
            // The vase stands 1.2 beside the line of fire, so a plain bullet passes it and only a
            // blast can break it.
            InteractableObject vase = game.Spawn(Breakables.Vase, game.Ahead(20f, right: 1.2f));
            game.FireAt(game.Ahead(20f));
            Assert.Equal(explodes, ((IDemolishionable)vase).IsDemolished);
            vase.DestroySelf();
        }
    }

    [Fact]
    public void AGunCanFireAPersonOfTheCatalogueWhoFliesOffLimp()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        RangeWeapon pistol = game.Ready<RangeWeapon>(Firearms.Pistol);
        var source = new EntitySource();
        source.Construct(game.Service<EntityFactory>());
        var cannon = new CreateEntityProjectileAfterShot
        {
            _source = source,
            _resourceID = CharactersContent.Builder.ID,
            _offset = Vector3.Forward * 2f,
        };
        Humanoid? fired = null;
        // The handler has to be in place before the shot, as it is the only way the test gets hold
        // of the person fired.
        cannon.EntityCreated += entity => fired = (Humanoid)entity;
        cannon.Init(pistol);

        game.FireAt(game.Ahead(20f) + Vector3.Up * 8f);
        game.RunUntil(() => fired is not null, seconds: 1f);
        game.Run(0.5f);

        Assert.InRange(Vector3.Distance(fired!.PlaceOf(HumanBone.Hips), game.PlayerPosition), 16f, 26f);
    }

    /// <summary>
    /// Exactly one missile with the capability must be in the scene: none or several make Single
    /// throw. OfType drops the roots that yield null.
    /// </summary>
    private static T InFlight<T>() where T : class =>
        Scene.FindAll<Capabilities.InteractableObject>().Select(root => root.GetInteractive<T>()).OfType<T>().Single();

    /// <summary>
    /// Runs the game frame by frame and returns the highest reading taken after a frame; the state
    /// before the first frame is not read. The number of frames is rounded down, so 0.5 seconds at
    /// 0.02 a frame gives 25. A time shorter than one frame leaves nothing to compare, and Max
    /// throws.
    /// </summary>
    private static float Greatest(PlayedGame game, float seconds, Func<float> measure) =>
        Enumerable.Range(0, (int)(seconds / game.FrameLength)).Max(_ =>
        {
            game.RunFrames();
            return measure();
        });
}
