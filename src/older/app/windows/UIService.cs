/*
 * Keeps the open or prepared windows of a scene by class and has UIFactory make the missing ones.
 * Opening and getting meet in GetOrMake, which returns a living window or starts Register, while
 * _windowsInProcess holds the task of a window still being made, so that no second one is started.
 * CloseWindow takes the window out of the registry, closes it and has the factory destroy it.
 */
namespace Game.Older;

/// <summary>The older registry of a scene's windows.</summary>
public sealed class UIService(UIFactory uiFactory, Transform windowsParent) : IUIService
{
    private const string LogPrefix = "[UI SERVICE] ";

    private readonly OrderedDictionary<Type, UIWindow> _windows = [];
    private readonly Dictionary<Type, Task<UIWindow?>> _windowsInProcess = [];

    public Task OpenWindow<T>(params object?[] parameters) where T : UIWindow => Open(typeof(T), Create<T>, parameters);

    public Task OpenWindow(Type type, params object?[] parameters) =>
        Open(type, () => uiFactory.CreateWindow(type, windowsParent), parameters);

    public void CloseWindow<T>() where T : UIWindow => CloseWindow(typeof(T));

    public void CloseWindow(Type type)
    {
        // Removed before it is closed, so a repeated call during Close finds nothing. A window
        // already destroyed elsewhere only loses its entry.
        if (!_windows.Remove(type, out UIWindow? window) || !window.IsAlive())
            return;

        Log.Info($"{LogPrefix}Close window {window.GetType().FullName}");
        window.Close();
        uiFactory.DestroyWindow(window);
    }

    /// <summary>
    /// Copies the keys, since CloseWindow removes from the dictionary being walked. Windows still
    /// being made are not in it yet.
    /// </summary>
    public void CloseAllWindows() => _windows.Keys.ToList().ForEach(CloseWindow);

    /// <summary>
    /// Joins a creation already under way, so both callers get the same window.
    /// </summary>
    public Task<UIWindow?> GetWindow<T>() where T : UIWindow =>
        _windowsInProcess.GetValueOrDefault(typeof(T)) ?? GetOrMake(typeof(T), Create<T>);

    /// <summary>
    /// Awaits only to turn the task's type into that of the base window, as tasks cannot be
    /// converted directly.
    /// </summary>
    private async Task<UIWindow?> Create<T>() where T : UIWindow => await uiFactory.CreateWindow<T>(windowsParent);

    private async Task Open(Type type, Func<Task<UIWindow?>> create, object?[] parameters)
    {
        // While the class is still being made, the call ends at once and its parameters go unused.
        if (_windowsInProcess.ContainsKey(type) || await GetOrMake(type, create) is not { } window)
            return;

        await window.Open(parameters);
        Log.Info($"{LogPrefix}Open window {type.FullName}");
    }

    private async Task<UIWindow?> GetOrMake(Type type, Func<Task<UIWindow?>> create)
    {
        if (_windows.GetValueOrDefault(type).IfAlive() is { } known)
            return known;

        try
        {
            return await (_windowsInProcess[type] = Register(type, create));
        }
        finally
        {
            // Runs after a failure too, so that a later call can try again.
            _windowsInProcess.Remove(type);
        }
    }

    private async Task<UIWindow?> Register(Type type, Func<Task<UIWindow?>> create)
    {
        if (await create() is not { } window)
        {
            // A scene that has gone meanwhile wants no window, which is not a failure.
            if (windowsParent.IsAlive())
                Log.Error($"{LogPrefix}Failed to create window of type {type.FullName}. Factory returned null.");
            return null;
        }

        Log.Info($"{LogPrefix}Create window {type.FullName}");
        window.Closer = _ => CloseWindow(type);
        return _windows[type] = window;
    }
}
