/*
 * Creates one in-app presenter, adds it to the SDK's scene object and binds that same instance to
 * IWebPresenter, at the Instant priority.
 */
namespace OstrelSDK.Module.WebPresenter;

using OstrelSDK.Module.Core;

/// <summary>Puts the in-app presenter on the SDK's object.</summary>
public sealed class WebPresenterInstaller : AbstractServiceInstaller
{
    public override InstallerPriority Priority => InstallerPriority.Instant;

    public override void Install()
    {
        InAppWebPresenter presenter = Ostrel.Instance.SceneObject.Add(new InAppWebPresenter());
        ServiceLocator.Bind<IWebPresenter>()?.FromInstance(presenter);
    }
}
