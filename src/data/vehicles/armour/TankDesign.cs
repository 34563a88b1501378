namespace Tarnwick.Data.Vehicles.Armour;

using Tarnwick.Data.Modelling;

/// <summary>What sets one tank apart from another. <see cref="TankBuilder"/> does the rest.</summary>
/// <param name="Hull">In the tank's space, with the ground at height 0.</param>
/// <param name="Turret">About the middle of the turret ring.</param>
/// <param name="Mantlet">About the trunnions. It rises with the gun, but does not recoil.</param>
/// <param name="Barrel">About the trunnions, along +Z.</param>
/// <param name="Wheel">The outer face is +Y.</param>
internal sealed record TankDesign(string Name, Model Hull, Model Turret, Model Mantlet, Model Barrel, Model Wheel)
{
    /// <summary>How far ahead of the trunnions the barrel ends.</summary>
    public float BarrelLength => Barrel.Mesh.Bounds.Max.Z;

    public float TopSpeed { get; init; } = 8f;

    /// <summary>Of the hull, and of the turret. A shell that lands squarely does 1300, and a blast 1000.</summary>
    public float HitPoints { get; init; } = 3000f;

    public float ReloadSeconds { get; init; } = 1.6f;

    /// <summary>It fires guided shells, at whatever it has locked on.</summary>
    public bool LocksOn { get; init; }
}
