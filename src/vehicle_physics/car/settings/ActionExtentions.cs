/*
 * Null-checks a delegate before calling it, so raising an event that has no subscribers does
 * nothing instead of throwing.
 */
namespace Kestrow;

/// <summary>Calls a callback if there is one.</summary>
public static class ActionExtentions
{
    public static void SafeInvoke(this Action? action) => action?.Invoke();

    public static void SafeInvoke<T>(this Action<T>? action, T value) => action?.Invoke(value);

    public static void SafeInvoke<T1, T2>(this Action<T1, T2>? action, T1 first, T2 second) => action?.Invoke(first, second);
}
