namespace OstrelSDK.Module.PrivacyPolicy;

/// <summary>The player's acceptance of the privacy policy and the terms of use.</summary>
public interface IPrivacyPolicyService
{
    string PrivacyPolicyLink { get; }

    string TermsOfUseLink { get; }

    bool IsGdprAccepted { get; }

    /// <summary>The window was accepted while the consent form was needed.</summary>
    bool IsTcfGdprAccepted { get; }

    bool IsTcfGdprNeeded { get; }

    /// <summary>Shows the privacy window and the consent form where they are due, and waits for the player.</summary>
    IEnumerator<Wait> InitializeGDPR();

    void AcceptPrivacyPolicy();

    void OpenPrivacyPolicyLink();

    void OpenTermsOfUseLink();

    void AcceptTcfPrivacyPolicy();
}
