namespace Kestrow;

/// <summary>The two dials in front of the driver. Once it is smashed, their needles stay where they were.</summary>
public sealed class DashboardInsideCar : DamageableObject
{
    public Transform SpeedArrow = null!;

    /// <summary>The end of the scale, in kilometres or miles an hour.</summary>
    public float MaxSpeed = 280f;

    public float MinSpeedAngle = 30f;
    public float MaxSpeedAngle = 240f;
    public Transform RPMArrow = null!;
    public float MinRPMAngle = 30f;
    public float MaxRPMAngle = 240f;

    public CarController? Car { get; private set; }

    protected override void WhenStarted()
    {
        Car = GetInParents<CarController>();
        if (Car is not null)
            return;

        Log.Error("Car in parent not found");
        SceneObject.Destroy();
    }

    protected override void EachFrame()
    {
        if (Car is not null && !IsDead)
            Show(Maths.InverseLerp(0f, MaxSpeed, Car.SpeedInHour), Maths.InverseLerp(0f, Car.MaxRPM, Car.EngineRPM));
    }

    protected override void WhenDisabled() => Show(0f, 0f);

    private void Show(float speed, float revs)
    {
        SpeedArrow.PointNeedle(MinSpeedAngle, MaxSpeedAngle, speed);
        RPMArrow.PointNeedle(MinRPMAngle, MaxRPMAngle, revs);
    }
}
