/*
 * Instantiates the creator's controller from its template, binds it, activates it and reports the
 * start to analytics. Activate uses the player manager that the controller gets through Construct,
 * so it can only follow the instantiation through the container.
 */
namespace CodeBase.Infrastructure.Installers;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Injection;

/// <summary>Sets the stickman creator up. It comes after the player's installer.</summary>
public sealed class StickmanCreatorGameplayInstaller : Installer
{
    private AnalyticsService _analyticsService = null!;

    public void Construct(AnalyticsService analyticsService) => _analyticsService = analyticsService;

    protected override void InstallBindings()
    {
        StickmanCreatorGameplayController controller = Container.Instantiate(
            Assets.ByPath.Load<StickmanCreatorGameplayController>(StickmanCreatorGameplayController.TemplatePath)!, Transform);
        Container.BindInstance(controller).Eagerly();
        controller.Activate();
        _analyticsService.SendGameplayEvent("editor_start", "StickmanEditor");
    }
}
