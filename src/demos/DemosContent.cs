namespace Tarnwick.Data.Demos;

/// <summary>The scenes that show a kit or a developer's tool by itself.</summary>
internal static class DemosContent
{
    public static void Register()
    {
        CarKit.CarDemo.Register();
        BikeKit.BikeDemo.Register();
        FlightKit.FlightDemo.Register();
        Tanks.TankDemo.Register();
        Exhibits.PuppetLab.Register();
        Exhibits.Trials.Register();
        Exhibits.Prototypes.Register();
        Exhibits.HudWidgets.Register();
        CaptureStudio.Register();
    }
}
