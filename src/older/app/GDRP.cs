/*
 * Keeps the player's consent as a stored integer, where zero or a missing value means not
 * accepted. ShowGDPR reads it and opens the panel if needed; the accept button then leads to
 * Accept, which stores 1 and closes the panel. LoadAndShowCmpFlow sets the same IsAccepted flag
 * from another key, so whichever read ran last decides its value.
 */
using Tarnwick.Providers;

/// <summary>The older consent panel. It shows until the player has accepted once.</summary>
public sealed class GDRP : Component
{
    private const string AcceptedKey = "gdpr";
    private const string ConsentFlowKey = "cmp";

    public string privacyUrl = "";
    public string termsUrl = "";
    public SceneObject panelGDPR = null!;

    [Authored] internal UIButton _acceptButton = null!;

    public bool IsAccepted { get; private set; }

    /// <summary>The text between two markers; empty when either is missing.</summary>
    public static string getBetween(string strSource, string strStart, string strEnd) =>
        strSource.Split(strStart, 2) is [_, var rest] && rest.Split(strEnd, 2) is [var between, _] ? between : "";

    public void ShowGDPR()
    {
        IsAccepted = Preferences.GetInt(AcceptedKey) != 0;
        Log.Info(IsAccepted ? "GDPR accepted!" : "GDPR not accept!");
        if (IsAccepted)
            return;

        panelGDPR.SetActive(true);
        // Showing the panel twice before an answer would otherwise attach the handler twice.
        _acceptButton.ButtonClicked -= AcceptButtonClicked;
        _acceptButton.ButtonClicked += AcceptButtonClicked;
    }

    public void Accept()
    {
        Preferences.SetInt(AcceptedKey, 1);
        IsAccepted = true;
        panelGDPR.SetActive(false);
    }

    /// <summary>
    /// Reads the stored value and opens no panel; nothing in this class writes that key.
    /// </summary>
    public void LoadAndShowCmpFlow() => IsAccepted = Preferences.GetInt(ConsentFlowKey) != 0;

    public void OpenPrivacy() => OutsideServices.Current.Links.Open(privacyUrl);

    public void OpenTerms() => OutsideServices.Current.Links.Open(termsUrl);

    private void AcceptButtonClicked(UIButton button)
    {
        button.ButtonClicked -= AcceptButtonClicked;
        Accept();
    }
}
