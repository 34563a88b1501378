namespace Tarnwick.Data.Demos.Exhibits;

using Tarnwick.Data.App;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>What an exhibit is built with: the camera, the buttons and the lines on the screen. The visitor looks along +Z.</summary>
internal sealed class Stand
{
    private const float OfferWidth = 220f;

    private readonly List<Node> _offers = [];
    private readonly List<Node> _overlays = [];
    private readonly Node<Label> _report = Ui.Heading("").Named("Report");
    private readonly Script _script = new SceneObject("Script").Add<Script>();

    public Stand() => View(new Vector3(0f, 1.9f, -4.4f), new Vector3(0f, 1.1f, 0f));

    public Camera Camera { get; } = SceneParts.MainCamera(Pose.Identity);

    /// <summary>The mouse steers, until the visitor frees it.</summary>
    public bool TakesMouse { get; set; }

    public void View(Vector3 from, Vector3 at) => Camera.Transform.SetPose(from, Quaternion.Looking(at - from));

    /// <summary>Adds a button, which the next number key presses too.</summary>
    public void Offer(string text, Action action) =>
        _offers.Add(Ui.Button(text).Glass().Shortcut(Key.Digit1 + _offers.Count).OnClick(action, static call => call()).Width(OfferWidth));

    public void Help(params IEnumerable<(string Keys, string Does)> lines) => Overlay(TakesMouse ? Hud.Help(lines) : Hud.HelpPanel(lines));

    public void Overlay(Node placed) => _overlays.Add(placed);

    /// <summary>Shows a line at the bottom of the screen.</summary>
    public void Report(string text) => _report.Widget.Text = text;

    public void WhenStarted(Action work) => _script.Started += work;

    public void EachFrame(Action work) => _script.Framed += work;

    public void Show(Node placard)
    {
        Node<Canvas> screen = Ui.Screen(
            "Exhibit",
            [
                .. _overlays,
                placard,
                Ui.Column(_offers).At(Spot.TopRight, Hud.Margin),
                _report.Colored(Palette.Charcoal).At(Spot.Bottom, Hud.Margin),
            ]);
        if (TakesMouse)
            screen.With(new CapturesCursor());
    }

    private sealed class Script : Component
    {
        public event Action? Started, Framed;

        protected override void WhenStarted() => Started?.Invoke();

        protected override void EachFrame() => Framed?.Invoke();
    }
}
