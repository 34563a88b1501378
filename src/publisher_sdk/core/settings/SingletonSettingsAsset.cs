namespace OstrelSDK.Module.Core.Data;

/// <summary>A module's own settings asset, found under its type's name. A missing one is replaced by the defaults.</summary>
public abstract class SingletonSettingsAsset<T> : Asset where T : SingletonSettingsAsset<T>, new()
{
    private static T? _found;
    private static T? _fallback;

    static SingletonSettingsAsset() => Runtime.OnReset(() => _found = _fallback = null);

    public static T Instance => Found ?? (_fallback ??= new T());

    public static bool DoesInstanceExist => Found is not null;

    private static T? Found => _found ??= ResourcesUtility.Load<T>(typeof(T).Name);
}
