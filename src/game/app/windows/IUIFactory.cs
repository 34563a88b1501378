namespace CodeBase.Infrastructure.Factories;

/// <summary>Makes and destroys windows for a window service.</summary>
public interface IUIFactory
{
    Task<UIWindow?> CreateWindow(Type window, Transform parent);

    void DestroyWindow(UIWindow window);
}
