/*
 * Hooks two buttons to the car's input in Init: touching one writes full lock to its side, -1 or
 * 1, and leaving it writes 0.
 */
namespace Kestrow.UI;

/// <summary>Steers with two buttons.</summary>
public sealed class ButtonControls : BaseControls
{
    public ButtonCustom LeftSteerBtn = null!;
    public ButtonCustom RightSteerBtn = null!;

    public override void Init(CarControllerInput userInput)
    {
        base.Init(userInput);
        WhileTouched(LeftSteerBtn, isTouched => userInput.SetSteer(isTouched ? -1f : 0f));
        WhileTouched(RightSteerBtn, isTouched => userInput.SetSteer(isTouched ? 1f : 0f));
    }
}
