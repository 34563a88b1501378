/*
 * Composes windows with the Ui helpers and works them as a user would, through clicks, typing and
 * keys found by their visible text. It covers copying a window template, fitting a long list on
 * the screen, and painting without allocation. ComposeForm builds the template window, and its
 * Form component holds the widgets that the copy must replace with its own. Each test starts its
 * own engine and ends it with using.
 */
namespace Tarnwick.Toolkit.Tests.UI;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

public sealed class ComposerTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ACopyOfAWindowTemplateWorksOnItsOwnParts(bool underACanvas)
    {
        using var engine = TestEngine.Start();
        Host.ScreenSize = new Vector2(1920f, 1080f);
        Form template = Template.Build(ComposeForm);

        Form form = template.Instantiate();
        if (underACanvas)
            form.Transform.SetParent(Ui.Screen("Windows").Rect.Transform, keepWorldPose: false);

        engine.TypeInto("Name", "Harbour");
        engine.Click("Sunny");
        // Escape has to close the dropdown alone; the window must survive for the clicks that
        // follow.
        engine.Press(Key.Escape);
        Assert.False(engine.Sees("Fog"));
        engine.Click("Sunny");
        engine.Click("Fog");
        engine.Click("More");
        engine.Click("Shared");
        engine.Click("Save");

        // Fog is the second choice, so its value is 1 counting from 0.
        Assert.Equal("Harbour 1 True", form.Saved);
        Assert.Equal("", template.Name.Text);
        // A width of 500 shows as 750 pixels, a scale of 1.5 on this screen. Under another canvas
        // it must be the same; scaled twice it would be 1125.
        Assert.Equal(750f, UiSearch.Find("Frame")!.ScreenBounds.Width, 0.1f);
    }

    [Fact]
    public void ALongListScrollsInsideAWindowThatStaysOnTheScreen()
    {
        using var engine = TestEngine.Start();
        Node<ScrollView> list = Ui.List(Ui.ListItem("Item 0"));
        WindowNode window = Ui.Window("Saves", 400f, list, Ui.Actions(Ui.Button("Done")));
        engine.RunFrames();
        Assert.InRange(window.Frame.Rect.Height, 150f, 250f);

        list.Holding(Enumerable.Range(1, 50).Select(number => Ui.ListItem($"Item {number}")));
        engine.Click("Item 50");
        // Done can be clicked only if the list scrolls inside the window and does not push the
        // buttons off the screen.
        engine.Click("Done");

        Assert.InRange(window.Frame.Rect.Height, 600f, 720f);
        Assert.Equal(0f, list.Widget.Bar!.Value, 0.01f);
    }

    [Fact]
    public void AScreenAtRestAllocatesNothing()
    {
        using var engine = TestEngine.Start();
        IEnumerable<ButtonNode> cards = Enumerable.Range(0, 200).Select(number => Ui.Card($"{number}", Icons.Car));
        Ui.FullWindow("Cards", Ui.TextField("Search"), Ui.ScrollGrid(120f, 120f, cards));
        var painter = new UiPainter();
        engine.Hover("7");
        // The first paint may allocate while buffers and caches fill, so it is left out of the
        // count.
        painter.PaintFrame();

        // Counts this thread only, so painting and hit testing must run here to be measured.
        long before = GC.GetAllocatedBytesForCurrentThread();
        painter.PaintFrame();
        UiPointer.HitTest(Mouse.Position);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.InRange(painter.Batches.Length, 1, 4);
    }

    /// <summary>
    /// The out variables are set while the window's content is composed, before With evaluates the
    /// new Form that uses them.
    /// </summary>
    private static Form ComposeForm()
    {
        Ui.Window("Form", 500f,
                Ui.Tabs(
                    ("Main", Ui.Column(Ui.TextField("Name").As(out TextField name), Ui.Dropdown("Sunny", "Fog").As(out Dropdown weather))),
                    ("More", Ui.Checkbox("Shared").As(out Toggle shared))),
                Ui.Button("Save").Keep(out ButtonNode save))
            .With(new Form { Name = name, Weather = weather, Shared = shared }, out Form form);

        // The form is passed as an argument, and static forbids capturing it. A captured form
        // would stay the template's, and saving in a copy would write to the wrong one.
        save.OnClick(form, static form => form.Saved = $"{form.Name.Text} {form.Weather.Value} {form.Shared.IsOn}");
        return form;
    }

    private sealed class Form : Component
    {
        public TextField Name { get; set; } = null!;

        public Dropdown Weather { get; set; } = null!;

        public Toggle Shared { get; set; } = null!;

        public string? Saved { get; set; }
    }
}
