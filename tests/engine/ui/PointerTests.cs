/*
 * Drives buttons, lists, sliders and toggles with simulated mouse input and checks which of them
 * react. The Button helper makes a square at the bottom-left of its parent that writes its name to
 * _clicks, so tests compare that list with the clicks they expect. Overlapping squares share the
 * point Inside, which lets a test ask which one is on top. Slider and toggle tests record their
 * change events in the same manner.
 */
namespace Tarnwick.Engine.Tests.UI;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

public sealed class PointerTests : UiFixture
{
    private static readonly Vector2 Inside = new(50f);

    private readonly List<string> _clicks = [];

    [Fact]
    public void OnlyTheNearestButtonIsClickedAndOnlyIfThePointerStaysOnIt()
    {
        Button card = Button("card", Canvas, 200f);
        Button inner = Button("inner", card, 100f);

        Engine.ClickAt(Inside);
        Engine.ClickAt(new Vector2(150f));
        // The press lands on the inner button and the release on the card, so neither is clicked.
        Engine.Drag(Inside, new Vector2(150f));
        inner.IsInteractable = false;
        // A disabled button still stops the pointer, so the click does not pass through to the
        // card.
        Engine.ClickAt(Inside);

        Assert.Equal(["inner", "card"], _clicks);
    }

    [Fact]
    public void GroupsCanvasesAndClippingDecideWhatIsHit()
    {
        Button back = Button("back", Canvas, 100f);
        // The holder is only 10 wide while its button is 100, so Inside lies on the button but
        // outside the holder. That is what the clipper relies on further down.
        SceneObject holder = Box(Canvas, 0f, 0f, 10f, 10f);
        UiGroup group = holder.Add<UiGroup>();
        Button("front", holder, 100f);

        Assert.Equal("front", Clicked());
        group.IsInteractable = false;
        Assert.Null(Clicked());
        // A group that is not interactable still swallows the click; only when it no longer blocks
        // the pointer does the button behind get it.
        group.BlocksPointer = false;
        Assert.Equal("back", Clicked());
        // Showing the group makes it take clicks again, as the later "front" needs.
        group.SetShown(true);

        Canvas lifted = back.SceneObject.Add(new Canvas { SortsByItself = true, SortOrder = 5 });
        Assert.Equal("back", Clicked());
        lifted.DestroyComponentNow();
        Assert.Equal("front", Clicked());

        holder.Add<Clipper>();
        Assert.Equal("back", Clicked());
        Canvas.IsEnabled = false;
        Assert.Null(Clicked());
    }

    [Fact]
    public void ADoubleClickOpensAWindowAndClicksNothingInIt()
    {
        // The new button covers the old one at the same spot, so the second press of a double
        // click would land on it.
        Button("open", Canvas, 100f).Clicked += () => Button("inside", Canvas, 100f);

        Engine.ClickAt(Inside);
        Engine.Press(MouseButton.Left);
        Assert.Equal(["open"], _clicks);

        // After this pause the press counts as a new click and reaches the window.
        Engine.Run(0.3f);
        Engine.Press(MouseButton.Left);
        Assert.Equal(["open", "inside"], _clicks);
    }

    [Fact]
    public void DraggingAListScrollsItInPlaceOfClickingAndItSpringsBack()
    {
        SceneObject window = Box(Canvas, 0f, 0f, 200f, 400f);
        UiRect content = Button("item", window, 1000f).Rect;
        content.Pin(Vector2.UnitY);
        ScrollView view = window.Add(new ScrollView { Content = content });

        Engine.Drag(Inside, new Vector2(50f, 300f));
        // The pointer moves up by 250, so the list scrolls at least that far; 1000 - 400 = 600 is
        // its end.
        Assert.InRange(view.Position.Y, 250f, 600f);

        Engine.Wheel(-100f);
        Engine.Run(1f);
        Assert.Equal((600f, 0f), (view.Position.Y, view.Share.Y));

        Engine.Drag(Inside, new Vector2(50f, 300f));
        // While dragged, the list may go past its end; it is not held at 600 as it is by the
        // wheel.
        Assert.True(view.Position.Y > 600f);
        content.Size = new Vector2(200f, 500f);
        Engine.Run(2f);

        // The shorter content leaves 500 - 400 = 100 to scroll, and the list settles there by
        // itself.
        Assert.Equal(new Vector2(0f, 100f), view.Position);
        Assert.Empty(_clicks);
    }

    [Fact]
    public void ASliderFollowsThePointerAndAnnouncesEachChangeOnce()
    {
        Slider slider = Box(Canvas, 0f, 0f, 100f, 100f).Add(new Slider { Min = 10f, Max = 20f, WholeNumbers = true });
        List<float> values = [];
        slider.ValueChanged += values.Add;

        // A click at 32 of 100 gives 10 + 3.2, rounded to 13. Setting 13.2 rounds to the same
        // value and announces nothing, and 99 is clamped to 20.
        Engine.ClickAt(new Vector2(32f, 50f));
        slider.Value = 13.2f;
        slider.SetQuietly(15f);
        slider.Value = 99f;
        Assert.Equal([13f, 20f], values);

        // The drag leaves the slider's box, yet the value still follows it down to the minimum.
        Engine.Drag(Inside, new Vector2(-200f, 500f));
        Assert.Equal(10f, slider.Value);
    }

    [Fact]
    public void AGroupKeepsExactlyOneToggleOn()
    {
        ToggleGroup group = Canvas.SceneObject.Add<ToggleGroup>();
        Toggle first = Box(Canvas, 200f, 0f, 100f, 100f).Add(new Toggle { Group = group, IsOn = true });
        Toggle second = Box(Canvas, 0f, 0f, 100f, 100f).Add(new Toggle { Group = group });
        first.ValueChanged += isOn => _clicks.Add($"first {isOn}");
        second.ValueChanged += isOn => _clicks.Add($"second {isOn}");

        Engine.ClickAt(Inside);
        // Clicking the toggle that is already on neither turns it off nor raises an event.
        Engine.ClickAt(Inside);
        // The quiet change still turns the other toggle off, but without an event from either.
        first.SetQuietly(true);

        Assert.Equal(["first False", "second True"], _clicks);
        Assert.False(second.IsOn);
    }

    [Fact]
    public void AButtonHiddenWhileHeldIsNotClickedAndDoesNotStayPressed()
    {
        Button button = Button("button", Canvas, 100f);
        Engine.MoveMouse(Inside);
        InputQueue.MouseButton(MouseButton.Left, isDown: true);
        Engine.RunFrames();
        Assert.True(button is { IsPressed: true, IsHovered: true });

        button.SceneObject.SetActive(false);
        // The release arrives while the button is inactive, so it never sees it and must have
        // dropped its pressed state on its own.
        InputQueue.MouseButton(MouseButton.Left, isDown: false);
        Engine.RunFrames();
        button.SceneObject.SetActive(true);
        Engine.RunFrames();

        Assert.True(button is { IsPressed: false, IsHovered: true });
        Assert.Empty(_clicks);
    }

    private Button Button(string name, SceneElement parent, float side)
    {
        Button button = Box(parent, 0f, 0f, side, side).Add<Button>();
        button.Clicked += () => _clicks.Add(name);
        return button;
    }

    private string? Clicked()
    {
        _clicks.Clear();
        Engine.ClickAt(Inside);
        // SingleOrDefault gives null when nothing was clicked and throws if one click reached two
        // buttons.
        return _clicks.SingleOrDefault();
    }
}
