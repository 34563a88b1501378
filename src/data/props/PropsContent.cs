/*
 * Gathers the props that Breakables, Hazards, Playthings and Clutter define into one list and
 * hands it to the catalogue.
 */
namespace Tarnwick.Data.Props;

using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>The loose things of the catalogue.</summary>
public static class PropsContent
{
    /// <summary>
    /// The array is built anew on each read, and Register passes on just what stands here.
    /// </summary>
    public static ResourceEntity[] All =>
    [
        Breakables.Crate, Breakables.BigCrate, Hazards.Barrel, Hazards.GasBottle, Hazards.Bomb, Playthings.Target,
        Playthings.BeachBall, Playthings.BowlingBall, Playthings.BowlingPin, Playthings.Domino,
        Breakables.Melon, Breakables.Vase, Breakables.Pallet, Breakables.Table, Breakables.Chair,
        Clutter.Sofa, Clutter.TrafficCone, Clutter.OilDrum, Clutter.Tyre, Clutter.Dustbin, Clutter.Anvil,
    ];

    public static void Register() => Catalogue.Register(All);
}
