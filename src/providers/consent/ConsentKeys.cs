namespace Tarnwick.Providers.Consent;

/// <summary>The standard preference keys under which a consent platform leaves the player's answer for others to read.</summary>
public static class ConsentKeys
{
    public const string ConsentString = "IABTCF_TCString";
    public const string AdditionalConsents = "IABTCF_AddtlConsent";
    public const string GdprApplies = "IABTCF_gdprApplies";
}
