namespace OstrelSDK.Module.RemoteConfig;

using System.Reflection;
using OstrelSDK.Module.Core;

/// <summary>The game's remote data classes, listed in a text resource by their full names, one a line.</summary>
public static class RemoteDataTypes
{
    public const string ResourceName = nameof(RemoteDataTypes);

    /// <summary>Names that no class has are dropped.</summary>
    public static List<Type> Load()
    {
        string[] names = ResourcesUtility.Load<string>(ResourceName)?.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries) ?? [];
        Assets.ByPath.Release(ResourceName);
        return [.. names.Select(Find).OfType<Type>()];
    }

    internal static bool IsDataClass(Type type) =>
        type.BaseType is { IsGenericType: true } parent && parent.GetGenericTypeDefinition() == typeof(AbstractRemoteData<>);

    internal static void RequireDataClass(Type type)
    {
        if (!IsDataClass(type))
            throw new InvalidOperationException($"{type.FullName} is not a subclass of AbstractRemoteData<T>");
    }

    internal static IRemoteConfigData Register(Type type)
    {
        RequireDataClass(type);
        MethodInfo register =
            type.BaseType!.GetMethod(nameof(AbstractRemoteData<>.RegisterInstance), BindingFlags.Public | BindingFlags.Static) ??
            throw new InvalidOperationException($"RegisterInstance method not found on type {type.BaseType.FullName}");
        return (IRemoteConfigData)register.Invoke(null, null)!;
    }

    private static Type? Find(string name) =>
        ReflectionUtility.GetAssemblies().Select(code => code.GetType(name)).OfType<Type>().FirstOrDefault();
}
