/*
 * Hands the car's input to the wheel in Init, and copies the wheel's output to the steering each
 * frame.
 */
namespace Kestrow.UI;

/// <summary>Steers with a wheel on the screen.</summary>
public sealed class SteerWheelControls : BaseControls
{
    public SteerWheelUI SteerWheelUI = null!;

    public override void Init(CarControllerInput userInput)
    {
        base.Init(userInput);
        SteerWheelUI.UserInput = userInput;
    }

    protected override void EachFrame() => UserInput?.SetSteer(SteerWheelUI.HorizontalControl);
}
