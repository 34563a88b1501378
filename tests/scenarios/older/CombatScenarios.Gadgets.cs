namespace Tarnwick.Scenarios.Older;

using Game.DismembermentSystem;
using Game.InteractiveSystem;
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
        foreach ((Game.Older.ResourceEntity gun, Func<RagdollCharacterController, bool> hasWorked) in gadgets)
        {
            RagdollCharacterController victim = Victim(ahead: 3f);
            InteractableObject held = Arm(gun, victim);
            _hero.Shot();
            _game.RunUntil(() => hasWorked(victim), seconds: 1f, what: gun.ResourceName);
            _game.Run(0.25f);
            _game.Picture(gun.ResourceName.Replace(' ', '-'));
            _hero.StopShooting();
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
        var shredder = Arm(OlderWeapons.Shredder, head.Transform).Require<RaycastFirearm>();
        Assert.InRange(head.Transform.Position.Y, 1.55f, 1.75f);
        for (int shot = 1; shot <= 3; shot++)
        {
            Vector3 muzzle = shredder._projectilePosition.Position;
            shredder.TryShot(muzzle, (head.Transform.Position - muzzle).Normalized);
            Assert.Equal(shot == 3, head.Detached);
            _game.Run(0.1f);
        }

        _game.Run(0.2f);
        _game.Picture("beheaded");
    }

    [Fact]
    public void ThrownWeaponsStickAndAMineFells()
    {
        RagdollCharacterController speared = Victim(ahead: 3f), blown = Victim(ahead: 9f);
        InteractableObject creature = _game.SpawnProp(OlderCreatures.SudsSawyer, Spot + Vector3.Forward * 20f);
        Hurl(OlderWeapons.Plunger, creature.Require<Skibidi>().TargetAimRoot, _ => creature.Require<Skibidi>().IsHealthEnded);
        Hurl(OlderWeapons.Spear, speared.TargetAimRoot, spear => spear.GetInteractive<IPiercer>()!.PiercedObject is not null);
        Assert.InRange(HealthOf(speared), 0, 80);
        Hurl(OlderWeapons.Mine, blown.Puppet.Hips.Transform, _ => HealthOf(blown) < 100);
        Assert.False(blown.IsBalanced);
    }
}
