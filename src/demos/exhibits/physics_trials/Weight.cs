using Tarnwick.Engine.Physics;

/// <summary>Gives its body a mass in pounds.</summary>
public sealed class Weight : Component
{
    private const float KilogramsAPound = 0.454f;

    [Authored] internal float weightInLbs = 10f;

    protected override void WhenStarted() => Require<Body>().Mass = weightInLbs * KilogramsAPound;
}
