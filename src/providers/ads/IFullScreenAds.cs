namespace Tarnwick.Providers.Ads;

/// <summary>Ads that cover the game. One that has been shown is no longer ready.</summary>
public interface IFullScreenAds : IAdChannel
{
    event Action<AdInfo>? Displayed;

    event Action<AdInfo, ProviderError>? DisplayFailed;

    /// <summary>Comes before <see cref="Hidden"/>, or within half a second after it.</summary>
    event Action<AdInfo>? RewardEarned;

    event Action<AdInfo>? Hidden;

    void Load(string unitId);

    bool IsReady(string unitId);

    void Show(string unitId, string placement);
}
