namespace Wendleby;

using Tarnwick.Engine.UI;

/// <summary>Shows how much nitrous a motorbike has left.</summary>
public sealed class NitrousUI : Component
{
    public NitrousManager? nitrousScript;
    public Label tankNo = null!;
    public Slider slider = null!;

    /// <summary>Finds the slider below it by itself.</summary>
    public bool inTestScene;

    protected override void WhenStarted() => slider = inTestScene ? GetInChildren<Slider>()! : slider;

    protected override void EachFrame()
    {
        if (!nitrousScript.IsAlive())
            return;

        (slider.Max, slider.Value) = (nitrousScript.ogTimeToEmptyTanks, nitrousScript.timeToEmptyTank);
        tankNo.Text = $"{nitrousScript.numberOfTanks}x";
    }
}
