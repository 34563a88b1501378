namespace OstrelSDK.Module.Core;

using Tarnwick.Providers;

/// <summary>One class of the platform's own code, called through the bridge.</summary>
internal sealed class NativeClass(INativeBridge bridge, string name)
{
    /// <returns>Null where the platform has no such class.</returns>
    public static NativeClass? Find(string name) =>
        OutsideServices.Current.Native is var bridge && bridge.HasClass(name) ? new NativeClass(bridge, name) : null;

    public void Call(string method, params object?[] arguments) => bridge.Call(name, method, arguments);

    public T? Call<T>(string method, params object?[] arguments) => bridge.Call(name, method, arguments) is T result ? result : default;
}
