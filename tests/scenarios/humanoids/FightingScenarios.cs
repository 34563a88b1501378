/*
 * Plays out blows, injuries, dashes and carrying between people in a Gym. Each scenario places its
 * people by hand, starts an action on one of them and runs the engine for a set time, so the
 * durations are tied to the length of the animations. Checks are made both in the middle of an
 * action and after it. Health starts at 100, which several of the expected numbers rely on.
 */
namespace Tarnwick.Scenarios.Humanoids;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Toolkit.Ragdolls;

public sealed class FightingScenarios
{
    [Theory]
    [InlineData(0.65f)]
    [InlineData(1.15f)]
    public void EveryBlowLandsExactlyOnce(float distance)
    {
        using var gym = new Gym();
        // One entry per attack, punches first and then kicks, in the order in which the lists are
        // joined below. Adding or reordering attacks means changing this too.
        int[] damages = [10, 15, 15, 20, 15, 20, 25];
        for (int i = 0; i < damages.Length; i++)
        {
            // Pairs stand 5 m apart, so that a blow cannot reach the neighbours.
            Humanoid fighter = gym.Person(Vector3.Right * (i * 5f));
            Humanoid victim = gym.Person(new Vector3(i * 5f, 0f, distance), yaw: 180f);
            HumanoidMeleeAttack attack = fighter._hits.Concat(fighter._kicks).ElementAt(i);
            attack.Play();
            gym.Engine.Run(0.7f);
            // An exact match shows that the blow landed once: a 15 that struck twice would read
            // 30, and a miss 0. The name is on both sides only so that a failure tells which
            // attack it was.
            Assert.Equal((attack.Name, damages[i]), (attack.Name, 100 - victim.HealthContainer.CurentHealth));
            // Blows of 20 or more knock the victim over and lighter ones do not. The attacker has
            // to stay on their feet either way.
            Assert.Equal((attack.Name, damages[i] >= 20, false), (attack.Name, victim.IsRagdollFalling, fighter.IsRagdollFalling));
        }
    }

    [Scenario("humanoid-fight")]
    public void PunchesBruiseFellAndFinallyKill()
    {
        using var gym = new Gym();
        Humanoid fighter = gym.Person();
        Humanoid victim = gym.Person(Vector3.Forward, yaw: 180f);
        List<string> heard = [];
        victim.Dead += () => heard.Add("dead");
        victim.DamageTaken += _ => heard.Add("hurt");

        fighter._hits[1].Play();
        gym.Engine.Run(0.36f);
        gym.Picture("cross", victim, new Vector3(3.2f, 0.6f, -1.4f));
        Assert.True(victim.IsAnyHitReactActionPlaying());
        Assert.False(victim._skinMeshRenderer!.Paint.IsEmpty);

        for (int round = 0; round < 20 && !victim.IsDead; round++)
        {
            gym.Engine.Run(0.6f);
            // A victim who is down or getting up has no steady position, so the fighter is put
            // back in front only once they stand again.
            gym.Engine.RunUntil(() => !victim.IsRagdollFalling && !victim.IsGettingUp);
            Vector3 forward = victim.Transform.Forward;
            // One metre ahead of the victim and turned to face them, wherever the last blow left
            // them.
            fighter.RagdollAnimator.Teleport(victim.Transform.Position + forward, Quaternion.Looking(-forward));
            if (victim.HealthContainer.CurentHealth <= 25)
                gym.Picture($"bruised-{round}", victim, forward * 1.8f + victim.Transform.Right * 1.2f + Vector3.Up * 0.5f);

            // Clicking as fast as anyone can must still land the blow.
            for (int click = 0; click < 4; click++)
            {
                fighter.Strike();
                gym.Engine.Run(0.08f);
            }
        }

        gym.Engine.Run(2.5f);
        gym.Picture("dead", victim, new Vector3(2.5f, 1.6f, 1f));
        // The killing blow raises Dead before its own DamageTaken, and nothing may be heard after
        // that pair.
        Assert.Equal(["dead", "hurt"], heard[^2..]);
        // Dead adds one entry to those of the blows, so 7 to 11 entries mean that 6 to 10 blows
        // were needed.
        Assert.InRange(heard.Count, 7, 11);

        // None of these calls may bring a dead body back: its bones must stay under physics and
        // its head near the floor.
        victim.RagdollAnimator.Stand();
        victim.RagdollAnimator.Fall();
        victim.TakeOff();
        gym.Engine.Run(0.2f);
        Assert.DoesNotContain(victim.RagdollRigidbodies, body => body.IsKinematic);
        Assert.InRange(victim.Animator.Bone(HumanBone.Head)!.Position.Y, 0f, 0.5f);
        Assert.False(((IAimTarget)victim).MakeStatus().IsFunctional);
    }

