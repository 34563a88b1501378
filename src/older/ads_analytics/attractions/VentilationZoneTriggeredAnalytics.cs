using Tarnwick.Engine.Physics;

/// <summary>Reports anything that can move entering the fan's draught.</summary>
public sealed class VentilationZoneTriggeredAnalytics : AttractionEventBase
{
    [Authored] internal TriggerObserver _triggerObserver = null!;

    protected override void WhenCreated() => _triggerObserver.TriggerEnter += ReportBody;

    private void ReportBody(Collider visitor)
    {
        if (visitor.Body is not null)
            ReportUse();
    }
}
