/*
 * Keeps a mixed crowd of people, turrets and creatures fighting in the arena while targets and
 * weapons vanish under them. Fight repeats one round: drop the dead, refill through Enlist, let a
 * second pass, then Delete one pick. The field, the place in the roster and both counters outlive
 * a call, so a second Fight carries on the same battle.
 */
namespace Tarnwick.Scenarios.AI;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Creatures;
using Tarnwick.Data.Turrets;
using static Tarnwick.Data.Characters.CharactersContent;

/// <summary>
/// A free-for-all in the arena. Every second someone, or the weapon in their hand, is deleted, and the ranks are filled up.
/// </summary>
public sealed class Battle(PlayedGame game, int fighters)
{
    private const float Radius = 16f;

    private static readonly ResourceEntity[] Kinds =
    [
        Punk, Officer, Hooligan, Soldier, Gangster, Citizen, Barbarian, Soldier, Raider, Boxer, Officer, Outlaw, Granny, Burglar,
        TurretsContent.GunTurret, Soldier, Giant, Punk, Officer, TurretsContent.RocketTurret,
        CreaturesContent.Gnasher, CreaturesContent.Shardling, CreaturesContent.Fusebug,
    ];

    private readonly List<InteractableObject> _field = [];
    private int _enlisted;

    public int Deaths { get; private set; }

    public int Deletions { get; private set; }

    public void Fight(float seconds)
    {
        for (float end = Clock.Time + seconds; Clock.Time < end;)
        {
            _field.RemoveAll(fighter => !fighter.IsAlive());
            while (_field.Count < fighters)
                Enlist();

            game.Run(1f);
            Delete(Chance.Pick(_field));
            // At most one fighter a round that is alive but no longer functional is removed too,
            // because the clean-up above drops only the dead and it would keep its place.
            _field.Find(fighter => fighter.IsAlive() && !fighter.IsFunctional())?.DestroySelf();
            game.RunFrames();
        }
    }

    private void Enlist()
    {
        Vector2 spot = Chance.InUnitCircle * Radius;
        // The index wraps over 23 kinds: with 20 fighters the first fill ends at the rocket
        // turret, so creatures join only as replacements.
        InteractableObject fighter = game.Spawn(Kinds[_enlisted++ % Kinds.Length], Arena.At(spot.X, spot.Y), Chance.Range(0f, 360f));
        if (fighter is Humanoid person)
        {
            person.Dead += () => Deaths++;
            person.ActivateAI();
        }

        _field.Add(fighter);
    }

    private void Delete(InteractableObject fighter)
    {
        Deletions++;
        // Picks 3, 6, 9 and so on take the weapon; if nothing suitable is held, the fighter goes
        // instead.
        if (Deletions % 3 == 0 && fighter is Humanoid { CurrentGrabbedObject: InteractableObject weapon })
            weapon.DestroySelf();
        else
            fighter.IfAlive()?.DestroySelf();
    }
}
