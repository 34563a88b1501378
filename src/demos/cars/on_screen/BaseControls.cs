namespace Kestrow.UI;

/// <summary>A layout of on-screen controls. All have the same pedals, and each steers in its own way.</summary>
public abstract class BaseControls : Component
{
    private const float StandingSpeed = 1f;

    public ButtonCustom AccelerationBtn = null!;
    public ButtonCustom BrakeReverseBtn = null!;
    public ButtonCustom HandBrakeBtn = null!;
    public ButtonCustom BoostBtn = null!;

    public CarControllerInput? UserInput { get; private set; }

    public virtual void Init(CarControllerInput userInput)
    {
        UserInput = userInput;
        WhilePressed(AccelerationBtn, userInput.SetAcceleration);
        WhilePressed(BrakeReverseBtn, userInput.SetBrakeReverse);
        WhileTouched(HandBrakeBtn, userInput.SetHandBrake);
        WhileTouched(BoostBtn, userInput.SetBoost);
    }

    /// <summary>The degrees of a forward slide, for steering into it; 0 when there is none to help with.</summary>
    internal static float SlideOf(CarController? car) =>
        car is { CurrentSpeed: > StandingSpeed, VelocityAngle: > -90f and < 90f } ? car.VelocityAngle : 0f;

    protected static void WhileTouched(ButtonCustom button, Action<bool> set)
    {
        button.OnPointerEnterAction += () => set(true);
        button.OnPointerExitAction += () => set(false);
    }

    // The next layout may write no steering until it is touched.
    protected override void WhenDisabled() => UserInput?.SetSteer(0f);

    private static void WhilePressed(ButtonCustom pedal, Action<float> set)
    {
        pedal.OnPointerDownAction += () => set(1f);
        pedal.OnPointerUpAction += () => set(0f);
    }
}
