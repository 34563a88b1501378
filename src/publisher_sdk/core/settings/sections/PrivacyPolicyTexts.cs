/*
 * Carries the wording of the privacy window as one set of header, descriptions, link texts and
 * button. The constructor and both FillTexts overloads end in the same method, which replaces the
 * whole set and passes the required texts through Checked. Defaults assembles the built-in wording
 * from shared sentence fragments.
 */
namespace OstrelSDK.Module.Core.Data.ModulesSettings;

using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

/// <summary>What the privacy window says.</summary>
public sealed class PrivacyPolicyTexts
{
    /// <summary>
    /// Continues a sentence that breaks off after "our Terms of Use, ", hence the lower-case start.
    /// The closing blank line separates it from the paragraph about the button.
    /// </summary>
    private const string Documents =
        "which sets out the terms of use of this game, and our Privacy Policy, which explains what information of yours we process, " +
        "how we process your information, the privacy rights available to you, and instructions on exercising such privacy rights.\n\n";

    private const string Request = "Please read our Terms of Use, " + Documents;

    private const string RenewedRequest =
        "To be consistent with data protection laws in the EU, we are asking you to take a moment to review our Terms of Use, " + Documents;

    /// <summary>
    /// Follows a clause that ends in a comma, both in Choices and in Defaults, so it must keep its
    /// lower-case start.
    /// </summary>
    private const string Confirmation = "you confirm that you acknowledge and accept our Terms of Use and Privacy Policy.";

    private const string Choices =
        "Tap the “Continue” button to select your privacy choices before you start the game. " +
        "You can change your selection later in the Privacy Settings section in the game settings menu.\n\n" +
        "By tapping the “Continue” button and setting up your privacy choices, " + Confirmation;

    public PrivacyPolicyTexts(
        string header,
        string defaultDescription,
        string tcfDescription,
        string privacyPolicyLinkText,
        string termsOfUseLinkText,
        string acceptButton,
        string? defaultToTcfDescription = null) =>
        FillTexts(
            header, defaultDescription, tcfDescription, privacyPolicyLinkText, termsOfUseLinkText, acceptButton, defaultToTcfDescription);

    /// <summary>
    /// Builds a new object on each access, so calling FillTexts on one result does not alter the
    /// next.
    /// </summary>
    public static PrivacyPolicyTexts Defaults => new(
        "Thanks for choosing this game",
        Request + "By tapping the “Continue” button, " + Confirmation,
        Request + Choices,
        "Privacy Policy",
        "Terms of Use",
        "Continue",
        RenewedRequest + Choices);

    public string Header { get; private set; } = "";

    public string DefaultDescription { get; private set; } = "";

    /// <summary>Shown when the consent form is to follow.</summary>
    public string TcfDescription { get; private set; } = "";

    /// <summary>Shown when the consent form is to follow and the player has accepted an earlier window.</summary>
    public string DefaultToTcfDescription { get; private set; } = "";

    public string PrivacyPolicyLinkText { get; private set; } = "";

    public string TermsOfUseLinkText { get; private set; } = "";

    public string AcceptButton { get; private set; } = "";

    public static bool IsTextValid([NotNullWhen(true)] string? text) => !string.IsNullOrWhiteSpace(text);

    /// <summary>
    /// Overwrites the whole set even when a text is invalid; nothing of the earlier wording is kept
    /// for it.
    /// </summary>
    public void FillTexts(
        string header,
        string defaultDescription,
        string tcfDescription,
        string privacyPolicyLinkText,
        string termsOfUseLinkText,
        string acceptButton,
        string? defaultToTcfDescription = null)
    {
        Header = Checked(header);
        DefaultDescription = Checked(defaultDescription);
        TcfDescription = Checked(tcfDescription);
        PrivacyPolicyLinkText = Checked(privacyPolicyLinkText);
        TermsOfUseLinkText = Checked(termsOfUseLinkText);
        AcceptButton = Checked(acceptButton);
        // Optional, so a blank value is not logged but replaced by TcfDescription, which must
        // therefore be assigned first.
        DefaultToTcfDescription = IsTextValid(defaultToTcfDescription) ? defaultToTcfDescription : TcfDescription;
    }

    public void FillTexts(PrivacyPolicyTexts other) => FillTexts(
        other.Header,
        other.DefaultDescription,
        other.TcfDescription,
        other.PrivacyPolicyLinkText,
        other.TermsOfUseLinkText,
        other.AcceptButton,
        other.DefaultToTcfDescription);

    /// <summary>
    /// Reports a blank text without rejecting it: null becomes "", while "  " is kept as it is.
    /// Callers leave out the second argument so that the compiler fills in the expression they
    /// passed; Checked(header) logs "Argument: header".
    /// </summary>
    private static string Checked(string text, [CallerArgumentExpression(nameof(text))] string argument = "")
    {
        if (!IsTextValid(text))
            Ostrel.Logger.LogError($"Invalid text! Argument: {argument}");

        return text ?? "";
    }
}
