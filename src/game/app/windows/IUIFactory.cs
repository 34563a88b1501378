namespace CodeBase.Infrastructure.Factories;

/// <summary>Makes and destroys windows for a window service.</summary>
public interface IUIFactory
{
    Task LoadWindow(Type window);

    Task<UIWindow?> CreateWindow(Type window, Transform parent);

    void DestroyWindow(UIWindow window);
}
