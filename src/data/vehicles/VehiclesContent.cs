namespace Tarnwick.Data.Vehicles;

using Kestrow;

/// <summary>Registers the cars, the seat and the settings of the car kit.</summary>
internal static class VehiclesContent
{
    public static void Register()
    {
        Assets.ByPath.Register(Settings.Path, () => new Settings
        {
            GameSettings = new GameSettings(),
            ResourcesSettings = new ResourcesSettings { DefaultGroundDetection = Template.Build(Grounds.Build) },
        });
        Catalogue.Register([.. Cars.All, RocketChair.Entry]);
    }
}
