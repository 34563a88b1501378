namespace OstrelSDK.Module.RemoteConfig;

using System.Globalization;
using OstrelSDK.Module.Core;

/// <summary>A remote value with its text. No conversion throws: what cannot be read is zero, false or empty.</summary>
public readonly struct ConfigValue(object? value) : IConfigValue
{
    private readonly string? _text = ValueUtility.TextOf(value);

    public object? Value { get; } = value;

    public string StringValue => _text ?? "";

    public bool BoolValue => bool.TryParse(StringValue, out bool flag) && flag;

    public int IntValue => Parse<int>(StringValue);

    public long LongValue => Parse<long>(StringValue);

    public float FloatValue => Parse<float>(StringValue.Replace(',', '.'));

    public double DoubleValue => Parse<double>(StringValue.Replace(',', '.'));

    public IEnumerable<byte> BytesValue
    {
        get
        {
            byte[] bytes = new byte[StringValue.Length];
            if (Convert.TryFromBase64String(StringValue, bytes, out int length))
                return bytes[..length];

            Ostrel.Logger.LogError($"\"{StringValue}\" cannot be parsed to BytesArray, returning empty array");
            return [];
        }
    }

    bool IConfigValue.BooleanValue => BoolValue;

    IEnumerable<byte> IConfigValue.ByteArrayValue => BytesValue;

    public object? GetEnum(Type type) => Enum.TryParse(type, StringValue, out object? member) ? member : null;

    public T GetEnum<T>() where T : struct, Enum => Enum.TryParse(StringValue, out T member) ? member : default;

    public override string ToString() => StringValue;

    private static T Parse<T>(string text) where T : struct, INumber<T> =>
        T.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out T number) ? number : T.Zero;
}
