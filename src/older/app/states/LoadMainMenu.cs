namespace CodeBase.Infrastructure.States;

using Tarnwick.Toolkit.Graphs;

/// <summary>Has the older location service load the main menu, and does not wait for it.</summary>
public sealed class LoadMainMenu : GraphAction<LocationsService>
{
    protected override void WhenStarted()
    {
        Agent.LoadMainMenu(tryShowAds: true);
        End();
    }
}
