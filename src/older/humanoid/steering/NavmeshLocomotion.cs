/*
 * Measures in each frame how far the agent has got ahead of the character, turns that and the
 * agent's speed into animator parameters, and then pulls the agent back to the character. The
 * animator's root motion does the actual moving through Walk. StopMoving suspends this loop
 * through canMove while the character comes to a halt.
 */
using Tarnwick.Engine.Animation;
using Tarnwick.Toolkit.Paths;

/// <summary>Lets an agent lead a character that walks by root motion: the agent sets the pace, and the clips do the moving.</summary>
public sealed class NavmeshLocomotion : Component
{
    private const float SmoothingSeconds = 0.15f;
    private const float StandingSpeed = 0.1f;
    private const float StoppingSeconds = 1f;

    private static readonly MotionId InputMagnitude = "InputMagnitude";

    [Authored] internal string moveBool = "move";
    [Authored] internal string velzFloat = "Z";
    [Authored] internal bool canMove = true;

    private Vector2 _smoothDeltaPosition;
    private Vector2 _velocity;

    private RigAnimator Animator => field ??= Require<RigAnimator>();

    private RouteAgent Agent => field ??= Require<RouteAgent>();

    public IEnumerator<Wait> StopMoving()
    {
        Log.Info("DA");
        Animator.Set(InputMagnitude, 0f);
        // Keeps EachFrame from overwriting the zero just set with the agent's speed during the
        // wait.
        canMove = false;
        yield return Wait.Seconds(StoppingSeconds);

        Agent.IsStopped = true;
        // EachFrame did not pull the agent back during the wait, so it is done here before the
        // loop resumes.
        Agent.NextPosition = Transform.Position;
        canMove = true;
    }

    protected override void WhenEnabled() => Animator.RootMoved += Walk;

    protected override void WhenDisabled() => Animator.RootMoved -= Walk;

    protected override void WhenStarted() => Agent.MovesObject = false;

    protected override void EachFrame()
    {
        if (!canMove)
            return;

        Vector2 lead = Transform.DirectionToLocal(Agent.NextPosition - Transform.Position).XZ;
        _smoothDeltaPosition = Maths.Lerp(_smoothDeltaPosition, lead, Clock.DeltaTime / SmoothingSeconds);
        // A frame of no length would divide by zero; the previous velocity is kept instead.
        if (Clock.DeltaTime > Maths.TinyLength)
            _velocity = _smoothDeltaPosition / Clock.DeltaTime;

        float speed = Agent.Velocity.Length();
        Animator.Set(moveBool, Agent.IsEnabled && Agent.RemainingDistance > Agent.Radius);
        Animator.Set(InputMagnitude, speed);
        Animator.Set(velzFloat, speed > StandingSpeed ? _velocity.Y : 0f);
        // Must follow the reading of the lead above, which would otherwise be zero.
        Agent.NextPosition = Transform.Position;
    }

    /// <summary>
    /// The clip gives the horizontal travel, and the agent gives the height.
    /// </summary>
    private void Walk() => Transform.Position = (Transform.Position + Animator.FrameTravel) with { Y = Agent.NextPosition.Y };
}
