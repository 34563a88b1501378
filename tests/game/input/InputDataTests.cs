/*
 * Tests the input actions from raw device events to callbacks and polled values. Record attaches
 * listeners that write short codes to _calls, Play turns a script into queued events and frames by
 * way of Feed, and the test compares the codes. The InputService wraps the InputData and counts
 * the blockers that switch vehicle building off.
 */
namespace Tarnwick.Gameplay.Tests.Input;

using System.Globalization;
using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Input;

public sealed class InputDataTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();
    private readonly InputService _service = new(new InputData());
    private readonly List<string> _calls = [];

    private InputData Data => _service.InputData;

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void TheSetIsComplete()
    {
        IEnumerable<string> ids = Data.asset.Maps.Select(map => map.Id)
            .Concat(Data.Select(action => action.Id))
            .Concat(Data.bindings.Select(binding => binding.Id));
        // 23 maps, 242 actions and 546 bindings add up to 811, so that many distinct ids means
        // none is used twice, not even across the three kinds. Whoever adds or removes an entry
        // has to adjust these counts.
        Assert.Equal((23, 242, 546, 811), (Data.asset.Maps.Count, Data.Count(), Data.bindings.Count(), ids.Distinct().Count()));
        Assert.Equal((45, 19), (Data.bindings.Count(binding => binding.IsComposite), Data.bindings.Count(binding => binding.Path == "")));
        Assert.Equal(["<Touchscreen>", "<Gamepad>"], Data.MobileScheme.Devices);
    }

    /// <param name="script">Events of one frame, with "|" between frames: see <see cref="Feed"/>.</param>
    /// <param name="expected">Started, Performed with its value, Canceled.</param>
    [Theory]
    [InlineData("Humanoid/Jump", "+Space -Space", "S P1 C")]
    [InlineData("Humanoid/Jump", "+Space +Space | ButtonNorth=1 | -Space", "S P1")]
    [InlineData("Humanoid/Boost", "+LeftShift +RightShift -LeftShift | -RightShift", "S P1 C")]
    [InlineData("Humanoid/Shot", "RightTrigger=0.3 | RightTrigger=0.6 | RightTrigger=0.45 | RightTrigger=0", "S P0.6 C")]
    [InlineData("Humanoid/Move", "+W | +D | -W -D", "S P0,1 C")]
    [InlineData("Humanoid/Walk", "+LeftAlt | -LeftAlt", "S P1 C")]
    [InlineData("Humanoid/Walk", "+LeftAlt | +Tab -Tab | -LeftAlt", "")]
    [InlineData("Humanoid/Walk", "+LeftAlt | unfocus | wait", "")]
    [InlineData("Car/Boost", "+W | +LeftAlt", "S P1")]
    [InlineData("Car/Acceleration", "+W +UpArrow | -W | RightTrigger=0.25 | -UpArrow | RightTrigger=0", "S P1 P0.25 C")]
    [InlineData("Car/Acceleration", "+W | unfocus", "S P1 C")]
    [InlineData("Car/Steer", "+A | +D | -A", "S P-1 C S P1")]
    [InlineData("Car/Pitch", "+Numpad2 -Numpad2 +Numpad8", "S P-1 C S P1")]
    [InlineData("Camera/Lock", "+P", "S P1")]
    [InlineData("Sandbox/SwitchMode", "+Tab | -Tab", "S P0")]
    [InlineData("Sandbox/SwitchMode", "+Tab | hitch -Tab", "S P0")]
    [InlineData("Sandbox/SwitchMode", "+Tab | wait | -Tab", "S C")]
    [InlineData("Sandbox/SwitchMode", "+Tab | unfocus", "S C")]
    [InlineData("Sandbox/SwitchMode", "+LeftAlt +Tab -Tab -LeftAlt", "")]
    [InlineData("Tank/AimMagnification", "wheel wheel | wheel wheel | ", "S P0.2 P0.2 C")]
    [InlineData("UI/TouchPress", "touch | lift", "S P1 P0 C")]
    public void DeviceEventsBecomeCallbacks(string action, string script, string expected)
    {
        // Listeners are attached before the script runs. In the long Car/Acceleration case, W and
        // UpArrow together give 1; letting W go changes nothing while UpArrow holds, and a trigger
        // at 0.25 stays hidden behind that 1. Releasing UpArrow brings P0.25, and the trigger at 0
        // cancels. Opposite keys for Car/Steer sum to 0, which cancels, and releasing A then
        // starts anew with 1.
        Record(Data.FindAction(action, throwIfNotFound: true)!);
        // Sandbox/SwitchMode performs on release, when the value is already 0, and cancels if the
        // key is held through a wait. Humanoid/Walk also needs the release, and Tab pressed in
        // between, or lost focus, leaves it silent.
        Play(script);
        Assert.Equal(expected, string.Join(" ", _calls));
    }

    [Fact]
    public void PollingGivesLiveValuesAndOnlyARealLookStickDependsOnTheFrameTime()
    {
        Play("+W +D +E +RightShift");
        // Two keys give a full 1 on both axes; the diagonal is not shortened to unit length.
        Assert.Equal((Vector2.One, Vector2.UnitY), (Data.Humanoid.Move.Vector, Data.Bike.Lean.Vector));
        Assert.Equal(1f, Data.SandboxInteractable.Boost.Value);

        _engine.FrameLength = 1f / 30f;
        // So small a deflection falls in the dead zone and reads as 0.
        InputQueue.PadStick(PadStick.RightStick, new Vector2(0.04f, 0f));
        _engine.RunFrames();
        Assert.Equal(0f, Data.Camera.Look.Value);
        InputQueue.PadStick(PadStick.RightStick, Vector2.UnitX);
        _engine.RunFrames();
        // A full deflection is scaled by the frame time and gives 2 at a frame of 1/30 s.
        Assert.Equal(2f, Data.Camera.Look.Value, 0.001f);

        // The real stick goes back to the centre first, so that what is read next comes from the
        // virtual one alone. That value arrives unscaled, as 1, at the same frame length.
        InputQueue.PadStick(PadStick.RightStick, Vector2.Zero);
        new VirtualControl("<Gamepad>/rightStick").Write(Vector2.UnitX);
        _engine.RunFrames();
        Assert.Equal(1f, Data.Camera.Look.Value, 0.001f);
    }

    [Fact]
    public void AKeyThatSwapsControllersReachesNeitherTheNewOneNorTheRestOfTheOldOne()
    {
        void Old(ActionContext context) => _calls.Add("old");
        void Swap(ActionContext context)
        {
            // Runs while F is still being handled: Punch loses its listener before its turn comes,
            // and the listener newly added to Car.Out must not hear of this same press.
            Data.Humanoid.Drive.Performed -= Swap;
            Data.Humanoid.Punch.Performed -= Old;
            Record(Data.Car.Out);
        }

        Data.Humanoid.Drive.Performed += Swap;
        Data.Humanoid.Punch.Performed += Old;
        Data.Humanoid.Jump.Performed += Old;
        // Adding the same handler again has no effect, so Space yields one "old", the only entry
        // expected.
        Data.Humanoid.Jump.Performed += Old;
        Play("+F +Space");
        Assert.Equal(["old"], _calls);
    }

    [Fact]
    public void BlockersKeepTheBuilderOffUntilTheLastIsGoneAndAKeyHeldMeanwhileDoesNotFire()
    {
        Record(Data.VehicleBuilding.Spawn);
        // Removing a blocker when there is none must not count below zero, or the first block
        // added next would be cancelled out. After these four calls one blocker is left.
        _service.RemoveVehicleBuildingBlock();
        _service.AddVehicleBuildingBlock();
        _service.AddVehicleBuildingBlock();
        _service.RemoveVehicleBuildingBlock();
        Play("+F");
        // The key does reach the sandbox map, which shows that the silence comes from the blocker
        // and not from a lost event.
        Assert.True(Data.Sandbox.Spawn.IsHeld);

        // Building is on again with F still down; neither that nor the release may produce a call,
        // since a new press is required.
        _service.RemoveVehicleBuildingBlock();
        Play("| -F");
        Assert.Empty(_calls);

        Play("+F");
        // Blocking in the middle of a press cancels the action, hence the C. Clearing then removes
        // all blockers at once.
        _service.AddVehicleBuildingBlock();
        _service.ClearVehicleBuildingBlock();
        Assert.Equal(["S", "P1", "C"], _calls);
        Assert.True(Data.VehicleBuilding.enabled);
    }

    [Fact]
    public void AReceiverIsRegisteredOnceAndAMaskLeavesOnlyItsScheme()
    {
        var receiver = new CameraReceiver();
        Data.Camera.AddCallbacks(receiver);
        Data.Camera.AddCallbacks(receiver);
        Play("+P -P");
        Data.Camera.SetCallbacks(null);
        Play("+P -P");
        // One press and release calls OnLock for start, perform and cancel. A double registration
        // would make 6, and the second press, after the callbacks were set to null, adds nothing.
        Assert.Equal(3, receiver.Locks);

        Data.bindingMask = new ActionBinding { Groups = "Mobile" };
        Record(Data.Humanoid.Jump);
        // Under the mask Space is ignored; otherwise its own S, P1 and C would come before those
        // of the pad button.
        Play("+Space -Space ButtonNorth=1");
        Assert.Equal(["S", "P1"], _calls);
    }

    private void Record(InputAction action)
    {
        action.Started += _ => _calls.Add("S");
        // A vector with Y = 0 is written as a single value, so a purely horizontal move looks like
        // a plain axis.
        action.Performed += context => _calls.Add(context.Vector.Y == 0f ? $"P{context.Value}" : $"P{context.Vector.X},{context.Vector.Y}");
        // A cancel has to carry a zero vector; the longer text makes a comparison fail if it does
        // not.
        action.Canceled += context => _calls.Add(context.Vector == Vector2.Zero ? "C" : "C with a value");
    }

    private void Play(string script)
    {
        foreach (string frame in script.Split('|'))
        {
            // The words of a frame are queued in order before the engine runs, and an empty part
            // between bars still runs a frame, which is how a script lets one pass without input.
            Array.ForEach(frame.Split(' ', StringSplitOptions.RemoveEmptyEntries), Feed);
            _engine.RunFrames();
        }
    }

    private void Feed(string word)
    {
        if (word[0] is '+' or '-')
            InputQueue.Key(Enum.Parse<Key>(word[1..]), word[0] == '+');
        else if (word.Split('=') is [var button, var value])
            InputQueue.PadButton(Enum.Parse<PadButton>(button), float.Parse(value, CultureInfo.InvariantCulture));
        else if (word is "touch" or "lift")
            InputQueue.Touch(0, word == "touch" ? PointerPhase.Down : PointerPhase.Up, Vector2.One);
        else if (word == "wheel")
            InputQueue.Wheel(Vector2.UnitY);
        else if (word == "hitch")
            _engine.FrameLength = 0.3f;
        else if (word == "unfocus")
            Host.SetFocus(false);
        else
            _engine.Run(0.5f);
    }

    private sealed class CameraReceiver : InputData.ICameraActions
    {
        public int Locks { get; private set; }

        public void OnLook(ActionContext context)
        {
        }

        public void OnLock(ActionContext context) => Locks++;
    }
}
