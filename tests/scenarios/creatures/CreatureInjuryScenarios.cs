/*
 * Hurts a Gnasher in different ways and checks what becomes of its limbs, its health and its death
 * events. Two kinds of death are kept apart throughout: IsRagdollDead, which losing limbs can
 * bring about, and IsHealthEnded, which needs the health to run out. Calm supplies an initialized
 * creature with its graph stopped, and PartOf finds the part to cut or hit by bone name. The
 * shooting scenarios spawn their own target, because there the player has to aim and fire.
 */
namespace Tarnwick.Scenarios.Creatures;

using CodeBase.Gameplay.Entities.Creature.Base;
using Core.Systems.InteractableSystem;
using Game.DamageSystem;
using Tarnwick.Data.Creatures;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Weapons;
using Tarnwick.Engine.Input;
using Tarnwick.Toolkit.Graphs;

public sealed class CreatureInjuryScenarios
{
    private static readonly Vector3 Field = new(0f, 0f, -70f);

    [Scenario("creatures-gore")]
    public void ACreatureLosesLimbsBleedsOutAndDiesWithTheLast()
    {
        using var game = PlayedGame.StartIn();
        Creature gnasher = Calm(game);
        game.Watch(Field + new Vector3(4f, 6f, -3f), Field + Vector3.Up * 0.8f);
        PartOf(gnasher, "shin_r").Detach(DetachType.Cut);
        PartOf(gnasher, "tail_mid").Detach(DetachType.Cut);
        game.Run(2f);
        game.Picture("maimed");
        // A limb goes by another name than the bone that was cut: shin_r counts towards thigh_r
        // and tail_mid towards tail. The comparison also fixes the order, which is that of
        // InjuryLimbs.
        Assert.Equal(["thigh_r", "tail"], gnasher.InjuryLimbs.Where(limb => limb.Detached).Select(limb => limb.Name));
        Assert.False(gnasher.IsRagdollDead);

        game.Run(11f);
        Assert.True(gnasher.IsRagdollDead && !gnasher.IsHealthEnded);

        int deaths = 0;
        // Counting starts after the creature has bled out, so the one death expected must be
        // raised by DetachAll or ForceKill, and not by both.
        gnasher.Dead += () => deaths++;
        gnasher.DetachAll();
        gnasher.ForceKill();
        game.Run(1f);
        game.Picture("in-pieces");
        Assert.Equal(1, deaths);
    }

    [Scenario("creatures-shot")]
    public void ThePlayerShootsAChargingPredatorDead()
    {
        using var game = PlayedGame.StartIn();
        game.PickUp(Firearms.Rifle);
        Creature gnasher = game.Spawn<Creature>(CreaturesContent.Gnasher, game.Ahead(14f), yaw: 180f);
        game.Press(Key.V);
        game.Run(1f);
        // Thirty bursts of half a second cap the fire at 15 seconds. The aim is taken afresh
        // before each burst, as the target keeps moving.
        for (int burst = 0; burst < 30 && !gnasher.IsHealthEnded; burst++)
        {
            game.LookAt(gnasher.PositionToAimAt());
            game.Hold(MouseButton.Left, seconds: 0.5f);
        }

        game.Picture("dead");
        Assert.True(gnasher.IsHealthEnded);
        Assert.False(game.Player.IsDead);
    }

    [Theory]
    [InlineData("Sword", 2.4f)]
    [InlineData("Shotgun", 3f)]
    [InlineData("Sniper", 8f)]
    [InlineData("Rocket", 14f)]
    public void ThePlayersWeaponsTakeLimbsOff(string weapon, float distance)
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        if (weapon == "Sword")
            game.PickUp<MeleeWeapon>(MeleeWeapons.Sword);
        else
            game.Ready<RangeWeapon>(
                weapon switch { "Shotgun" => Firearms.Shotgun, "Sniper" => Firearms.SniperRifle, _ => ExplosivesContent.RocketLauncher });
        game.Hold(Key.W, seconds: 0.5f);
        game.Run(0.6f);
        // Not straight ahead, where a beast of its weight would fall on the player.
        Creature gnasher = game.Spawn<Creature>(CreaturesContent.Gnasher, game.Ahead(distance, right: 0.8f));
        gnasher.Require<GraphOwner>().Stop();
        game.Run(0.5f);

        // Up to three blows, ending early once a limb is off. The shin's bounds are read again for
        // each blow, because the one before may have moved the leg.
        for (int blow = 0; blow < 3 && !gnasher.InjuryLimbs.Any(limb => limb.Detached); blow++)
        {
            game.FireAt(PartOf(gnasher, "shin_r").RagdollBone.Colliders[0].Bounds.Center);
            game.Run(1.5f);
        }

        Assert.Contains(gnasher.InjuryLimbs, limb => limb.Detached);
    }

    [Fact]
    public void DamageIsTruncatedOutlastsBeingSwitchedOffAndStopsAtDeath()
    {
        using var game = PlayedGame.StartIn();
        Creature gnasher = Calm(game);
        HealthContainer health = gnasher.Require<HealthContainer>();
        int reports = 0;
        gnasher.DamageTaken += _ => reports++;
        gnasher.Deactivate();
        gnasher.Activate();
        PartOf(gnasher, "hips").TakeDamage(new Damage(9.9f));
        // Damage of 9.9 costs 9 whole points, where rounding would cost 10. The single report
        // shows that the subscription made before Deactivate still works after Activate.
        Assert.Equal((health.MaxHealth - 9, 1), (health.CurentHealth, reports));

        health.Immortal = true;
        gnasher.ForceKill();
        // An immortal creature still reports the killing blow, which makes two reports, but its
        // health does not end.
        Assert.Equal((false, 2), (gnasher.IsHealthEnded, reports));

        health.Immortal = false;
        gnasher.Explode(5000f);
        PartOf(gnasher, "hips").TakeDamage(new Damage(1f));
        // The explosion is the third report. The point of damage that follows finds a dead
        // creature and must not add a fourth.
        Assert.Equal((true, 3), (gnasher.IsRagdollDead, reports));
    }

    [Fact]
    public void ALimbWithoutRagdollBonesOnlyWarnsAndALostHeadSparesTheHealth()
    {
        using var game = PlayedGame.StartIn();
        Creature gnasher = Calm(game);
        // This limb is made up on the spot: its one transform is the creature's root, which has no
        // ragdoll bone. IsHead makes its loss deadly all the same, without touching the health.
        gnasher.DetachLimb(new InjuryLimb { Name = "ghost", IsHead = true, BoneTransforms = [gnasher.Transform] });

        Assert.Equal(1, game.CountLines("Ragdoll bone not found for limb ghost"));
        Assert.True(gnasher.IsRagdollDead && !gnasher.IsHealthEnded);
    }

    private static Creature Calm(PlayedGame game)
    {
        Creature creature = game.Spawn<Creature>(CreaturesContent.Gnasher, Field);
        creature.Require<GraphOwner>().Stop();
        game.RunUntil(() => creature.IsInitialized);
        return creature;
    }

    /// <summary>
    /// Single throws if no bone has the name or if several do, so a misspelt name fails here and
    /// not in a later check.
    /// </summary>
    private static LimbPart PartOf(Creature creature, string bone) =>
        creature.RagdollAnimator.Bones.Single(candidate => candidate.Source.Name == bone).Require<LimbPart>();
}
