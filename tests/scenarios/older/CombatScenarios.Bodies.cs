/*
 * Tests what wounds, falls and syringes do to the bodies of older characters and creatures.
 * Victims are set up in front of the hero, then cut, dropped or struck by a syringe, and the
 * checks read their health, balance, muscles and paint. Inject and Hurl carry the syringe tests:
 * they throw a real object at a target and report whether it landed, so a dose arrives by
 * collision and not by a direct call. Several tests give one body a series of doses whose effects
 * add up, which makes their order matter.
 */
namespace Tarnwick.Scenarios.Older;

using Game.DismembermentSystem;
using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Data.Older;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Graphs;

public sealed partial class CombatScenarios
{
    [Scenario("older-dismemberment")]
    public void ALostArmFellsAndBleedsItsOwnerAndTheGoreSyringeTakesTheRest()
    {
        RagdollCharacterController victim = Victim(ahead: 2f);
        Dismemberment cuts = victim.GetInChildren<Dismemberment>()!;
        // With this at 1, the victim must still be alive 0.3 seconds after the cut, fallen but not
        // dead, and then die within the next second.
        cuts._direAfter = 1f;
        _game.Run(0.2f);
        cuts._limbs.Single(part => part.BodyPartType == BodyPart.LeftForearm).Detach(DetachType.Cut);
        _game.Run(0.3f);
        _game.Picture("arm");
        Assert.False(victim.IsBalanced || victim.IsHealthEnded);
        // The drawn arm must follow the severed muscle's body; otherwise the mesh would stay
        // behind at the shoulder while the physics part falls away.
        Assert.InRange(Vector3.Distance(cuts._leftArmRenderer.Bones[2]!.Position, victim.Puppet.Muscles[11].Body.Position), 0f, 0.2f);
        _game.RunUntil(() => victim.IsHealthEnded, seconds: 1f);

        RagdollCharacterController next = Victim(ahead: 1f);
        Inject(Syringes.Gore, next.TargetAimRoot);
        _game.Run(0.6f);
        _game.Picture("pieces");
        Assert.True(next.IsHealthEnded && next.Puppet.Muscles[1].IsSevered && next.Puppet.Muscles[13].IsSevered);
    }

    [Fact]
    public void ALongFallHurtsAndAStumbleDoesNot()
    {
        RagdollCharacterController stumbler = Victim(ahead: 3f);
        RagdollCharacterController faller = _game.SpawnCharacter(OlderCharacters.Dummy, Spot + new Vector3(4f, 25f, 0f));
        // Changing the kit before the fall makes the last check look at the skin now worn, which
        // is where the bruises have to be painted.
        faller.Require<ChangeSkin>().SetSkinByNumber(SkinID.Soldier);
        stumbler.LoseBalanceImmediatly();
        // Both lose their balance in the same way, so the drop from 25 units up is what sets them
        // apart: full health for one, 85 at most for the other.
        faller.LoseBalanceImmediatly();
        _game.Run(3.5f);
        Assert.Equal(100, HealthOf(stumbler));
        Assert.InRange(HealthOf(faller), 0, 85);
        Assert.False(faller.GetInChildren<Skin>()!.Paintable!.Visual!.Paint.IsEmpty, "The kit that is worn should be bruised.");
    }

    [Scenario("older-syringes")]
    public void SyringesChangeWhomeverTheyStrike()
    {
        RagdollCharacterController victim = Victim(ahead: 2f);
        InteractableObject entity = victim.Require<InteractableObject>();
        (ResourceEntity Syringe, Func<bool> HasWorked)[] doses =
        [
            (Syringes.Health, () => HealthOf(victim) == 1000),
            (Syringes.Invisibility, () => !victim.Detectable),
            (Syringes.Invisibility, () => victim.Detectable),
            (Syringes.SuperJump, () => victim.Motor.JumpPower > 8f),
            (Syringes.SuperSpeed, () => entity.GetInteractive<ISuperSpeed>()!.IsActive),
            (Syringes.Anger, () => victim.GetInChildren<TargetCollector>()!.AllowedTags.Contains(TargetTag.Character)),
            (Syringes.Calm, () => !victim.GetInChildren<TargetCollector>()!.AllowedTags.Any()),
            (Syringes.BigHead, () => victim.Puppet.Muscles[12].Target.LocalScale.X > 1.9f),
            (Syringes.Immortality, () => victim._characterHealth.Immortal),
            (Syringes.Slackness, () => victim.Puppet.Muscles[9].PinWeight == 0f),
            (Syringes.Weightlessness, () => !victim.Puppet.Hips.Body.UsesGravity),
            (Syringes.Death, () => victim.IsHealthEnded),
        ];
        // One victim takes every dose in turn, so order counts. Invisibility comes twice because
        // the second dose undoes the first, Calm clears the tags that Anger added, and Death comes
        // last and must work in spite of Immortality.
        foreach ((ResourceEntity syringe, Func<bool> hasWorked) in doses)
        {
            Inject(syringe, victim.Puppet.Hips.Transform);
            Assert.True(hasWorked(), syringe.ResourceName);
            if (syringe == Syringes.Immortality)
                _game.Picture("immortal");
        }
    }

