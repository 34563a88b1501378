/*
 * Decides whether consent is needed, shows the form and stores the answer under the standard keys
 * that StorageConsent reads. The usual path is UpdateStatus, LoadForm, ShowForm and then Choose,
 * each step relying on what the one before it settled. Status lives in the preferences, while the
 * availability of the form lasts only as long as this object.
 */
namespace Tarnwick.Providers.Consent;

/// <summary>Asks for consent with a form of our own, and keeps the answer in the preferences.</summary>
public sealed class LocalConsentPlatform : StandIn, IConsentPlatform
{
    private const string StatusKey = "Local.Consent.Status";
    private const string NoAdditionalConsents = "2~~dv.";

    /// <summary>
    /// Held from ShowForm until the answer, and so also the mark of an open form.
    /// </summary>
    private Action<ProviderError?>? _closed;
    private SceneObject? _form;

    public string Version => "1.0.0";

    public bool IsConsentRequired { get; set; }

    public ConsentStatus Status
    {
        // Stored as a number, so reordering ConsentStatus would change the meaning of saved
        // values.
        get => (ConsentStatus)Preferences.GetInt(StatusKey);
        private set => Preferences.SetInt(StatusKey, (int)value);
    }

    public bool IsFormAvailable { get; private set; }

    public bool IsFormShowing => _closed is not null;

    public void UpdateStatus(bool isUnderAge, Action<ProviderError?> done) => Answer(() =>
    {
        // A failed update leaves the stored status as it was.
        if (!IsFailing)
            SettleStatus(IsConsentRequired && !isUnderAge);

        done(IsFailing ? Failure : null);
    });

    public void LoadForm(Action<ProviderError?> done) => Answer(() =>
    {
        // Obtained counts too, so that a player who has answered can open the form again and
        // change the answer.
        IsFormAvailable = !IsFailing && Status is ConsentStatus.Required or ConsentStatus.Obtained;
        done(IsFormAvailable ? null : new ProviderError(ProviderError.General, "No form is available."));
    });

    public void ShowForm(Action<ProviderError?> closed)
    {
        if (IsFailing || !IsFormAvailable || IsFormShowing)
        {
            Answer(() => closed(new ProviderError(ProviderError.General, "The form cannot be shown.")));
            return;
        }

        Accept();
        _closed = closed;
        _form = ConsentForm.Open(Choose);
    }

    /// <summary>The player's answer to the open form.</summary>
    public void Choose(bool consents)
    {
        if (_closed is not { } closed)
            return;

        // Cleared first, so that a second answer to the same form is ignored.
        _closed = null;
        _form?.Destroy();
        // A refusal is Obtained as well; only the consent string tells the two answers apart.
        Status = ConsentStatus.Obtained;
        Preferences.SetString(ConsentKeys.ConsentString, ConsentString.Encode(consents));
        Preferences.SetString(ConsentKeys.AdditionalConsents, NoAdditionalConsents);
        Preferences.Flush();
        MainThread.Post(() => closed(null));
    }

    public void Reset()
    {
        Accept();
        IsFormAvailable = false;
        foreach (string key in (string[])[StatusKey, ConsentKeys.ConsentString, ConsentKeys.AdditionalConsents, ConsentKeys.GdprApplies])
            Preferences.Remove(key);
    }

    /// <summary>
    /// An under-age player in a region that requires consent gets 0 and NotRequired. An earlier
    /// answer stays stored, and makes the status Obtained once consent is required again.
    /// </summary>
    private void SettleStatus(bool isRequired)
    {
        Preferences.SetInt(ConsentKeys.GdprApplies, isRequired ? 1 : 0);
        if (!isRequired)
            Status = ConsentStatus.NotRequired;
        else
            Status = Preferences.Has(ConsentKeys.ConsentString) ? ConsentStatus.Obtained : ConsentStatus.Required;
    }
}
