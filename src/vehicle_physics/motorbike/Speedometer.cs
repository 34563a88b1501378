/*
 * Writes the controller's speed and gear to two labels each frame, while the controller is alive.
 */
namespace Wendleby;

using Tarnwick.Engine.UI;

/// <summary>Shows a motorbike's speed and gear.</summary>
public sealed class Speedometer : Component
{
    public RB_Controller? controller;
    public Label mph = null!;
    public Label gear = null!;

    protected override void EachFrame()
    {
        if (!controller.IsAlive())
            return;

        // With useKmph set, the controller has put msToKmph into msToMph at its start.
        mph.Text = $"{Maths.RoundToInt(controller.currentSpeed * controller.msToMph)} {(controller.useKmph ? "Kmph" : "Mph")}";
        gear.Text = $"Gear {controller.currentGear + 1}";
    }
}
