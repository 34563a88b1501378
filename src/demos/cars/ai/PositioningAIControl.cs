/*
 * Keeps a distance along an AIPath up to date and derives from it the points that a subclass
 * steers by. The start settles the path and the config, finds the nearest spot on the path and
 * then calls SetUp. Each step moves the progress on and refreshes both look-ahead points before
 * the base class drives, so DriveForwards sees current values.
 */
namespace Kestrow;

/// <summary>A computer driver that keeps track of how far along its path it has come, and parks at the end of an open one.</summary>
public abstract class PositioningAIControl : BaseAIControl
{
    private const float LeastAdvance = 0.5f;

    public AIPath AIPath = null!;

    /// <summary>It keeps growing from lap to lap.</summary>
    public float ProgressDistance { get; set; }

    public RoutePoint ProgressPoint { get; private set; }

    public float SpeedLimit => ProgressPoint.SpeedLimit;

    public bool Finished => AIPath is { LoopedPath: false } && ProgressDistance >= AIPath.Length;

    public RoutePoint TargetPoint { get; private set; }

    public RoutePoint TurnPredictionPoint { get; private set; }

    protected sealed override void WhenStarted()
    {
        AIPath = AIPath.IfAlive() ?? AIPath.FirstPath!;
        // The driver's own config wins over the path's. This must precede the base call, which
        // switches off a driver without one.
        AIConfigAsset ??= AIPath?.AIConfigAsset;
        if (AIPath is not { Length: > 0f } || AIConfigAsset is null)
        {
            Log.Error(AIPath is { Length: > 0f } ? "AIConfig not found" : "AIPath not found");
            IsEnabled = false;
            return;
        }

        base.WhenStarted();
        FindNearestProgress();
        SetUp();
    }

    protected abstract void SetUp();

    protected sealed override void Step()
    {
        if (Finished)
        {
            Park();
            return;
        }

        Advance();
        TargetPoint = PointAhead(BaseAIConfig.OffsetToTargetPoint, BaseAIConfig.SpeedFactorToTargetPoint);
        TurnPredictionPoint = PointAhead(BaseAIConfig.OffsetTurnPrediction, BaseAIConfig.SpeedFactorToTurnPrediction);
        base.Step();
    }

    /// <summary>
    /// The reach grows with speed: by default, at 20 metres a second, the target lies 5 + 0.5 * 20
    /// = 15 ahead and the bend point 11 + 0.6 * 20 = 23.
    /// </summary>
    private RoutePoint PointAhead(float metres, float seconds) =>
        AIPath.GetRoutePoint(ProgressDistance + metres + seconds * Car.CurrentSpeed);

    private void FindNearestProgress()
    {
        float least = float.MaxValue;
        // Samples the whole path every 0.5, and on a tie keeps the earlier spot.
        for (float along = 0f; along < AIPath.Length; along += LeastAdvance)
        {
            float distance = Vector3.DistanceSquared(AIPath.GetRoutePosition(along, out _, out _, out _), Transform.Position);
            if (distance < least)
                (least, ProgressDistance) = (distance, along);
        }

        ProgressPoint = AIPath.GetRoutePoint(ProgressDistance);
    }

    private void Advance()
    {
        // Limits one step to about a lap, so the loop ends even if no point lies ahead of the car.
        float lapAhead = ProgressDistance + AIPath.Length;
        // A negative product means that the car has passed the progress point. Driving backwards
        // does not take progress away.
        while (ProgressDistance < lapAhead && Vector3.Dot(ProgressPoint.Position - Transform.Position, ProgressPoint.Direction) < 0f)
        {
            ProgressDistance += MathF.Max(LeastAdvance, Car.CurrentSpeed * Clock.DeltaTime);
            ProgressPoint = AIPath.GetRoutePoint(ProgressDistance);
        }
    }
}
