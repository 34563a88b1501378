/*
 * Lets a method return either a plain value or a ModError through the implicit conversions, while
 * Select converts a value and passes an error on unchanged.
 */
namespace Tarnwick.Providers.Mods;

/// <summary>A value, or the reason why there is none.</summary>
public readonly record struct ModResult<T>(T? Value, ModError? Error) where T : class
{
    public static implicit operator ModResult<T>(T value) => new(value, null);

    public static implicit operator ModResult<T>(ModError error) => new(null, error);

    public ModResult<TOther> Select<TOther>(Func<T, TOther> convert) where TOther : class =>
        new(Value is null ? null : convert(Value), Error);
}
