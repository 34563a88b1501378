namespace OstrelSDK.Module.RemoteConfig;

using System.Reflection;
using System.Runtime.CompilerServices;
using OstrelSDK.Module.Core;

/// <summary>Finds and fills the fields of remote data objects.</summary>
internal static class RemoteFields
{
    public static IEnumerable<(string Key, FieldInfo Field)> Of(Type type) => type
        .GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
        .Where(field => !field.IsDefined(typeof(CompilerGeneratedAttribute)))
        .Select(field => (field.GetCustomAttribute<RemoteKeyOverride>()?.Key ?? field.Name, field));

    /// <summary>
    /// A field for which <paramref name="read"/> gives nothing stays as it is; one that fails is logged in the given format.
    /// </summary>
    public static void Fill(IRemoteConfigData data, Func<string, Type, object?> read, string errorFormat)
    {
        foreach ((string key, FieldInfo field) in Of(data.GetType()))
        {
            try
            {
                if (read(key, field.FieldType) is { } value)
                    field.SetValue(data, value);
            }
            catch (Exception error)
            {
                Ostrel.Logger.LogError(string.Format(errorFormat, data.GetType().Name, field.Name, error));
            }
        }
    }

    /// <returns>Null for a type that a remote field cannot have.</returns>
    public static object? Read(IValuesGetter values, string key, Type type) => Type.GetTypeCode(type) switch
    {
        _ when type.IsEnum => values.GetEnum(key, type),
        TypeCode.String => values.GetString(key),
        TypeCode.Int32 => values.GetInt(key),
        TypeCode.Int64 => values.GetLong(key),
        TypeCode.Boolean => values.GetBool(key),
        TypeCode.Single => values.GetFloat(key),
        TypeCode.Double => values.GetDouble(key),
        _ => null,
    };

    /// <returns>Null for a type that a remote field cannot have.</returns>
    public static object? Convert(ConfigValue value, Type type) => Type.GetTypeCode(type) switch
    {
        _ when type.IsEnum => value.GetEnum(type),
        TypeCode.String => value.StringValue,
        TypeCode.Int32 => value.IntValue,
        TypeCode.Int64 => value.LongValue,
        TypeCode.Boolean => value.BoolValue,
        TypeCode.Single => value.FloatValue,
        TypeCode.Double => value.DoubleValue,
        _ => null,
    };
}
