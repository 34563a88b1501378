/*
 * Feeds mouse, key, pad and touch input into the engine and checks which actions and buttons
 * respond and when the cursor is captured. The constructor adds a CapturesCursor to the screen and
 * enables three actions, then runs a frame, after which the cursor is captured. Actions and
 * clicked buttons add to the shared _events list in the order they happen, and _looked sums the
 * look movement. Queued input is handled when a frame runs.
 */
namespace Tarnwick.Engine.Tests.Input;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

public sealed class DesktopControlTests : IDisposable
{
    private const string Trigger = "<Gamepad>/rightTrigger";

    private readonly TestEngine _engine = TestEngine.Start();
    private readonly SceneObject _screen = new SceneObject("Screen").Add(new Canvas()).SceneObject;
    private readonly List<string> _events = [];
    private readonly CapturesCursor _hud;
    private Vector2 _looked;

    public DesktopControlTests()
    {
        // While the cursor is captured, a left click acts as a press of this trigger, which the
        // "fire" action listens to.
        _hud = _screen.Add(new CapturesCursor { ClickPresses = Trigger });
        Listen(Trigger, ActionKind.Button, _ => _events.Add("fire"));
        Listen("<Keyboard>/f", ActionKind.Button, _ => _events.Add("spawn"));
        // Look movement of the mouse arrives as the delta of this touch.
        Listen("<Touchscreen>/touch9/delta", ActionKind.Value, context => _looked += context.Vector);
        _engine.RunFrames();
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void ACapturedMouseLooksAndFiresEvenWithinOneFrameUnlessTheHudSaysNo()
    {
        // Must not be clicked while the mouse is captured; its name would show up in the events.
        AddButton("Under the cursor", x: -600f, y: -330f);
        InputQueue.MouseMovedBy(new Vector2(40f, 20f));
        // Press and release land in the same frame and must still count as one shot.
        InputQueue.MouseButton(MouseButton.Left, true);
        InputQueue.MouseButton(MouseButton.Left, false);
        _engine.RunFrames();
        // Twenty pixels make one unit of look: 40 and 20 become 2 and 1.
        Assert.Equal(new Vector2(2f, 1f), _looked);

        _hud.ClickPresses = "";
        _engine.Press(MouseButton.Left);
        // The second press came after the HUD's setting changed and adds no further shot.
        Assert.Equal(["fire"], _events);
    }

    [Fact]
    public void AFreedCursorClicksAndLooksOnlyByDraggingOnTheEmptyScreen()
    {
        AddButton("Tools", x: 0f);
        // M frees the captured cursor, so that the button can be clicked.
        _engine.Press(Key.M);
        _engine.Click("Tools");
        // A drag that starts on a button neither looks around nor clicks it again.
        _engine.Drag("Tools", new Vector2(300f, 0f));
        Assert.Equal(Vector2.Zero, _looked);

        // On the empty screen the drag of 120 pixels looks by 120 / 20 = 6.
        _engine.Drag(new Vector2(100f, 100f), new Vector2(220f, 100f));
        Assert.Equal(6f, _looked.X, 0.01f);
        Assert.Equal(["Tools"], _events);
        _engine.Press(MouseButton.Middle);
        Assert.True(Cursor.IsCaptured);
    }

    [Fact]
    public void ADoubleClickThatClosesAWindowIsNoShot()
    {
        SceneObject back = AddButton("Back", x: 0f);
        back.Add(new NeedsCursor());
        // Hiding the window also removes the need for a cursor, so this click leads to the cursor
        // being captured again.
        back.Require<Button>().Clicked += () => back.SetActive(false);
        AddButton("Spawn", x: 300f).Add(new KeyShortcut { Key = Key.G });
        _hud.ClickShortcut = Key.G;
        _engine.RunFrames();

        _engine.Click("Back");
        _engine.RunUntil(() => Cursor.IsCaptured);
        // Comes right after the capture, as the second half of a double click would, and must be
        // ignored.
        _engine.Press(MouseButton.Left);
        Assert.Equal(["Back"], _events);

        _engine.Run(0.3f);
        _engine.Press(MouseButton.Left);
        _engine.Press(MouseButton.Left);
        // After 0.3 seconds clicks count again, even two in a row. Each one presses the G shortcut
        // first and then the trigger.
        Assert.Equal(["Back", "Spawn", "fire", "Spawn", "fire"], _events);
    }

    [Fact]
    public void TheCursorIsFreeWhileAShownWindowNeedsItAndWithoutFocus()
    {
        SceneObject window = _screen.AddChild("Window").Add(new NeedsCursor()).SceneObject;
        _engine.RunFrames();
        Assert.False(Cursor.IsCaptured);

        // The window is still active but not shown, and that is enough to let the cursor be
        // captured.
        window.Add(new UiGroup()).SetShown(false);
        _engine.RunFrames();
        Assert.True(Cursor.IsCaptured);

        Host.SetFocus(false);
        _engine.RunFrames();
        Assert.False(Cursor.IsCaptured);
    }

    [Fact]
    public void EscapeClosesWindowsFromTheTopThenPausesButNotThroughAModalThatStays()
    {
        AddButton("Pause", x: -200f).Add(new KeyShortcut { Key = Key.Escape });
        foreach (string name in new[] { "Lower", "Upper" })
        {
            SceneObject window = AddButton(name, x: 0f);
            // Escape presses the window's own button, whose handler then hides the window.
            window.Add(new ClosesOnEscape { CloseButton = window.Get<Button>() });
            window.Get<Button>()!.Clicked += () => window.SetActive(false);
        }

        // While this is on the screen, Escape, F and the pad's trigger must all go unheard.
        WithholdsKeys advert = _screen.AddChild("Advert").Add(new WithholdsKeys());
        _engine.Press(Key.Escape);
        // The trigger is not released afterwards, so removing the advert must not turn the held
        // trigger into a shot.
        InputQueue.PadButton(PadButton.RightTrigger, 1f);
        _engine.Press(Key.F);
        Assert.Empty(_events);

        advert.SceneObject.Destroy();
        // Destruction takes effect at the end of a frame, so one has to pass before the keys work
        // again.
        _engine.RunFrames();
        // One layer per press: Upper was added last and lies on top, then Lower, and with no
        // window left the pause shortcut answers.
        for (int i = 0; i < 3; i++)
            _engine.Press(Key.Escape);

        Assert.Equal(["Upper", "Lower", "Pause"], _events);
    }

    [Fact]
    public void AShortcutOnAListPressesItsFirstEntryAndTypingReachesNeitherItNorTheGame()
    {
        SceneObject list = _screen.AddChild("Nearby").Add(new KeyShortcut { Key = Key.G }).SceneObject;
        list.Add(new UiRect()).Fill();
        // Inactive entries are passed over, which makes Rifle the first one that G can press.
        AddButton("Hidden", x: -400f, parent: list).SetActive(false);
        AddButton("Rifle", x: -200f, parent: list);
        AddButton("Car", x: 0f, parent: list);
        TextField field = AddBox("Name", x: 200f).Add(new TextField());
        field.Display = field.SceneObject.AddChild("Text").Add(new Label());

        // The word contains both f and g, which would otherwise spawn and press the list.
        _engine.TypeInto("Name", "fog");
        Assert.Equal("fog", field.Text);
        Assert.Empty(_events);

        // Escape leaves the field, so the same letters now reach the game and the list.
        _engine.Press(Key.Escape);
        _engine.Type("fog");
        Assert.Equal(["spawn", "Rifle"], _events);
    }

    [Fact]
    public void ATouchStickAppearsForAFingerAndThePlayerCannotClickWhatIsCovered()
    {
        SceneObject stick = AddBox("Stick", x: 0f);
        stick.Add(new OnScreenStick { ControlPath = "<Gamepad>/leftStick", Range = 50f });
        stick.Add(new TouchOnly());
        InputAction move = Listen("<Gamepad>/leftStick", ActionKind.Value, _ => { });
        Assert.False(_engine.Sees("Stick"));

        // The first touch tells that a finger is in use and makes the stick appear; it has to be
        // there before the second finger lands on it.
        InputQueue.Touch(0, PointerPhase.Down, Vector2.Zero);
        _engine.RunFrames();
        InputQueue.Touch(1, PointerPhase.Down, Host.ScreenSize / 2f);
        InputQueue.Touch(1, PointerPhase.Move, Host.ScreenSize / 2f + new Vector2(0f, 25f));
        _engine.RunFrames();
        // 25 pixels of a range of 50 give half a deflection.
        Assert.Equal(new Vector2(0f, 0.5f), move.Vector);

        AddButton("Play", x: 300f);
        // Added later at the same place, so it lies over Play. The click must fail and name what
        // is in the way.
        AddBox("Cover", x: 300f);
        Assert.Contains("Cover", Assert.ThrowsAny<Exception>(() => _engine.Click("Play")).Message);
    }

    /// <summary>
    /// The limits lie between the rows: 0.4 seconds is short enough and 0.7 is not, and a slip of
    /// 10 pixels is allowed while 60 is too far.
    /// </summary>
    [Theory]
    [InlineData(0.4f, 10f, true)]
    [InlineData(0.4f, 60f, false)]
    [InlineData(0.7f, 0f, false)]
    public void ATapIsAShortTouchThatStaysInItsPlace(float seconds, float slip, bool isTap)
    {
        Listen("<Touchscreen>/primaryTouch/tap", ActionKind.Button, _ => _events.Add("tap"));
        InputQueue.Touch(0, PointerPhase.Down, new Vector2(100f));
        _engine.Run(seconds);
        InputQueue.Touch(0, PointerPhase.Up, new Vector2(100f + slip, 100f));
        _engine.RunFrames();
        Assert.Equal(isTap, _events.Contains("tap"));
    }

    /// <summary>
    /// Returns the enabled action as well, so that a test can read its current value instead of
    /// waiting for the callback.
    /// </summary>
    private static InputAction Listen(string path, ActionKind kind, Action<ActionContext> performed)
    {
        var action = new InputAction(path, kind, path);
        action.Performed += performed;
        action.Enable();
        return action;
    }

    private SceneObject AddBox(string name, float x, float y = 0f, SceneObject? parent = null)
    {
        UiRect rect = (parent ?? _screen).AddChild(name).Add(new Image()).Rect;
        // Offsets count from the middle of the parent. Boxes are 100 wide, so those at different x
        // here stay apart and those at the same x overlap.
        rect.Pin(new Vector2(0.5f), new Vector2(x, y));
        rect.Size = new Vector2(100f);
        return rect.SceneObject;
    }

    private SceneObject AddButton(string name, float x, float y = 0f, SceneObject? parent = null)
    {
        Button button = AddBox(name, x, y, parent).Add(new Button());
        // Subscribed before a test adds its own handler, so the name is noted before that handler
        // hides anything.
        button.Clicked += () => _events.Add(name);
        return button.SceneObject;
    }
}