    [Scenario("humanoid-gore")]
    public void ASeveredArmBleedsAndItsOwnerBleedsOut()
    {
        using var gym = new Gym();
        Humanoid victim = gym.Person();
        RagdollBone arm = victim.RagdollAnimator.Bone(HumanBone.RightUpperArm)!;
        arm.Require<LimbPart>().Detach(DetachType.Cut);
        victim.RagdollAnimator.Push(arm, new Vector3(25f, 10f, 0f));
        gym.Engine.Run(0.25f);
        gym.Picture("cut", victim, new Vector3(1.5f, 0.6f, 3.5f));
        victim.LoseBalance(canGetUp: true);
        gym.Engine.Run(5f);
        gym.Picture("bleeding", victim, new Vector3(2f, 2.4f, 1.5f));
        // Getting up was allowed, yet after 5 s the victim is still down, which is the effect of
        // the wound.
        Assert.True(victim.IsRagdollFalling);
        Assert.True(victim.InjuryLimbs[1].SkinnedMeshRenderer!.IsRunning);
        // Dummy follows the severed arm and Source the bone it came from, so the distance shows
        // that the arm really has come away.
        Assert.InRange(Vector3.Distance(arm.Dummy.Position, arm.Source.Position), 0.4f, 10f);
        Assert.NotNull(Scene.FindNamed("Blood stain(Clone)"));

        victim.DetachHead();
        // Asking for the head to be shown must not undo its loss, so its bone keeps a scale of
        // zero.
        victim.SetHeadVisible(true);
        Assert.Equal((false, Vector3.Zero), (victim.IsRagdollDead, victim.Animator.Bone(HumanBone.Head)!.LocalScale));
        gym.Engine.Run(7.5f);
        // The two flags differ: bleeding out ends the ragdoll's life, while IsDead stays false
        // until the explosion below.
        Assert.Equal((true, false), (victim.IsRagdollDead, victim.IsDead));

        victim.Explode(10f);
        // Speeds grow with the distance from the victim's position, at 3 m/s for each metre, and
        // lean upwards, so the pieces fly apart.
        victim.RagdollAnimator.Bodies.ForEach(body => body.Velocity = (body.Position - victim.Transform.Position + Vector3.Up) * 3f);
        gym.Engine.Run(0.4f);
        gym.Picture("apart", victim, new Vector3(2f, 2.4f, 2.5f));
        // After the explosion there is no limb left to lose, so the attempt reports false.
        Assert.Equal((true, false), (victim.IsDead, victim.TryDetachRandomLimb()));
    }

