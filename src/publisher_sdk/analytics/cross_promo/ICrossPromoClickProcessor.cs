namespace OstrelSDK.Module.Analytics;

/// <summary>Leads the player from a clicked cross-promotion ad to the store.</summary>
public interface ICrossPromoClickProcessor
{
    void OnClick(ICrossPromoAdActionParams ad);
}
