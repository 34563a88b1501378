/*
 * Starts the desktop program: declares the command line's options, turns the given ones into
 * launch options and hands those to DesktopHost. Nothing of the game runs until the last line
 * parses the arguments and invokes the action. Whatever DesktopHost.Run returns comes back through
 * Invoke as the exit code.
 */
using System.CommandLine;
using Tarnwick.Data;
using Tarnwick.Data.App;
using Tarnwick.Desktop;
using Tarnwick.Providers;

WindowsTerminal.Connect();

// The default comes from a factory, so the usual folder is worked out only when the option is left
// out.
var dataFolder = new Option<string>("--data-dir")
{
    Description = "The folder for saves, preferences and the log.",
    DefaultValueFactory = _ => LaunchOptions.UsualDataFolder,
};
Option<WindowSize> size = WindowSize.NewOption();
var fullscreen = new Option<bool>("--fullscreen") { Description = "Fill the screen." };
var test = new Option<bool>("--test") { Description = "A tester's launch: placeholder ads, the events tray and the developer window." };
var ads = new Option<bool>("--ads")
{
    Description = "Show stand-ins for ads, as on a phone. Without them, what an ad would pay for is granted at once.",
};
var consent = new Option<bool>("--consent-required") { Description = "Act as in a region where the consent form must be shown." };
var workshop = new Option<string?>("--workshop-dir")
{
    Description = "The workshop's folder. Players who use the same one share their mods.",
};
var scene = new Option<string?>("--scene") { Description = "Start in a scene of the older game or in a demo, such as older-menu." };

// An option must be listed here as well as declared, or the parser rejects it as unknown.
var command = new RootCommand("Tarnwick, a physics sandbox.") { dataFolder, size, fullscreen, test, ads, consent, workshop, scene };
// Runs only after a successful parse; a mistyped option or a request for help ends in the
// library's own output instead.
command.SetAction(given =>
{
    var providers = new ProviderOptions
    {
        ShowsAds = given.GetValue(ads),
        ConsentRequired = given.GetValue(consent),
        WorkshopFolder = given.GetValue(workshop),
        OpensLinks = true,
    };
    // Without a scene, OtherGame stays null; any given text, even an empty one, makes a
    // SideLaunch.
    var game = new GameOptions
    {
        IsTest = given.GetValue(test),
        OtherGame = given.GetValue(scene) is { } side ? new SideLaunch(side) : null,
        Providers = providers,
    };
    return DesktopHost.Run(new LaunchOptions(given.GetRequiredValue(dataFolder), given.GetValue(size), given.GetValue(fullscreen), game));
});
return command.Parse(args).Invoke();
