/*
 * Builds the catalogue's four flying vehicles, joining an id, a title, a hint and the factory
 * method that makes the scene object. The entries are made once, when the class is initialised,
 * and Register passes them on in a single call.
 */
namespace Tarnwick.Data.Vehicles;

using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>The helicopters and aeroplanes of the catalogue.</summary>
public static class FlyingContent
{
    public static VehicleEntity Helicopter { get; } = VehicleParts.Entry(
        "5be83c17f4a24d6c9d01a7e2c68b3f49", "Helicopter", "Let go of everything, and it hovers. Mind the rotor.", Helicopters.Civil);

    public static VehicleEntity Gunship { get; } = VehicleParts.Entry(
        "a41d9e60b7c3458f8e52f09c13d7b6a8", "Gunship", "Its gun points where you look, and its missiles follow.", Helicopters.Armed);

    public static VehicleEntity Plane { get; } = VehicleParts.Entry(
        "e7092cb4d81f4a35b6c8473a5fd210ce", "Stunt plane", "Give it room, open the throttle and pull back.", Aeroplanes.Propeller);

    public static VehicleEntity Jet { get; } = VehicleParts.Entry(
        "38f6a5d1029e47bbac7de4915b60c3f2", "Jet", "Very fast, with flares to shake off missiles.", Aeroplanes.Jet);

    /// <summary>
    /// A new entry has to be added to this list too, as declaring the property does not register
    /// it.
    /// </summary>
    internal static void Register() => Catalogue.Register([Helicopter, Gunship, Plane, Jet]);
}
