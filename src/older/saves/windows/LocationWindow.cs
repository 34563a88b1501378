/// <summary>An older window that acts on the running location, or leads to another.</summary>
public abstract class LocationWindow : UIServiceWindow
{
    protected IUIService Windows { get; private set; } = null!;

    protected LocationsService Locations { get; private set; } = null!;

    protected IAnalyticsService Analytics { get; private set; } = null!;

    public void Construct(IUIService uiService, LocationsService locationsService, IAnalyticsService analyticsService) =>
        (Windows, Locations, Analytics) = (uiService, locationsService, analyticsService);

    /// <summary>Closes every window, this one too, and goes on once the loading screen is up.</summary>
    protected async Task LeaveBehindLoadingScreen(Action leave)
    {
        Windows.CloseAllWindows();
        await Windows.OpenWindow<Game.Older.UILoadingWindow>();
        leave();
    }
}
