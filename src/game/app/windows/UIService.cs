namespace CodeBase.Infrastructure.Services;

using CodeBase.Infrastructure.Factories;

/// <summary>A scene's windows: at most one of each class, made when first opened and destroyed when closed.</summary>
[Shared]
public sealed class UIService(IUIFactory uiFactory, Transform windowsParent)
{
    private const string LogPrefix = "[UI SERVICE] ";

    private readonly OrderedDictionary<Type, UIWindow> _windows = [];
    private readonly HashSet<Type> _windowsInProcess = [];

    public async Task<T?> OpenWindow<T>(params object?[] parameters) where T : UIWindow => (T?)await OpenWindow(typeof(T), parameters);

    /// <summary>
    /// Gives no window while one of that class is still being made, when its template has none, or when the scene has gone.
    /// </summary>
    public async Task<UIWindow?> OpenWindow(Type type, params object?[] parameters)
    {
        Log.Info($"Opening window of type {type.FullName}");
        UIWindow? window = _windows.GetValueOrDefault(type).IfAlive() ?? await RegisterWindowByType(type);
        if (window is null)
            return null;

        await window.Open(parameters);
        Log.Info($"{LogPrefix}Open window {type.FullName}");
        return window;
    }

    public void CloseWindow<T>() where T : UIWindow => CloseWindow(typeof(T));

    public void CloseWindow(Type type)
    {
        if (!_windows.Remove(type, out UIWindow? window) || !window.IsAlive())
            return;

        Log.Info($"{LogPrefix}Close window {window.GetType().FullName}");
        window.Close();
        uiFactory.DestroyWindow(window);
    }

    public void CloseAllWindows() => _windows.Keys.ToList().ForEach(CloseWindow);

    /// <summary>Neither makes nor opens one.</summary>
    public T? GetWindow<T>() where T : UIWindow => (T?)_windows.GetValueOrDefault(typeof(T)).IfAlive();

    private async Task<UIWindow?> RegisterWindowByType(Type type)
    {
        if (!windowsParent.IsAlive() || !_windowsInProcess.Add(type))
            return null;

        try
        {
            Log.Info($"{LogPrefix}Create window {type.FullName}");
            if (await uiFactory.CreateWindow(type, windowsParent) is { } window)
                return _windows[type] = window;

            Log.Error($"{LogPrefix}Failed to create window of type {type.FullName}. Factory returned null.");
            return null;
        }
        catch (OperationCanceledException)
        {
            return null;
        }
        finally
        {
            _windowsInProcess.Remove(type);
        }
    }
}
