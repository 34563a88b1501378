namespace OstrelSDK.Module.Core;

using Tarnwick.Providers;

/// <summary>Marks an object that exists only in development builds. It is on no template.</summary>
public sealed class DevelopmentBuild : Component
{
    protected override void WhenStarted()
    {
        if (!OutsideServices.Current.Device.IsDevelopmentBuild)
            SceneObject.Destroy();
    }
}
