namespace Tarnwick.Testing;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

/// <summary>Finds controls by what a player sees on them, or else by the name of their object, and works them with the mouse.</summary>
public partial class TestEngine
{
    /// <summary>Long enough for a window to load and slide in.</summary>
    private const float ControlPatience = 3f;

    public bool Sees(string textOrName) => UiSearch.Find(textOrName) is not null;

    public void WaitFor(string textOrName, float seconds = 10f) => WaitOrFail(() => Sees(textOrName), seconds, () => Missing(textOrName));

    /// <summary>Clicks a control, scrolling to it first. Fails if it does not appear, or if something covers it.</summary>
    public void Click(string textOrName) => WithPointerOn(textOrName, () => Press(MouseButton.Left));

    public void Hold(string textOrName, float seconds) => WithPointerOn(textOrName, () => Hold(MouseButton.Left, seconds));

    public void Hover(string textOrName) => WithPointerOn(textOrName, () => RunFrames());

    public void Drag(string textOrName, Vector2 byPixels) =>
        WithPointerOn(textOrName, () => Drag(Mouse.Position, Mouse.Position + byPixels));

    public void Wheel(string overTextOrName, float notches) => WithPointerOn(overTextOrName, () => Wheel(notches));

    /// <summary>Clicks a text field and replaces what it holds. The field keeps the focus.</summary>
    public void TypeInto(string textOrName, string text)
    {
        Click(textOrName);
        Assert.True(UiFocus.IsTyping, $"Clicking \"{textOrName}\" gave no text field the focus.");
        Press(Key.LeftCtrl, Key.A);
        Press(Key.Backspace);
        Type(text);
    }

    private static string Missing(string textOrName) =>
        $"There is no \"{textOrName}\" on the screen. It shows: {string.Join(" | ", UiSearch.VisibleTexts())}";

    private static string Unreachable(string textOrName) => UiSearch.Find(textOrName) is { } control
        ? $"\"{textOrName}\" cannot be clicked: the pointer meets {UiPointer.HitTest(control.ScreenCenter)?.Name ?? "nothing"}."
        : Missing(textOrName);

    private static UiRect? FindReachable(string textOrName)
    {
        List<UiRect> candidates = UiSearch.FindAll(textOrName);
        UiRect? reachable = candidates.FirstOrDefault(control => UiSearch.Reaches(control, control.ScreenCenter));
        if (reachable is null && candidates.FirstOrDefault() is { } first)
            UiSearch.Reveal(first);

        return reachable;
    }

    private void WithPointerOn(string textOrName, Action act)
    {
        // Like a player, wait for the control to hold still: one that is sliding in would slip from under the press.
        Vector2? place = null;
        WaitOrFail(IsAtRest, ControlPatience, () => place is null ? Unreachable(textOrName) : $"\"{textOrName}\" does not hold still.");
        WithFreeCursor(() =>
        {
            MoveMouse(place!.Value);
            act();
        });

        bool IsAtRest()
        {
            Vector2? before = place;
            place = FindReachable(textOrName)?.ScreenCenter;
            return place is { } now && before is { } then && Vector2.Distance(now, then) < 1f;
        }
    }

    private void WaitOrFail(Func<bool> condition, float seconds, Func<string> explain)
    {
        for (float waited = 0f; !condition(); waited += FrameLength)
        {
            if (waited > seconds)
                Assert.Fail(explain());

            RunFrames();
        }
    }
}
