/*
 * Holds the text of the privacy policy and the terms of use, each made on demand as a TextPage of
 * titled sections with a link at the end. PublisherContent registers both methods under the two
 * addresses, and PublisherSettings gives the same addresses to the SDK as its links. The pages
 * refer to each other by address; if each built the other, the calls would never end.
 */
namespace Tarnwick.Data.Publisher;

using Tarnwick.Providers.Analytics;
using Tarnwick.Providers.Web;

/// <summary>The privacy policy and the terms of use.</summary>
internal static class LegalPages
{
    /// <summary>
    /// Serves both as the key of the registered page and as the link in the settings, so the two
    /// agree as long as they share this constant.
    /// </summary>
    public const string PrivacyPolicyAddress = "tarnwick://privacy-policy";
    public const string TermsOfUseAddress = "tarnwick://terms-of-use";

    /// <summary>
    /// The number of events and the file name come from AnalyticsJournal and follow it when it
    /// changes. The rest is plain text: whoever changes what is stored, or what a refusal removes,
    /// has to change the wording too.
    /// </summary>
    public static TextPage PrivacyPolicy() => new(
        "Privacy Policy",
        [
            new("No network", "Tarnwick opens no network connection, and nothing you do in it is sent to us."),
            new("What the game keeps",
                "Your settings, saves, vehicles, characters and installed mods are files in the game's data folder. " +
                "So are your answers to the privacy window and the consent form, and a random player id made up on the first start."),
            new("The workshop",
                "The workshop knows you by that id. It keeps your account, subscriptions, votes, reports and uploads in its folder, " +
                "which is inside the data folder. If you start the game with --workshop-dir, it is the folder that you name, " +
                "and everyone who can open that folder can read them. " +
                "An e-mail address that you give is stored with your settings, and stays there after you log out."),
            new("Analytics",
                "The game notes events such as opened windows and spawned objects, with two more random ids and a few facts about " +
                $"this computer. The last {AnalyticsJournal.Capacity} of a session are written to {AnalyticsJournal.FileName} " +
                "in the data folder, where you can read them. They go nowhere else. " +
                "If you refuse in the consent form, neither that file nor the two ids are kept."),
            new("Ads", "The ads are plain cards that the game draws itself. No ad network is involved, and nobody tracks you."),
            new("Removing your data",
                "Delete the game's data folder. What you put into a shared workshop folder stays until its keeper removes it, " +
                "and those who installed your uploads have copies of their own."),
        ],
        [new("Terms of Use", TermsOfUseAddress)]);

    /// <summary>
    /// What it says of shared workshop folders has to agree with the workshop section of the
    /// privacy policy.
    /// </summary>
    public static TextPage TermsOfUse() => new(
        "Terms of Use",
        [
            new("Playing", "Play Tarnwick as you like. It is a sandbox: build things, break things, and start again."),
            new("What you make is yours",
                "Your maps, vehicles and characters are stored on this machine. What you publish in the workshop can be installed " +
                "by everyone who uses the same workshop folder, which is only you unless you start the game with a shared one. " +
                "If you export a file and pass it on, that is your decision."),
            new("No purchases", "Nothing in the game costs money, and its coins have no value outside it."),
            new("No warranty", "The game comes as it is. Keep a copy of the saves that matter to you."),
        ],
        [new("Privacy Policy", PrivacyPolicyAddress)]);
}
