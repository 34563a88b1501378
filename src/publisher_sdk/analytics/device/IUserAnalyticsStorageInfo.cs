namespace OstrelSDK.Module.Analytics;

/// <summary>The storage, in bytes.</summary>
public interface IUserAnalyticsStorageInfo
{
    long MainStorageFreeSize { get; }

    long MainStorageTotalSize { get; }

    long ExtendedStorageFreeSize { get; }

    long ExtendedStorageTotalSize { get; }
}
