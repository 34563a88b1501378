/// <summary>A weapon on an older vehicle, which its driver can select and aim through.</summary>
public interface IVehicleGun : Game.WeaponSystem.IShootable
{
    ObserveSetup ObserveSetup { get; }
}
