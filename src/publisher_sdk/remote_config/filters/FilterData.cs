namespace OstrelSDK.Module.RemoteConfig;

/// <summary>For each analytics provider, a JSON list of the events that it must not get.</summary>
[RemoteConfigData(isPermanent: false)]
public sealed class FilterData : AbstractRemoteData<FilterData>
{
    public const string DefaultValue = """{"BlockedEvents":[""]}""";

    public const string QuentaDefaultFilter = "{\"BlockedEvents\":[" +
        "\"ad_banner_request\",\"ad_inter_request\",\"ad_inter_response\",\"ad_inter_try_show\",\"ad_inter_needed\"," +
        "\"ad_reward_request\",\"ad_reward_response\",\"ad_reward_try_show\"," +
        "\"custom_ad_banner_request\",\"custom_ad_banner_response\",\"custom_ad_reward_request\",\"custom_ad_reward_response\"," +
        "\"custom_ad_inter_request\",\"custom_ad_inter_response\"," +
        "\"screen_show\",\"screen_action\",\"cmp_choice\",\"anr_detected\",\"anr_false_positive_detected\"," +
        "\"remote_config_request\",\"remote_config_response\",\"remote_config_response_error\",\"remote_config_update\"]}";

    [RemoteKeyOverride("AMEventsFilter")] public string AppMetricaAnalyticsFilter = DefaultValue;
    [RemoteKeyOverride("AFEventsFilter")] public string AppsFlyerAnalyticsFilter = DefaultValue;
    [RemoteKeyOverride("FBSEventsFilter")] public string FirebaseAnalyticsFilter = DefaultValue;
    [RemoteKeyOverride("QuentaEventsFilter")] public string QuentaFilter = QuentaDefaultFilter;

    protected override FilterData GetInstance() => this;
}