    [Scenario("older-titan-syringe")]
    public void ATitanStandsAndStampsPeopleOver()
    {
        RagdollCharacterController titan = Victim(ahead: 4f);
        Inject(Syringes.Titan, titan.TargetAimRoot);
        _game.Watch(Spot + new Vector3(15f, 5f, -3f), Spot + new Vector3(0f, 4.5f, 3f));
        _game.Run(1.5f);
        Assert.InRange(titan.TargetAimRoot.Position.Y, 7f, 10f);
        int stomps = 0;
        // Counts stamps by their effect being played, so the hero's fall is accepted only once a
        // stamp has really happened.
        titan.GetInChildren<StompAttack>()!._stompEffect.Played += () => stomps++;
        titan.Kick();
        _game.RunUntil(() => stomps > 0 && !_hero.IsBalanced, seconds: 2.5f);
        _game.Picture("stomp");
        Assert.True(titan.IsBalanced);
    }

    [Fact]
    public void SomeoneWhoIsMadeATitanWhileDownGetsUpAndWalks()
    {
        RagdollCharacterController titan = Victim(ahead: 20f);
        InteractableObject entity = titan.Require<InteractableObject>();
        int risings = 0;
        titan.RegainBalance += () => risings++;
        // Knocks the character down through its own menu action; Assert.Single also makes sure
        // that exactly one action has that name.
        Assert.Single(entity.InteractiveActions, action => action.ActionName == "RAGDOLL").DoAction();
        _game.Run(1f);
        entity.GetInteractive<ITitanable>()!.Titanize();
        // With the graph stopped, the walk measured below comes from the Move call and not from
        // the character's own behaviour.
        entity.Require<GraphOwner>().Stop();
        _game.Run(2f);

        Vector3 start = titan.Puppet.Position;
        titan.Move(Vector2.UnitY);
        _game.Run(2f);
        // It must rise exactly once, and cover more than 5 units in 2 seconds of walking.
        Assert.Equal((1, true), (risings, Vector3.Distance(start, titan.Puppet.Position) > 5f));
    }

    [Fact]
    public void SyringesWorkOnCreaturesButCannotTearThem()
    {
        InteractableObject creature = _game.SpawnProp(OlderCreatures.SudsGunner, Spot + Vector3.Forward * 5f);
        Skibidi body = creature.Require<Skibidi>();
        foreach (ResourceEntity syringe in (ResourceEntity[])[Syringes.Calm, Syringes.Gore, Syringes.BigHead, Syringes.Immortality])
            Inject(syringe, body.TargetAimRoot);

        // The Immortality dose was the last one given, so ending the health must do nothing here.
        // Being alive also shows that Gore did not kill the creature, and the Death syringe must
        // still do so afterwards.
        body.EndHealth();
        Assert.Equal((false, 2f), (body.IsHealthEnded, body.HeadBone.LocalScale.X));
        Inject(Syringes.Death, body.TargetAimRoot);
        Assert.True(body.IsHealthEnded);
    }

    /// <summary>
    /// A syringe counts as having struck once it has destroyed itself, and the test fails if that
    /// does not happen.
    /// </summary>
    private void Inject(ResourceEntity syringe, Transform target) => Assert.True(Hurl(syringe, target, thrown => !thrown.IsAlive()));

    /// <summary>
    /// Spawns the thing 1.2 units to the left of the target and sends it there at 12 units a
    /// second, so it arrives in about 0.1 seconds. The target's position is read only at the start,
    /// so a fast-moving target could be missed.
    /// </summary>
    private bool Hurl(ResourceEntity thing, Transform target, Func<InteractableObject, bool> hasLanded)
    {
        InteractableObject thrown = _game.SpawnProp(thing, target.Position + Vector3.Left * 1.2f);
        thrown.Require<Body>().Velocity = (target.Position - thrown.Transform.Position).Normalized * 12f;
        _game.RunUntil(() => hasLanded(thrown), seconds: 1f);
        return hasLanded(thrown);
    }
}
