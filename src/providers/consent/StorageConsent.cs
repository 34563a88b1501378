namespace Tarnwick.Providers.Consent;

/// <summary>The player's stored answer to the consent form, for those who have to abide by it.</summary>
public static class StorageConsent
{
    /// <summary>False where the form was never asked. An answer that cannot be read counts as a refusal.</summary>
    public static bool IsRefused
    {
        get
        {
            try
            {
                return Preferences.GetString(ConsentKeys.ConsentString) is { Length: > 0 } answer && !ConsentString.AllowsStorage(answer);
            }
            catch (FormatException)
            {
                return true;
            }
        }
    }
}
