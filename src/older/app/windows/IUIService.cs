/// <summary>The older generation's windows: at most one of each class.</summary>
[Shared]
public interface IUIService
{
    /// <summary>A window that this makes is also bound in the scene's container, until it is closed.</summary>
    Task OpenWindow<T>(params object?[] parameters) where T : UIWindow;

    Task OpenWindow(Type type, params object?[] parameters);

    void CloseWindow<T>() where T : UIWindow;

    void CloseWindow(Type type);

    void CloseAllWindows();

    /// <summary>Makes the window if there is none, but does not open it.</summary>
    Task<UIWindow?> GetWindow<T>() where T : UIWindow;
}
