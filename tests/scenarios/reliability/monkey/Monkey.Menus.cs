/*
 * Finds the way through menus by clicking visible texts and pressing keys. GoTo leads through the
 * main menu to a place by way of Follow, which clicks signs until a condition holds, while GetFree
 * gets rid of whatever holds the player back. Follow and GetFree fail an assertion once MostTries
 * rounds are used up, and both let the game answer through Await, which runs frames.
 */
namespace Tarnwick.Scenarios.Reliability;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

/// <content>How it finds its way, by what the screen says.</content>
public sealed partial class Monkey
{
    private const int MostTries = 60;
    private const float SecondsToAnswer = 0.3f;

    private static string Screen => $"The screen shows: {string.Join(" | ", UiSearch.VisibleTexts())}";

    /// <summary>
    /// The centre has to be within reach too, since that is where TryClick clicks.
    /// </summary>
    private static bool IsUsable(UiRect rect) =>
        rect.GetInParents<Control>() is { IsUsable: true } && UiSearch.Reaches(rect, rect.ScreenCenter);

    private static List<UiRect> UsableControls() => UiSearch.Shown().FindAll(rect => rect.Get<Control>() is not null && IsUsable(rect));

    private void GoTo(Place place)
    {
        Note($"go to {place.Name}");
        if (place.Signs is null)
            return;

        Follow(["Main menu", "Save and leave", "Leave", "Yes"], until: () => _generation.IsInMainMenu);
        _generation.GetReadyInTheMenu();
        Follow(place.Signs, until: place.IsHere);
        GetFree();
    }

    /// <summary>Clicks the furthest of the signs that can be reached. With none in sight it tries Esc, and then any button or way out.</summary>
    private void Follow(string[] signs, Func<bool> until)
    {
        // Rounds in a row without a sign. Each fifth of them tries a button or a way out before it
        // falls back on Esc.
        int lost = 0;
        for (int tried = 0; !until(); tried++)
        {
            Assert.True(tried < MostTries, $"There is no way along {string.Join(", ", signs)}. {Screen}");
            // From the last sign back: with "PLAY" and "My maps" both within reach, "My maps" is
            // clicked.
            if (signs.Reverse().Any(TryClick))
                lost = 0;
            else if (++lost % 5 == 0 && KeyGate.IsShut)
                ClickAControl();
            else if (lost % 5 == 0 && ShownWayOut() is var wayOut and not Key.None)
                Press(wayOut);
            else if (!_generation.IsLoading)
                Press(Key.Escape);

            Await(until, SecondsToAnswer);
            Await(() => !_generation.IsLoading || until(), seconds: 3f);
        }
    }

    private bool TryClick(string sign)
    {
        List<UiRect> matches = UiSearch.FindAll(sign);
        matches.ForEach(UiSearch.Reveal);
        // One frame for what was revealed to settle, and none if nothing matched. A match may be
        // gone after it, hence the check that it is alive.
        _game.RunFrames(Math.Min(matches.Count, 1));
        if (Cursor.IsCaptured || matches.Find(match => match.IsAlive() && IsUsable(match)) is not { } found)
            return false;

        Note($"follow {sign}");
        _game.ClickAt(found.ScreenCenter);
        return true;
    }

    /// <summary>Leaves every window as a player would, by Esc, by waiting, or by one of its buttons.</summary>
    private void GetFree()
    {
        for (int tried = 0; !IsFree(); tried++)
        {
            Assert.True(tried < MostTries, $"The player is stuck. {Screen}");
            // Two rounds of Esc, then one of a button, for windows that Esc does not close.
            if (KeyGate.IsShut && tried % 3 == 2)
                ClickAControl();
            else if (KeyGate.IsShut)
                Press(Key.Escape);

            Await(IsFree, seconds: 0.5f);
        }
    }

    private bool IsFree() => !KeyGate.IsShut && !_generation.IsLoading && _generation.HasSomethingToDo(UsableControls().Count > 0);

    /// <returns>Whether it came true in time.</returns>
    private bool Await(Func<bool> condition, float seconds)
    {
        // The condition is tested before the first frame, so one that already holds costs no time.
        for (float end = Now + seconds; !condition(); _game.RunFrames())
        {
            if (Now > end)
                return false;
        }

        return true;
    }
}
