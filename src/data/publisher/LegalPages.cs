namespace Tarnwick.Data.Publisher;

using Tarnwick.Providers.Analytics;
using Tarnwick.Providers.Web;

/// <summary>The privacy policy and the terms of use.</summary>
internal static class LegalPages
{
    public const string PrivacyPolicyAddress = "tarnwick://privacy-policy";
    public const string TermsOfUseAddress = "tarnwick://terms-of-use";

    public static TextPage PrivacyPolicy() => new(
        "Privacy Policy",
        [
            new("Everything stays on this machine",
                "Tarnwick opens no network connection. It has no account, and nothing you do in it is sent to us or to anyone else."),
            new("What the game keeps",
                "Your settings, saves, vehicles, characters and workshop items are files in the game's data folder. " +
                "So are your answers to the privacy window and the consent form, and two random ids made up on the first start."),
            new("Analytics",
                "The game notes events such as opened windows and spawned objects, with a few facts about this computer. " +
                $"The last {AnalyticsJournal.Capacity} of a session are written to {AnalyticsJournal.FileName} in the data folder, " +
                "where you can read them. They go nowhere else."),
            new("Ads", "The ads are plain cards that the game draws itself. No ad network is involved, and nobody tracks you."),
            new("Removing your data", "Delete the game's data folder. There is no other copy."),
        ],
        [new("Terms of Use", TermsOfUseAddress)]);

    public static TextPage TermsOfUse() => new(
        "Terms of Use",
        [
            new("Playing", "Play Tarnwick as you like. It is a sandbox: build things, break things, and start again."),
            new("What you make is yours",
                "Your maps, vehicles and characters are stored only on this machine. The workshop is local too: " +
                "publishing there shares nothing with anyone. If you export a file and pass it on, that is your decision."),
            new("No purchases", "Nothing in the game costs money, and its coins have no value outside it."),
            new("No warranty", "The game comes as it is. Keep a copy of the saves that matter to you."),
        ],
        [new("Privacy Policy", PrivacyPolicyAddress)]);
}
