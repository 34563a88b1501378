using CodeBase.Infrastructure.Services;

/// <summary>In a scene of the current game that serves as an older location, makes its menus lead back to the older one.</summary>
public sealed class OlderMenuReturn : Component
{
    private GameScenesService _scenes = null!;
    private LocationsService _locations = null!;

    public void Construct(GameScenesService scenes, LocationsService locations) => (_scenes, _locations) = (scenes, locations);

    protected override void WhenEnabled() => _scenes.OtherMainMenu = () => _locations.LoadMainMenu(tryShowAds: true);

    protected override void WhenDisabled() => _scenes.OtherMainMenu = null;
}
