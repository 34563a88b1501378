namespace Game.Older;

using CodeBase.Infrastructure.Factories;
using Tarnwick.Engine.Injection;

/// <summary>Makes the older registry's windows from their templates, injected.</summary>
[Shared]
public sealed partial class UIFactory(Container diContainer, IAssetProvider assetProvider) : IFactory
{
    /// <summary>The address is the short name of the class. Gives no window when the template's root has none of it.</summary>
    public Task<UIWindow?> CreateWindow(Type window, Transform parent) => Create(window.Name, window, parent);

    /// <summary>The address is the full name of the class. The window is bound, for whatever is injected after it.</summary>
    public async Task<T?> CreateWindow<T>(Transform parent) where T : UIWindow
    {
        if (await Create(typeof(T).FullName!, typeof(T), parent) is not T window)
            return null;

        // One that was destroyed behind the registry's back is still bound.
        diContainer.Unbind(window.GetType());
        diContainer.BindFinished(window);
        return window;
    }

    public void DestroyWindow(UIWindow window)
    {
        diContainer.Unbind(window.GetType());
        window.SceneObject.Destroy();
    }

    /// <summary>The usual address is the short name of the class.</summary>
    private async Task<T> CreateButton<T>(Transform parent, Action<T> setUp, string? address = null) where T : Component
    {
        SceneObject template = await assetProvider.Load<SceneObject>(address ?? typeof(T).Name);
        T button = diContainer.Instantiate(template, parent).Require<T>();
        setUp(button);
        return button;
    }

    private async Task<UIWindow?> Create(string address, Type window, Transform parent)
    {
        SceneObject template = await assetProvider.Load<SceneObject>(address);
        return parent.IsAlive() ? diContainer.Instantiate(template, parent).GetAll<UIWindow>().Find(window.IsInstanceOfType) : null;
    }
}
