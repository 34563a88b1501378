namespace CodeBase.Infrastructure.Installers;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;
using Tarnwick.Engine.Injection;

/// <summary>Gives its scene the sandbox mode. It comes after the installers of the windows, the factories and the player.</summary>
public sealed class SandboxGameplayInstaller : Installer
{
    public const string TemplatePath = "SandboxGameplayController";

    protected override void InstallBindings()
    {
        SceneObject sandbox = Container.Instantiate(Assets.ByPath.Load<SceneObject>(TemplatePath)!);
        Container.BindInstance(sandbox.Require<SandboxGameplayController>()).Eagerly();
    }

    // The HUD needs what later installers bind, so it waits until they have all run.
    protected override void WhenStarted() => Container.Resolve<UIService>().OpenWindow<UISandboxGameplayControllerWindow>().Unawaited();
}
