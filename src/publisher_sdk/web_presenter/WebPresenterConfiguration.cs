namespace OstrelSDK.Module.WebPresenter;

using OstrelSDK.Module.Core;

/// <summary>Makes pages open inside the game.</summary>
public static class WebPresenterConfiguration
{
    public static void Configure() => Ostrel.ServiceLocator.AddInstaller(new WebPresenterInstaller());
}
