namespace OstrelSDK.Module.Quenta;

/// <summary>The names of the events that only the publisher's own client gets, and of their properties.</summary>
public static class QuentaConstants
{
    public const string SdkInit = "ostrel_sdk_init";
    public const string CmpChoice = "cmp_choice";

    public const string Number = "num";
    public const string Time = "time";
    public const string AdditionalConsents = "addtl_consents";
    public const string TcfString = "tcf_string";
    public const string TimeSinceStartup = "time_since_startup";
    public const string SdkInitTime = "sdk_init_time";
    public const string SdkInitTimeNoUser = "sdk_init_time_no_user";
    public const string ModulesInfo = "modules_info";
    public const string InitTime = "init_time";
    public const string InitTimeNoUser = "init_time_no_user";

    public static IdReport AppsFlyerId { get; } = new(
        "appsFlyerUserId", "sdk_appsflyer_id", "sdk_appsflyer_id_changed", "appsflyer_device_id");

    public static IdReport FirebaseId { get; } =
        new("firebaseUserId", "sdk_fbs_app_instance_id", "sdk_fbs_app_instance_id_changed", "app_instance_id");

    /// <summary>How another provider's id is reported, and where the hash of the last one is kept.</summary>
    public sealed record IdReport(string PreferenceKey, string FirstEvent, string ChangeEvent, string Parameter);
}
