namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.UI;

/// <summary>A line of news at the top of the screen that needs no answer and fades by itself. A new one replaces the last.</summary>
public sealed class Toast : Component
{
    private const float Seconds = 3f;
    private const float FadeSeconds = 0.4f;
    private const float TopMargin = 82f;

    private static Toast? _latest;

    private readonly float _endsAt = Clock.RealTime + Seconds;
    private UiGroup _look = null!;

    static Toast() => Runtime.OnReset(() => (_latest, Shown) = (null, null));

    /// <summary>Raised with whether the news is good.</summary>
    public static event Action<bool>? Shown;

    /// <summary>Says that something worked which leaves no other sign.</summary>
    public static void Confirm(string text) => Show(text, isGood: true);

    /// <summary>Says why nothing happened.</summary>
    public static void Refuse(string text) => Show(text, isGood: false);

    protected override void EachFrame()
    {
        _look.Opacity = Maths.Clamp01((_endsAt - Clock.RealTime) / FadeSeconds);
        if (Clock.RealTime >= _endsAt)
            SceneObject.Destroy();
    }

    private static void Show(string text, bool isGood)
    {
        var icon = isGood ? Ui.Icon(Icons.Check).Colored(Theme.Success) : Ui.Icon(Icons.Warning).Colored(Theme.Accent);
        var plate = Ui.Row(icon, Ui.Text(text).Verbatim()).Padding(Theme.LargeGap, Theme.SmallGap)
            .Background(Theme.Surface, Theme.Gap).Outlined(Theme.Line).At(Spot.Top, 0f, TopMargin)
            .With(new UiGroup { BlocksPointer = false }, out var look);
        var screen = Ui.Screen("Toast", plate);
        screen.Widget.SortOrder = Theme.PopupOrder;

        _latest.IfAlive()?.SceneObject.Destroy();
        _latest = screen.SceneObject.Add(new Toast { _look = look });
        Shown?.Invoke(isGood);
    }
}
