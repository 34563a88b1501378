/*
 * Runs an endless two-figure fight as nested coroutines. Spar picks the turn and hands its blows
 * one at a time to Strike, which plays the blow on one performer and, once it lands, a reaction on
 * the other. The two fields trade values after each turn, so they tell who strikes now.
 */
namespace Tarnwick.Data.Menus;

using Tarnwick.Data.People.Clips;
using Tarnwick.Engine.Animation;

/// <summary>Two performers trade blows for ever. The bout has an odd number of turns, so they swap parts each time round.</summary>
internal sealed class Sparring : Component
{
    private const float Breather = 0.7f;

    [Authored] internal Performer _attacker = null!;
    [Authored] internal Performer _defender = null!;

    private static MotionClip[][] Bout =>
    [
        [FightClips.Jab, FightClips.Cross],
        [FightClips.RoundKick],
        [FightClips.Jab, FightClips.Hook, FightClips.Uppercut],
    ];

    protected override void WhenStarted() => StartRoutine(Spar());

    private IEnumerator<Wait> Spar()
    {
        MotionClip[][] bout = Bout;
        for (int turn = 0; ; turn = (turn + 1) % bout.Length)
        {
            yield return Wait.Seconds(Breather);
            foreach (MotionClip blow in bout[turn])
                yield return Wait.For(Strike(blow));

            (_attacker, _defender) = (_defender, _attacker);
        }
    }

    private IEnumerator<Wait> Strike(MotionClip blow)
    {
        // Progress is a share of the clip, so a 1.2-second blow that hits at 0.25 waits 0.3
        // seconds before the reaction and 0.9 after it.
        float landsAfter = FightClips.ProgressOf(blow, PersonEvents.StartHit) * blow.Seconds;
        _attacker.Perform(blow);
        yield return Wait.Seconds(landsAfter);

        _defender.Perform(blow == FightClips.RoundKick ? FightClips.BodyHitFront : FightClips.HeadHitFront);
        yield return Wait.Seconds(blow.Seconds - landsAfter);
    }
}
