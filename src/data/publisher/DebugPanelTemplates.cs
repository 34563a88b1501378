/*
 * Builds the object trees that the SDK's debug panel works with, and fills the fields through
 * which its components reach their labels, buttons and images. Build runs the other methods and
 * returns their results in one DebugObjects. The control lines, apart from the plain button, come
 * from Line, which puts a name before a control; Lamp and Lit serve the two lines that show a
 * state. No state is kept here, so a second Build makes a wholly new set.
 */
namespace Tarnwick.Data.Publisher;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Debug.Configuration;
using OstrelSDK.Module.Debug.DebugCore;
using OstrelSDK.Module.Debug.DebugElements;
using OstrelSDK.Module.Debug.DebugPanel;
using Tarnwick.Engine.UI;
using Tarnwick.Providers;
using Tarnwick.Toolkit.UI;

/// <summary>The look of the SDK's debug panel.</summary>
internal static class DebugPanelTemplates
{
    private const float ControlWidth = 320f;
    private const float ValueWidth = 64f;
    private const float LampSize = 14f;
    private const float WidgetSize = 64f;

    /// <summary>
    /// Initialisers run from top to bottom, and the status line declares the name variable that the
    /// dropdown and the input field reuse. Each Line call sets it before the component that follows
    /// reads it, so the status line has to stay ahead of those two.
    /// </summary>
    public static DebugObjects Build() => new()
    {
        _debugEntry = Entry(),
        _debugCoreView = Panel(),
        _debugTabPanel = Ui.TabBar().SceneObject.Add<DebugTabPanel>(),
        _tabView = TabButton(),
        _tabContent = Ui.List().Fill().As(out ScrollView list).SceneObject.Add(new TabContent { _contentParent = list.Content }),
        _contentSection = Section(),
        _debugInfo = InfoLine(),
        _debugButton = PushButton(),
        _debugSlider = SliderLine(),
        _debugToggle = ToggleLine(),
        _debugStatus = Line(
            out Label name,
            Lamp(out Label state, out Image lamp)).Add(Lit(new DebugStatus(), name, state, lamp)),
        _debugDropdown = Line(out name, Ui.Dropdown().Width(ControlWidth).As(out Dropdown choice))
            .Add(new DebugDropdown { _label = name, _dropdown = choice }),
        _debugInputField = Line(out name, Ui.TextField().Width(ControlWidth).As(out TextField text))
            .Add(new DebugInputField { _label = name, _inputField = text }),
    };

    private static DebugEntry Entry()
    {
        Node widget = Ui.Column(Ui.Icon(Icons.Bug).Colored(Theme.Accent), Ui.Note().Centered().As(out Label rate))
            .Named("Debug widget").Gap(0f).Along(Align.Center).Across(Align.Center).Background(Theme.Glass, Theme.LargeRadius)
                .Outlined(Theme.Line);
        widget.Rect.Pin(new Vector2(0f, 0.5f));
        (widget.Rect.Pivot, widget.Rect.SizeOffset) = (new Vector2(0.5f), new Vector2(WidgetSize));
        // With the pivot in the middle and a width of 64, a default position of 64 leaves the
        // widget's near edge 32 from the point it is pinned to.
        widget.With(new FpsCounter { _counter = rate })
            .With(new DebugWidget { _panel = widget.Rect, _defaultPosition = new(WidgetSize, 0f) });
        // One below the order of the panel's window, so that the open panel lies over the widget.
        return OverlayOrder.Raise(Ui.Screen("Debug entry", widget), OverlayOrder.DebugPanel - 1).Add<DebugEntry>();
    }

    private static DebugCoreView Panel()
    {
        Node tabs = Ui.Column().Gap(Theme.SmallGap);
        Node content = Ui.Layer().Grow();
        WindowNode window = Ui.FullWindow($"OstrelSDK {Ostrel.SDK_VERSION}", tabs, content).SortedAt(OverlayOrder.DebugPanel);
        return window.SceneObject.Add(
            new DebugCoreView { _tabsParent = tabs.Rect, _contentParent = content.Rect, _closeButton = window.CloseButton });
    }

    private static TabView TabButton()
    {
        ButtonNode tab = Ui.Tab("Tab").Grow();
        return tab.SceneObject.Add(new TabView
        {
            _button = tab,
            _tabLabel = tab.Caption,
            _background = tab.Face,
            _active = Theme.Raised,
            _inactive = Color.Clear,
        });
    }

    /// <summary>
    /// The column of elements is both the container to fill and the object whose LayoutSize the
    /// section holds. GetOrAdd takes a LayoutSize that is already there instead of adding a second
    /// one.
    /// </summary>
    private static ContentSection Section()
    {
        ButtonNode fold = Ui.Button("-").Small().Width(Theme.ControlHeight).Named("Fold");
        Node elements = Ui.Column().Gap(Theme.SmallGap).Clipped();
        return Ui.Group(Ui.Row(Ui.Heading("").Colored(Theme.Accent).Grow().As(out Label title), fold), elements)
            .SceneObject.Add(new ContentSection
            {
                _label = title,
                _foldButton = fold,
                _foldSignField = fold.Caption,
                _container = elements.Rect,
                _contentSizeFitter = elements.SceneObject.GetOrAdd<LayoutSize>(),
            });
    }

    private static DebugInfo InfoLine() =>
        Line(
            out Label name,
            Ui.Text().Colored(Theme.MutedText).Aligned(Align.End).Verbatim().ShrinksTo(Theme.SmallTextSize).As(out Label info))
            .Add(new DebugInfo { _labelField = name, _infoField = info });

    private static DebugButton PushButton()
    {
        ButtonNode button = Ui.Button("Button").Small();
        return Ui.Row(button).SceneObject.Add(new DebugButton { _button = button, _label = button.Caption });
    }

    private static DebugSlider SliderLine()
    {
        // The value has a fixed width, so the slider keeps its place when the number gains or
        // loses a digit.
        Node control = Ui.Row(
            Ui.Text().Width(ValueWidth).Aligned(Align.End).As(out Label value), Ui.Slider().Width(ControlWidth).As(out Slider slider));
        return Line(out Label name, control).Add(new DebugSlider { _label = name, _slider = slider, _valueTextField = value });
    }

    private static DebugToggle ToggleLine()
    {
        // The lamp and its text sit inside the button, so a click on either reaches it.
        ButtonNode button = Ui.Clickable(Lamp(out Label state, out Image lamp).Background(Theme.Raised, Theme.SmallGap)).Named("Toggle");
        return Line(out Label name, button).Add(Lit(new DebugToggle { _button = button }, name, state, lamp));
    }

    private static Node Lamp(out Label state, out Image lamp) =>
        Ui.Row(Ui.Text().Width(ValueWidth).As(out state), Ui.Box(Color.White, Theme.FullRadius).Size(LampSize).As(out lamp))
            .Padding(Theme.Gap, Theme.TinyGap);

    /// <summary>
    /// The type parameter hands the caller's own type back, so that Add receives a DebugToggle and
    /// not a bare DebugStatus.
    /// </summary>
    private static T Lit<T>(T status, Label name, Label state, Image lamp) where T : DebugStatus
    {
        (status._label, status._value, status._image) = (name, state, lamp);
        (status._onColor, status._offColor) = (Theme.Success, Theme.Danger);
        return status;
    }

    /// <summary>
    /// The name grows into the free width, which pushes the control to the far end and lines up
    /// controls of equal width.
    /// </summary>
    private static SceneObject Line(out Label name, Node control) =>
        Ui.Row(Ui.Text().Grow().As(out name), control).AtLeast(height: Theme.SmallControlHeight);
}
