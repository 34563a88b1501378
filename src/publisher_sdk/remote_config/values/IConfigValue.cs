namespace OstrelSDK.Module.RemoteConfig;

/// <summary>A remote value, read as whatever type the caller wants.</summary>
public interface IConfigValue
{
    string StringValue { get; }

    bool BooleanValue { get; }

    long LongValue { get; }

    double DoubleValue { get; }

    IEnumerable<byte> ByteArrayValue { get; }
}