    [Scenario("humanoid-dash")]
    public void TheDashScattersWhoeverIsAhead()
    {
        using var gym = new Gym();
        Humanoid hero = gym.Person(options: Gym.Hero);
        hero.Strike();
        gym.Engine.Run(1.2f);
        // With nobody in the way the dash covers its full 9 m, which sets the distances for the
        // next one.
        Assert.Equal(9f, hero.Transform.Position.Z, 0.1f);

        Humanoid victim = gym.Person(Vector3.Forward * 15f, yaw: 180f);
        hero.Strike();
        gym.Engine.Run(0.42f);
        gym.Picture("blow", hero, new Vector3(6f, 1f, -1.5f));
        gym.Engine.Run(0.8f);
        // The victim stood 6 m ahead, at 15. The hero stops just short of that after about 5.4 m
        // and does not run the full 9.
        Assert.Equal(14.4f, hero.Transform.Position.Z, 0.4f);
        Assert.InRange(victim.RagdollAnimator.Anchor.Body.Position.Z, 22f, 50f);
        Assert.Contains(victim.InjuryLimbs, limb => limb.Detached);

        hero.Strike();
        gym.Engine.Run(0.1f);
        // Knocked out 0.1 s into a dash, the hero must not be left with a kinematic body when he
        // gets up.
        hero.RagdollKnockout();
        gym.Engine.RunUntil(() => hero.IsGettingUp);
        Assert.False(hero.Rigidbody.IsKinematic);
    }

    [Fact]
    public void ADashThatMayNotDismemberOnlyRegistersOneHit()
    {
        using var gym = new Gym();
        Humanoid hero = gym.Person(options: Gym.Hero), victim = gym.Person(Vector3.Forward * 6f, yaw: 180f);
        int hits = 0;
        hero.Hit += _ => hits++;
        // Switched off before the strike, so that the dash meets its victim without tearing
        // anything off.
        hero._hits.OfType<SupermanStrikeAttack>().Single()._dismemberOnHitIsEnabled = false;
        hero.Strike();
        gym.Engine.Run(1.2f);
        Assert.Equal(1, hits);
        Assert.DoesNotContain(victim.InjuryLimbs, limb => limb.Detached);
    }

    [Scenario("humanoid-carry")]
    public void CarriesAndThrowsAnotherPerson()
    {
        using var gym = new Gym();
        Humanoid hero = gym.Person(options: Gym.Hero);
        Humanoid carried = gym.Person(Vector3.Forward * 1.8f, yaw: 180f);
        hero.InteractSensor.Activate();
        gym.Engine.Run(0.3f);
        Assert.Equal([carried], hero.InteractSensor.InteractableObjects);

        hero.GrabCharacter(carried);
        gym.Engine.Run(2.5f);
        gym.Picture("held", hero);
        Assert.InRange(hero.Transform.Position.Length(), 0f, 0.1f);
        // Whoever is being carried must no longer be offered as something to pick up.
        Assert.Empty(hero.InteractSensor.InteractableObjects);
        gym.Steer(hero, 1.5f);
        gym.Picture("carried", hero);
        gym.Halt(hero);
        Assert.InRange(carried.RagdollAnimator.Anchor.Body.Position.Y, 0.9f, 1.6f);

        hero.Throw();
        gym.Engine.Run(0.5f);
        gym.Picture("thrown", hero, new Vector3(7f, 1f, 1f));
        Assert.Equal((false, false), (hero.HasGrabbedObject, carried.IsGrabbed));
        // Throwing must not topple the thrower, whose own bones stay kinematic.
        Assert.DoesNotContain(hero.RagdollRigidbodies, body => !body.IsKinematic);
        gym.Engine.RunUntil(() => carried.IsGettingUp, 15f);
        // Steer went towards yaw 0, so the throw goes along Z and the difference is its length.
        Assert.InRange(carried.Transform.Position.Z - hero.Transform.Position.Z, 12f, 80f);

        // A landing cuts the clip short, but not the throw.
        Humanoid other = gym.Person(hero.Transform.Position + Vector3.Forward);
        hero.GrabCharacter(other);
        hero.TakeOff();
        gym.Engine.Run(0.5f);
        hero.Throw();
        // Called straight after Throw with no frame in between, so the release cannot have waited
        // for the throwing clip to get there.
        hero.Land();
        Assert.False(other.IsGrabbed);
    }
}
