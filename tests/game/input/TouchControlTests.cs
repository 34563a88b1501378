/*
 * Tests on-screen controls by touching a surface that covers the canvas and reading either the
 * input actions they feed or the gesture data they keep. The constructor fills the canvas with an
 * image and runs a frame; each test then adds its control and drives it through Finger, which
 * sends one touch event and runs one frame.
 */
namespace Tarnwick.Gameplay.Tests.Input;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

public sealed class TouchControlTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();
    private readonly InputData _data = new InputService(new InputData()).InputData;
    private readonly SceneObject _surface = new SceneObject("Canvas").Add(new Canvas()).SceneObject.AddChild("Surface");

    public TouchControlTests()
    {
        _surface.Add(new Image()).Rect.Fill();
        _engine.RunFrames();
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void ATouchpadLooksByAFramesMovementAndRestsWithTheFinger()
    {
        _surface.Add(new OnScreenTouchpad { m_ControlPath = "<Touchscreen>/touch9/delta" });
        Finger(0, PointerPhase.Down, 100f);
        Finger(0, PointerPhase.Move, 140f);
        // The move of 40 reaches the action a frame after the control has seen it, as a look of 2.
        // The next frame has no movement and reads zero although the finger is still down.
        _engine.RunFrames();
        Assert.Equal(new Vector2(2f, 0f), _data.Camera.Look.Vector);
        _engine.RunFrames();
        Assert.Equal(Vector2.Zero, _data.Camera.Look.Vector);
    }

    [Fact]
    public void AnInvertedButtonMergesWithKeysAndLetsGoWhenHidden()
    {
        _surface.Add(new OnScreenButtonWithParameters { m_ControlPath = "<Gamepad>/leftStick/x", _inverted = true });
        Finger(0, PointerPhase.Down, 100f);
        _engine.Press(Key.A);
        // The inverted button and the A key both push towards -1, and the result stays -1 instead
        // of adding up to -2.
        Assert.Equal(-1f, _data.Car.Steer.Value);

        // The finger is never lifted, so the control has to release its value when it is switched
        // off.
        _surface.SetActive(false);
        _engine.RunFrames();
        Assert.Equal(0f, _data.Car.Steer.Value);
    }

    [Fact]
    public void ASliderSteersWhileItIsWorkedAndCodeCanSendInItsPlace()
    {
        Slider slider = _surface.Add(new Slider { Min = -1f });
        OnScreenSlider control = _surface.Add(new OnScreenSlider { m_ControlPath = "<Gamepad>/leftStick/x", _slider = slider });
        Finger(0, PointerPhase.Down, 100f);
        Finger(0, PointerPhase.Move, Host.ScreenSize.X);
        _engine.RunFrames();
        Assert.Equal(1f, _data.Car.Steer.Value, 0.01f);

        // Switched off first so that the slider no longer writes to the path that the sender uses
        // now.
        control.IsEnabled = false;
        _surface.Add(new VirtualInputSender { m_ControlPath = "<Gamepad>/leftStick/x" }).Send(-1f);
        _engine.RunFrames();
        Assert.Equal(-1f, _data.Car.Steer.Value, 0.01f);
    }

    [Theory]
    [InlineData(false, 21f, 28f)]
    [InlineData(true, 35f, 0f)]
    public void AFakeStickStaysWithinItsRangeAndSpringsBack(bool lockY, float x, float y)
    {
        // The finger moves by (60, 80), a length of 100, and the stick keeps the direction but
        // stops at 35: (21, 28). With Y locked the vertical part is dropped before the limit
        // applies, so X gets the full 35 and not 21.
        FakeStick stick = _surface.Add(new FakeStick { _lockY = lockY });
        Finger(0, PointerPhase.Down, 100f);
        Finger(0, PointerPhase.Move, 160f, 180f);
        Assert.True(Vector2.Distance(new Vector2(x, y), stick.Rect.Offset) < 0.01f);
        Finger(0, PointerPhase.Up, 160f);
        Assert.Equal(Vector2.Zero, stick.Rect.Offset);
    }

    [Fact]
    public void OneFingerPansAndTwoSpread()
    {
        MultitouchHandler handler = _surface.Add(new MultitouchHandler());
        CustomOnScreenTouchpad pad = _surface.Add(new CustomOnScreenTouchpad { MultitouchHandler = handler });
        Finger(0, PointerPhase.Down, 100f);
        Finger(0, PointerPhase.Move, 120f);
        Finger(0, PointerPhase.Move, 150f);
        // One finger has no distance to compare, so its size factor is a neutral 1.
        Assert.Equal(1f, handler.FingerCombinations[0].Gesture!.SizeDelta);
        Assert.Equal(120f, handler.Fingers[0].PreviousData!.Position.X);

        Finger(1, PointerPhase.Down, 300f);
        Finger(1, PointerPhase.Move, 350f);
        Finger(0, PointerPhase.Move, 50f);
        // The 30 is the first finger's last move while alone, from 120 to 150. With two, the
        // midpoint goes from (150 + 350) / 2 = 250 to (50 + 350) / 2 = 200, which is -50, and the
        // distance grows from 200 to 300.
        Assert.Equal((30f, -50f, 100f), (pad.OnePositionDelta.X, pad.TwoPositionDelta.X, pad.TwoDistanceDelta));
        // The ratio of the distances, 300 / 200.
        Assert.Equal(1.5f, handler.FingerCombinations[1].Gesture!.SizeDelta);

        Finger(0, PointerPhase.Up, 50f);
        // Lifting one of two fingers ends both combinations, even though the other is still down.
        Assert.Empty(handler.FingerCombinations);
    }

    [Fact]
    public void APinchAndTheWheelZoomWithinLimitsUntilTheComponentIsGone()
    {
        // The tag marks it as the main camera, and it exists before the zoom component is added.
        Camera camera = new SceneObject("Camera") { Tag = Camera.MainTag }.Add(new Camera { HalfHeight = 5f });
        _surface.Add(new PinchScrollDetection());
        _engine.RunFrames();
        Finger(0, PointerPhase.Down, 100f);
        Finger(1, PointerPhase.Down, 200f);
        Finger(1, PointerPhase.Move, 250f);
        Finger(1, PointerPhase.Move, 350f);
        // Spreading the fingers lowers the half height and so zooms in.
        Assert.Equal(4f, camera.HalfHeight, 0.001f);

        _engine.Wheel(1f);
        Assert.Equal(5.2f, camera.HalfHeight, 0.001f);

        // One notch added 1.2, so twenty would go far beyond 15, where the zoom stops. The
        // opposite turn after the component is destroyed must leave that 15 alone.
        _engine.Wheel(20f);
        _surface.Destroy();
        _engine.RunFrames();
        _engine.Wheel(-20f);
        Assert.Equal(15f, camera.HalfHeight);
    }

    /// <summary>
    /// With y left at its default, moves are purely horizontal and expected deltas can be read off
    /// x.
    /// </summary>
    private void Finger(int id, PointerPhase phase, float x, float y = 100f)
    {
        InputQueue.Touch(id, phase, new Vector2(x, y));
        _engine.RunFrames();
    }
}
