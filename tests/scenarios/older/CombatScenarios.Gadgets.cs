/*
 * Tests older weapons and gadgets on characters, a scarecrow, a crate and creatures. Guns are put
 * in the hero's hands with Arm and fired through the hero, or are spawned loose and fired
 * directly, while thrown weapons go through Hurl with a condition that says when they have landed.
 * Effects are read from the target itself, such as its health, balance, detached limbs or the
 * object a spear has pierced. Some settings and blast reactors are set by hand, and those must be
 * in place before the shot or explosion that uses them.
 */
namespace Tarnwick.Scenarios.Older;

using Game.DismembermentSystem;
using Game.ExplodeableSystem;
using Game.InteractiveSystem;
using Game.WeaponSystem;
using Tarnwick.Data.Older;

public sealed partial class CombatScenarios
{
    [Scenario("older-gadgets")]
    public void EachGadgetWorksOnWhoeverStandsInFront()
    {
        (Game.Older.ResourceEntity Gun, Func<RagdollCharacterController, bool> HasWorked)[] gadgets =
        [
            (OlderWeapons.GravityGun, victim => !victim.IsBalanced && !victim.PuppetBehaviour.CanGetUp),
            (OlderWeapons.Taser, victim => !victim.IsBalanced && !victim.PuppetBehaviour.CanGetUp),
            (OlderWeapons.Minigun, victim => HealthOf(victim) < 100),
            (OlderWeapons.Railgun, victim => victim.IsHealthEnded),
            (OlderWeapons.Carbine, victim => HealthOf(victim) < 100),
            (OlderWeapons.Shredder, victim => HealthOf(victim) < 100),
            (OlderWeapons.DartGun, victim => victim.BaseHeadScale > 1.5f),
            (OlderWeapons.BalloonGun, victim => victim.Puppet.PinWeight < 1f),
        ];
        // Each gadget gets a new victim and both are destroyed at the end of the round, so an
        // effect cannot carry over to the next gun.
        foreach ((Game.Older.ResourceEntity gun, Func<RagdollCharacterController, bool> hasWorked) in gadgets)
        {
            RagdollCharacterController victim = Victim(ahead: 3f);
            InteractableObject held = Arm(gun, victim);
            _hero.Shot();
            _game.RunUntil(() => hasWorked(victim), seconds: 1f, what: gun.ResourceName);
            // The trigger is still held for this quarter second, so the picture shows the gadget
            // at work.
            _game.Run(0.25f);
            _game.Picture(gun.ResourceName.Replace(' ', '-'));
            _hero.StopShooting();
            // The gravity gun and the taser keep their victim from getting up only while they are
            // in use. Once shooting stops, each victim must be able to rise again, unless it is
            // dead.
            Assert.True(victim.IsHealthEnded || victim.PuppetBehaviour.CanGetUp, gun.ResourceName);
            held.Destroy();
            victim.SceneObject.Destroy();
        }
    }

    [Scenario("older-scarecrow")]
    public void TheShredderWearsAScarecrowsHeadLoose()
    {
        InteractableObject scarecrow = _game.SpawnProp(OlderWeapons.Scarecrow, Spot + Vector3.Forward * 2.5f);
        OldLimb head = scarecrow.GetAllInChildren<OldLimb>().Single(limb => limb.BodyPart == BodyPart.Head);
        RaycastFirearm shredder = Arm(OlderWeapons.Shredder, head.Transform).Require<RaycastFirearm>();
        Assert.InRange(head.Transform.Position.Y, 1.55f, 1.75f);
        for (int shot = 1; shot <= 3; shot++)
        {
            // The muzzle and the aim are worked out again for each shot, because the head may have
            // moved after the last hit.
            Vector3 muzzle = shredder._projectilePosition.Position;
            shredder.TryShot(muzzle, (head.Transform.Position - muzzle).Normalized);
            // The head must hold through the first and second shot and come off at the third,
            // neither sooner nor later.
            Assert.Equal(shot == 3, head.Detached);
            _game.Run(0.1f);
        }

        _game.Run(1f);
        _game.Picture("beheaded");
        // When the head comes off, the other limbs must not stay hanging: after a second each lies
        // within 0.4 units of it.
        Assert.All(
            scarecrow.GetAllInChildren<OldLimb>().Where(limb => limb != head),
            arm => Assert.InRange(Vector3.Distance(arm.Transform.Position, head.Transform.Position), 0f, 0.4f));
    }

