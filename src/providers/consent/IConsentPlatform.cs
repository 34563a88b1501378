namespace Tarnwick.Providers.Consent;

/// <summary>Knows whether the player must be asked for consent, asks, and stores the answer.</summary>
public interface IConsentPlatform
{
    string Version { get; }

    ConsentStatus Status { get; }

    bool IsFormAvailable { get; }

    /// <summary>Brings <see cref="Status"/> up to date. Every callback here gets null on success.</summary>
    void UpdateStatus(bool isUnderAge, Action<ProviderError?> done);

    void LoadForm(Action<ProviderError?> done);

    void ShowForm(Action<ProviderError?> closed);

    void Reset();
}

/// <summary>Where the player stands with consent.</summary>
public enum ConsentStatus
{
    Unknown,
    NotRequired,
    Required,
    Obtained,
}
