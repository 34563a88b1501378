namespace Tarnwick.Data.Behaviours;

using Tarnwick.Toolkit.Graphs;
using static AimTargetTag;

/// <summary>What people do when nobody controls them. Any of these can be a character's <c>AIBehaviour</c>.</summary>
public static class PeopleBehaviours
{
    private const AimTargetTag Dangerous = Offender | Monster | Predator;

    /// <summary>Strolls about, runs from what is dangerous, and panics when hurt.</summary>
    public static Graph Civilian { get; } = new(owner => new Mind(owner).Civilian(fears: Dangerous));

    /// <summary>Strolls about until hurt, and then takes it out on whoever is nearest.</summary>
    public static Graph Touchy { get; } = new(owner => new Mind(owner).Touchy());

    /// <summary>Makes for the nearest empty vehicle and drives off in it.</summary>
    public static Graph Joyrider { get; } = new(owner => new Mind(owner).Joyrider());

    /// <summary>Attacks civilians and those who protect them.</summary>
    public static Graph Thug { get; } = Fighter(AimTargetTag.Civilian | SecurityForce | Military | Monster);

    /// <summary>Attacks offenders and monsters, and leaves everyone else alone.</summary>
    public static Graph Guard { get; } = Fighter(Dangerous);

    /// <summary>Attacks everything that lives.</summary>
    public static Graph Berserk { get; } = Fighter(LivingBeing);

    /// <summary>Hunts beings of the given kinds with whatever is in hand: a gun, something to swing, or nothing.</summary>
    public static Graph Fighter(AimTargetTag enemies) => new(owner => new Mind(owner).Fighter(enemies));
}