    /// <summary>These are settings and parts that no template has.</summary>
    [Fact]
    public void TheShootingLoopTheBoxSweepAndTheSpareBlastReactorsWork()
    {
        RagdollCharacterController victim = Victim(ahead: 9f);
        RaycastFirearm shredder = _game.SpawnProp(OlderWeapons.Shredder, Spot + Vector3.Left * 9f).Require<RaycastFirearm>();
        int shots = 0;
        shredder._fired.Invoked += () => shots++;
        _game.Watch(Spot + Vector3.Up * 5f, Spot + new Vector3(0f, 9f, 1f));
        shredder.StartShooting();
        _game.Run(0.5f);
        shredder.StopShooting();
        _game.Run(0.5f);
        // Three shots have to fall within the first half second. The second half second, after
        // StopShooting, must add none.
        Assert.Equal(3, shots);

        MeleeWeapon bat =
            _game.SpawnProp(OlderWeapons.Bat, victim.Puppet.Position + Vector3.Down).GetInteractive<Game.WeaponSystem.MeleeWeapon>()!;
        (bat._test, bat._testLayer) = (true, Data.Entities.GameLayers.Bones);
        // The same swing from the same place misses at the length the template gives and hits once
        // the length is 2, so the length of the sweep is what decides.
        Assert.False(bat.Hit(null));
        bat._testLength = 2f;
        Assert.True(bat.Hit(null));

        OldLimb straw = _game.SpawnProp(OlderWeapons.Scarecrow, victim.Puppet.Position + Vector3.Right * 3f).GetInChildren<OldLimb>()!;
        // The mine lies halfway between the victim and the scarecrow, 1.5 units from each, well
        // inside the 3 units given to the reactors below.
        SceneObject mine = _game.SpawnProp(OlderWeapons.Mine, victim.Puppet.Position + Vector3.Right * 1.5f).SceneObject;
        ExplosiveCharge charge = mine.Require<Game.ExplodeableSystem.ExplosiveCharge>();
        var gore = new Game.ExplosionSystem.GoreCharacterBody { _distance = 3f };
        // The reactors are attached to the charge by Init, so this has to come before Explode for
        // them to take part in the blast.
        gore.Init(charge._explosion);
        mine.Add(new Game.ExplodeableSystem.ExplodeDecalPainter { _paintDistance = 3f }).Init(charge);
        mine.Add(new Game.ExplodeableSystem.ExplodeDeformer { _deformParameters = new DeformParameters() }).Init(charge);
        int dents = 0;
        straw.DeformSignal += (_, _) => dents++;
        charge.Explode();
        // No game time runs after Explode, so the reactors must do their work during the call: one
        // victim caught and one dent in the straw.
        Assert.Equal((victim, 1), (Assert.Single(gore.Caught), dents));
        Assert.False(victim.CharacterAppearance.CurentSkins![0].IsActive);
    }

    [Fact]
    public void ThrownWeaponsStickAndAMineFells()
    {
        RagdollCharacterController speared = Victim(ahead: 3f), blown = Victim(ahead: 9f);
        InteractableObject creature = _game.SpawnProp(OlderCreatures.SudsSawyer, Spot + Vector3.Forward * 20f);
        Hurl(OlderWeapons.Plunger, creature.Require<Skibidi>().TargetAimRoot, _ => creature.Require<Skibidi>().IsHealthEnded);
        // The spear counts as landed when it reports a pierced object, not merely when it touches
        // something.
        Hurl(OlderWeapons.Spear, speared.TargetAimRoot, spear => spear.GetInteractive<IPiercer>()!.PiercedObject is not null);
        Assert.InRange(HealthOf(speared), 0, 80);
        InteractableObject crate = _game.SpawnProp(OlderProps.Crate, Spot + Vector3.Forward * 15f);
        // In a crate the spear must become a child of it, so that it moves along with the crate
        // from then on.
        Hurl(OlderWeapons.Spear, crate.GetInChildren<SimplePirceable>()!.Transform, spear => spear.Transform.Parent == crate.Transform);
        Hurl(OlderWeapons.Mine, blown.Puppet.Hips.Transform, _ => HealthOf(blown) < 100);
        Assert.False(blown.IsBalanced);
    }
}
