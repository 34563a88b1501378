namespace CodeBase.Infrastructure.Factories;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Injection;

/// <summary>
/// Makes windows and list items from their templates, injected. A window's address is the short name of its class.
/// The makers of list items are in the parts of this class, one for each area of the game.
/// </summary>
[Shared]
public sealed partial class UIFactory(Container diContainer, AssetProviderService assetProvider) : IUIFactory
{
    /// <summary>Gives no window when the template's root has none of that class.</summary>
    public async Task<UIWindow?> CreateWindow(Type window, Transform parent)
    {
        Log.Info($"Trying to create window {window.Name}");
        SceneObject made = await Instantiate(window.Name, parent);
        return made.GetAll<UIWindow>().Find(window.IsInstanceOfType);
    }

    public void DestroyWindow(UIWindow window) => window.SceneObject.Destroy();

    private async Task<T> Create<T>(string address, Transform? parent) where T : Component =>
        (await Instantiate(address, parent)).Require<T>();

    /// <exception cref="OperationCanceledException">The parent was destroyed while the template was loading.</exception>
    private async Task<SceneObject> Instantiate(string address, Transform? parent)
    {
        SceneObject template = await assetProvider.Load<SceneObject>(address);
        if (parent is not null && !parent.IsAlive())
            throw new OperationCanceledException($"Nobody wants the {address} any more.");

        return diContainer.Instantiate(template, parent);
    }
}
