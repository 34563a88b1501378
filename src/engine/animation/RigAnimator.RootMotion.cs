namespace Tarnwick.Engine.Animation;

public sealed partial class RigAnimator
{
    /// <summary>Raised each frame once the root motion is known. While anyone listens, moving the body is up to them.</summary>
    public event Action? RootMoved;

    /// <summary>Whether root motion moves this object by itself when nobody listens to <see cref="RootMoved"/>.</summary>
    public bool AppliesRootMotion { get; set; }

    /// <summary>What the clips ask for, in world metres a second. It grows with the object's scale and with the speed.</summary>
    public Vector3 Velocity { get; private set; }

    /// <summary>In radians a second about world axes, as a body takes it.</summary>
    public Vector3 AngularVelocity { get; private set; }

    /// <summary>This frame's root motion, in world space.</summary>
    public Vector3 FrameTravel { get; private set; }

    public Quaternion FrameTurn { get; private set; } = Quaternion.Identity;

    /// <summary>Moves this object by this frame's root motion.</summary>
    public void ApplyRootMotion()
    {
        Transform.Position += FrameTravel;
        Transform.Rotation = Quaternion.Normalize(FrameTurn * Transform.Rotation);
    }

    private void MoveRoot(float seconds)
    {
        float turnRate = float.DegreesToRadians(Mixer.RootTurnRate * Speed);
        Velocity = Transform.Rotation * (Mixer.RootVelocity * Transform.WorldScale * Speed);
        AngularVelocity = Transform.Up * turnRate;
        FrameTravel = Velocity * seconds;
        FrameTurn = Quaternion.CreateFromAxisAngle(Transform.Up, turnRate * seconds);
        if (RootMoved is not null)
            RootMoved();
        else if (AppliesRootMotion)
            ApplyRootMotion();
    }
}
