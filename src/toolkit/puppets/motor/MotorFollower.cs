namespace Tarnwick.Toolkit.Puppets;

/// <summary>The simplest mind for a <see cref="CharacterMotor"/>: it walks straight to a target and stops before it.</summary>
public sealed class MotorFollower : Component
{
    private const float Walk = 0.5f;

    public MotorControls Controls { get; set; } = null!;

    public Transform? Target { get; set; }

    public float StoppingDistance { get; set; } = 0.8f;

    protected override void EachFrame()
    {
        Vector3 way = Target.IsAlive() ? (Target.Position - Controls.Transform.Position).Horizontal : Vector3.Zero;
        Controls.Move = way.Length() > StoppingDistance ? way.Normalized * Walk : Vector3.Zero;
    }

    protected override void WhenDisabled() => Controls.Move = Vector3.Zero;
}
