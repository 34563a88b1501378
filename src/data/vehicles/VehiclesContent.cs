namespace Tarnwick.Data.Vehicles;

using Kestrow;
using Tarnwick.Data.Demos.CarKit;

/// <summary>Registers the cars, the seat and the settings of the car kit.</summary>
internal static class VehiclesContent
{
    public static void Register()
    {
        Assets.ByPath.Register(Settings.Path, () => new Settings
        {
            GameSettings = new GameSettings { BuildVehicles = KitVehicles.Templates },
            ResourcesSettings = new ResourcesSettings
            {
                DefaultGroundDetection = Template.Build(Grounds.Build),
                BuildPlayer = KitPlayers.Desktop,
                BuildMobilePlayer = KitPlayers.Mobile,
                BuildCamera = KitPlayers.Camera,
            },
        });
        Catalogue.Register([.. Cars.All, RocketChair.Entry]);
    }
}
