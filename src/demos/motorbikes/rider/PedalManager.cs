namespace Wendleby;

/// <summary>Turns a bicycle's crank with the rear wheel while it is pedalled, and keeps the pedals level.</summary>
public sealed class PedalManager : Component
{
    private const float DegreesASecondPerRpm = 6f;

    public WheelRotationAxis pedalRotationAxis;

    /// <summary>The crank.</summary>
    public SceneObject pedalRotationOBJ = null!;

    /// <summary>Turns of the wheel for one of the crank.</summary>
    public float gearRatioInFirstGear = 2f;

    public float gearRatioInLastGear = 10f;
    public SceneObject[] pedals = [];

    private RB_Controller rbScript = null!;
    private Input_Manager inputs = null!;

    public float GearRatio =>
        Maths.Lerp(gearRatioInFirstGear, gearRatioInLastGear, Maths.InverseLerp(0f, rbScript.numGears - 1, rbScript.currentGear));

    protected override void WhenCreated() => (rbScript, inputs) = (Require<RB_Controller>(), Require<Input_Manager>());

    protected override void EachFrame()
    {
        if (inputs.VInput <= 0f || !rbScript.isGrounded)
            return;

        float degrees = rbScript.Rear.Rpm * DegreesASecondPerRpm * Clock.DeltaTime / GearRatio;
        Vector3 axle = default;
        axle[(int)pedalRotationAxis] = 1f;
        pedalRotationOBJ.Transform.Turn(Vector3.Right * degrees);
        foreach (SceneObject pedal in pedals)
            pedal.Transform.Turn(axle * -degrees);
    }
}
