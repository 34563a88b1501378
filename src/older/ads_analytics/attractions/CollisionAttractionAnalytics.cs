using Tarnwick.Engine.Physics;

/// <summary>Reports an attraction striking anything that can move. Scenery does not count.</summary>
public abstract class CollisionAttractionAnalytics : AttractionEventBase
{
    [Authored] internal CollisionObserver _collisionObserver = null!;

    protected override void WhenEnabled() => _collisionObserver.CollisionEnter += ReportBody;

    protected override void WhenDisabled() => _collisionObserver.CollisionEnter -= ReportBody;

    private void ReportBody(Contact contact)
    {
        if (contact.Collider.Body is not null)
            ReportUse();
    }
}

/// <summary>For the gears.</summary>
public sealed class GearsUsedAnalytics : CollisionAttractionAnalytics;

/// <summary>For the rotating hammer.</summary>
public sealed class RotatingHammerUsedAnalytics : CollisionAttractionAnalytics;
