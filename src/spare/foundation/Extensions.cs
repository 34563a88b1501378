/// <summary>Lets a value be set up in the middle of an expression.</summary>
public static class Extensions
{
    public static T With<T>(this T value, Action<T>? action, bool condition = true)
    {
        if (condition)
            action?.Invoke(value);
        return value;
    }

    public static T With<T>(this T value, Action<T>? action, Func<bool> condition) => value.With(action, condition());
}
