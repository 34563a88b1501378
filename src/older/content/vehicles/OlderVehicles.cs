/*
 * Lists six vehicles as catalogue entries, each pairing an ID, a name and an entity type with a
 * way to build the vehicle. The cars, the bike and the tank pass shared designs to older builders,
 * while the two aircraft use build methods of OlderAircraft. Register gives the whole list to the
 * catalogue and then registers the trial scene.
 */
namespace Tarnwick.Data.Older;

using Game.Older;
using Tarnwick.Data.Vehicles;
using Tarnwick.Data.Vehicles.Armour;

/// <summary>The vehicles of the older catalogue.</summary>
public static class OlderVehicles
{
    /// <summary>
    /// Static initialisers run from top to bottom, so both makes are set before the entries below,
    /// whose builders read them.
    /// </summary>
    private static readonly (CarDesign Design, CarBody Body) TaxiMake = WithBootLid(Cars.Taxi);
    private static readonly (CarDesign Design, CarBody Body) PoliceMake = WithBootLid(Cars.Police);

    public static ResourceEntity Taxi { get; } = Entry("8b3e61f0a7d24c95b1c6e49d20f7a583", "Taxi", EntityType.Car,
        _ => new OlderCarBuilder(TaxiMake.Design, TaxiMake.Body).BuildOlder());

    public static ResourceEntity PoliceCar { get; } = Entry("f46a09c3d81b4e27a5d9b7306c2e81f4", "Police car", EntityType.Car,
        _ => new OlderCarBuilder(PoliceMake.Design, PoliceMake.Body).BuildOlder());

    public static ResourceEntity Bike { get; } = Entry("27d5c9a8e3f0416b9a72d1e5b08c4f36", "Dirt bike", EntityType.Car,
        name => new OlderMotorbikeBuilder(name, Motorbikes.Dirt).BuildOlder());

    public static ResourceEntity Tank { get; } = Entry("6e0f82b4c95a47d3b8e1a3c7f49d025b", "Tank", EntityType.Car,
        _ => new OlderTankBuilder(TankDesigns.Battle).BuildOlder());

    public static ResourceEntity Gunship { get; } =
        Entry("d19c47e5b2a8403f86f3c0a9e7b5612d", "Gunship", EntityType.Helicopter, OlderAircraft.Gunship);

    public static ResourceEntity Bomber { get; } =
        Entry("a3785d2f60ec4b19bc04e8f1d6a93c70", "Light bomber", EntityType.Plane, OlderAircraft.Bomber);

    public static IEnumerable<ResourceEntity> All => [Taxi, PoliceCar, Bike, Tank, Gunship, Bomber];

    public static void Register()
    {
        OlderCatalogue.Register(All);
        VehicleTrials.Register();
    }

    private static (CarDesign, CarBody) WithBootLid(CodeBase.Infrastructure.Systems.ResourceSystem.VehicleEntity car)
    {
        // The with expression changes a copy, so the design kept in Cars is untouched. The body
        // has to be made from that copy, or design and body would disagree about the boot.
        CarDesign design = Cars.MakeOf(car).Design with { BootOpens = true };
        return (design, new CarBody(design));
    }

    /// <summary>
    /// Binds the display name to the builder in a factory without parameters, which hands on only
    /// the finished SceneObject.
    /// </summary>
    private static ResourceEntity Entry(
        string id, string name, EntityType type, Func<string, Game.InteractiveSystem.InteractableObject> build) =>
        OlderCatalogue.Entry(
            new ResourceEntity { ID = id, ResourceName = name, EntityType = type, Vehicle = true }, () => build(name).SceneObject);
}
