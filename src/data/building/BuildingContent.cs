namespace Tarnwick.Data.Building;

/// <summary>Everything that the build tool offers.</summary>
internal static class BuildingContent
{
    public static void Register()
    {
        Catalogue.Register(Blocks.All);
        Catalogue.Register(Fixtures.All);
        Catalogue.Register(Traps.All);
    }
}
