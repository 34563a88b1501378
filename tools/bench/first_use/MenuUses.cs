/*
 * Clicks through the main menu and the workshop, then opens by type the windows that those clicks
 * don't reach. Every action goes through Stalls, which times its longest frame, and each of the
 * three tours ends with a report of its own.
 */
namespace Tarnwick.Bench;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using CodeBase.UI.Windows;
using Tarnwick.Engine.Input;
using Tarnwick.Scenarios;
using Tarnwick.Testing;

/// <summary>Everything that there is to do in the main menu and the workshop, once.</summary>
internal sealed class MenuUses(PlayedGame game, Stalls stalls)
{
    /// <summary>Ads, a tester's launch or an older menu bring these up; no button that the tour passes does.</summary>
    private static readonly Type[] UninvitedWindows =
    [
        typeof(UIChooseEditorsWindows), typeof(UIEditorSelectorWindow), typeof(UISceneSelectionWindow), typeof(UIBinaryOptionWindow),
        typeof(UIInterstitialWindow), typeof(UINoAdsChoiseWindow), typeof(UINoAdsFreeWindow), typeof(UIDisableAdsWindow),
        typeof(UIAdsDisabledWindow), typeof(UIFailedToLoadAdsWindow), typeof(UIFakeAdsBannerWindow),
        typeof(UIFakeAdsInterstitialWindow), typeof(UIFakeAdsRewardWindow), typeof(UIEventsTrayWindow), typeof(UITestingWindow),
        typeof(UIMessageWindow),
    ];

    public void TryAll()
    {
        // The tour may follow others that end in another scene, so it goes to the menu only if it
        // isn't there already. Neither this nor the wait for PLAY is timed.
        if (game.ActiveScene!.SceneTag != SceneTag.MainMenu)
            game.Enter(game.Service<StaticDataService>().GetSceneByTag(SceneTag.MainMenu)!);

        game.WaitFor("PLAY");
        MainMenu();
        Workshop();
        OtherWindows();
    }

    private void MainMenu()
    {
        stalls.Click("PLAY", "Workshop", "My maps");
        stalls.Press(Key.Escape);
        stalls.Click("SETTINGS");
        stalls.Press(Key.Escape);
        stalls.Click("EDITORS");
        stalls.Press(Key.Escape);
        stalls.Report("main menu");
    }

    private void Workshop()
    {
        stalls.Do("opening", game.OpenStore);
        stalls.Click("Recent", "Monster", "All");
        stalls.Do("a mod's page", () => game.OpenPageOf("Troll Keep"));
        stalls.Do("downloading", game.GetIt);
        stalls.Click("Like", "Agree and join");
        // Follows the click on "Agree and join", so that the frames spent loading have a step of
        // their own before Escape is pressed.
        stalls.Do("signing in", game.WaitOutLoading);
        stalls.Press(Key.Escape);
        stalls.Click("Profile", "Favorites", "Account");
        stalls.Press(Key.Escape);
        stalls.Click("Upload", "Maps", "Stickmen", "Crafts");
        stalls.Press(Key.Escape);
        stalls.Click("Starter pack", "Crafts", "Stickmen");
        stalls.Press(Key.Escape);
        stalls.Click("Close the workshop");
        stalls.Report("workshop");
    }

    private void OtherWindows()
    {
        UIService windows = game.Service<UIService>();
        // The full first-use run counts the windows that were never opened against a limit of 0,
        // so a window that no click reaches needs a place in this list.
        foreach (Type type in UninvitedWindows)
        {
            stalls.Do(type.Name, () => game.Finish(windows.OpenWindow(type)));
            // Closing comes after the 0.6 s of settling and outside the timed step, so that the
            // next window doesn't open on top of this one.
            windows.CloseWindow(type);
        }

        stalls.Report("other windows");
    }
}
