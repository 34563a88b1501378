namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.UI;

/// <summary>A line of news at the top of the screen that needs no answer and fades by itself. A new one replaces the last.</summary>
public sealed class Toast : Component
{
    private const float LeastSeconds = 3f;
    private const float LettersASecond = 15f;
    private const float LongestCountedFrame = 0.25f;
    private const float FadeSeconds = 0.4f;
    private const float TopMargin = 82f;

    private static Toast? _latest;

    private float _secondsLeft;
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
        // Time in which it cannot be read does not count: the player is in another window, or a scene is loading.
        if (Host.HasFocus)
            _secondsLeft -= MathF.Min(Clock.RealDeltaTime, LongestCountedFrame);

        _look.Opacity = Maths.Clamp01(_secondsLeft / FadeSeconds);
        if (_secondsLeft <= 0f)
            SceneObject.Destroy();
    }

    private static void Show(string text, bool isGood)
    {
        Node<Image> icon = isGood ? Ui.Icon(Icons.Check).Colored(Theme.Success) : Ui.Icon(Icons.Warning).Colored(Theme.Accent);
        Node plate = Ui.Row(icon, Ui.Text(text).Verbatim()).Padding(Theme.LargeGap, Theme.SmallGap)
            .Background(Theme.Surface, Theme.Gap).Outlined(Theme.Line).At(Spot.Top, 0f, TopMargin)
            .With(new UiGroup { BlocksPointer = false }, out UiGroup look);
        Node<Canvas> screen = Ui.Screen("Toast", plate);
        screen.Widget.SortOrder = Theme.PopupOrder;
        screen.SceneObject.OutlivesScenes = true;

        _latest.IfAlive()?.SceneObject.Destroy();
        _latest = screen.SceneObject.Add(new Toast { _look = look, _secondsLeft = MathF.Max(LeastSeconds, text.Length / LettersASecond) });
        Shown?.Invoke(isGood);
    }
}
