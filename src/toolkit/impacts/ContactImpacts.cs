namespace Tarnwick.Toolkit.Impacts;

using Tarnwick.Engine.Physics;

/// <summary>A surface on a body, which also makes itself heard whenever the body bumps into something.</summary>
public sealed class ContactImpacts : ImpactSurface
{
    // A tumbling body touches down several times within a few steps, which should sound as one blow.
    private const float RestSeconds = 0.12f;

    private float _quietUntil = float.NegativeInfinity;

    protected override void WhenContactBegins(Contact contact)
    {
        if (!IsRunning || contact.PointCount == 0 || Clock.Time < _quietUntil)
            return;

        float speed = MathF.Abs(Vector3.Dot(contact.RelativeVelocity, contact.Normal));
        if (speed < ImpactPlayer.QuietestSpeed)
            return;

        _quietUntil = Clock.Time + RestSeconds;
        ImpactPlayer.Play(Surface?[ImpactKind.Collision], contact.Point, contact.Normal, speed, contact.Collider.Transform);
    }
}
