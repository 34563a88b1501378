namespace Tarnwick.Toolkit.Puppets;

/// <summary>What a player or a mind wants of a <see cref="CharacterMotor"/>. Everything but a jump holds until it is changed.</summary>
public sealed class MotorControls : Component
{
    /// <summary>In the world. A length of 0.5 walks and 1 runs.</summary>
    public Vector3 Move { get; set; }

    public Vector3 LookPoint { get; set; }

    public bool Crouch { get; set; }

    /// <summary>The motor clears it in its next step, whether it could jump or not.</summary>
    public bool Jump { get; set; }

    protected override void WhenStarted()
    {
        const float ahead = 100f;
        if (LookPoint == Vector3.Zero)
            LookPoint = Transform.Position + Transform.Forward * ahead;
    }
}
