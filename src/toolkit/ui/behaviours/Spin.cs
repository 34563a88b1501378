namespace Tarnwick.Toolkit.UI;

/// <summary>Turns its object clockwise, also while the game is paused.</summary>
public sealed class Spin : Component
{
    public float TurnsPerSecond { get; set; } = 1f;

    protected override void EachFrame() => Transform.Turn(new Vector3(0f, 0f, -360f * TurnsPerSecond * Clock.RealDeltaTime));
}
