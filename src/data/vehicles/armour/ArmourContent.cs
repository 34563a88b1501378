/*
 * Pairs the names, texts and IDs of two tanks and three cannons with the functions that build
 * their templates. The entries are static properties set up once, and Register hands those same
 * instances to the catalogue. The builders go along as delegates, so no template is built in this
 * class itself.
 */
namespace Tarnwick.Data.Vehicles.Armour;

using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>The tanks and cannons of the catalogue.</summary>
public static class ArmourContent
{
    public static VehicleEntity BattleTank { get; } = Entry("c41e7a90d25b4f63b8a7e05f19d3c682", "Battle tank",
        "Slow, heavy, and hard to argue with.", () => new TankBuilder(TankDesigns.Battle).Build());

    public static VehicleEntity HunterTank { get; } = Entry("5b8f03d6e7a14c29a6d4913cf0e87b5a", "Hunter tank",
        "Its shells chase whatever you look at.", () => new TankBuilder(TankDesigns.Hunter).Build());

    public static VehicleEntity FieldCannon { get; } = Entry("e29a6c47b0f8435d91c3a7d58e4f6b10", "Field cannon",
        "Point it, fire it, cover your ears.", Cannons.Field);

    public static VehicleEntity CircusCannon { get; } = Entry("83d5f1b9a64c4e07bf2e68c0d7a1945c", "Circus cannon",
        "Loaded with a volunteer and two melons.", Cannons.Circus);

    public static VehicleEntity DaredevilCannon { get; } = Entry("1f7c94e2385d4ab6902bd6e4c5a8f371", "Daredevil cannon",
        "The ammunition is you.", Cannons.Daredevil);

    public static void Register() => Catalogue.Register(BattleTank, HunterTank, FieldCannon, CircusCannon, DaredevilCannon);

    /// <summary>
    /// Tags the entry as a vehicle. An entry made with it still has to be named in Register, which
    /// lists them by hand.
    /// </summary>
    private static VehicleEntity Entry(string id, string name, string description, Func<SceneObject> template) => Catalogue.Entry(
        new VehicleEntity { ID = id, Name = name, Description = description, ResourceTags = [ResourceTag.Vehicle] }, template);
}
