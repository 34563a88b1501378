namespace Tarnwick.Engine.Animation;

/// <summary>
/// Bends an animated human after its pose is written. Each frame the steps run in order and say what they want; then the body
/// turns to look, and the limbs reach. What is asked for holds for that one frame.
/// </summary>
public sealed class IkPass
{
    private const int GoalCount = 4;
    private const float WidestLookDegrees = 160f;
    private const float NarrowestLookDegrees = 60f;

    private static readonly HumanBone[] Back = [HumanBone.Spine, HumanBone.Chest, HumanBone.UpperChest];

    private readonly RigAnimator _animator;
    private readonly IkRequest[] _requests = new IkRequest[GoalCount];
    private readonly IkLimb?[] _limbs = new IkLimb?[GoalCount];
    private (int Order, Action<IkPass> Run)[] _steps = [];
    private (Vector3 Point, float Body, float Head, float Restraint) _look;

    internal IkPass(RigAnimator animator) => _animator = animator;

    /// <summary>Lower orders run first, equal ones as they were added.</summary>
    public void AddStep(Action<IkPass> step, int order = 0) =>
        _steps = [.. _steps.Append((Order: order, step)).OrderBy(entry => entry.Order)];

    public void RemoveStep(Action<IkPass> step) => _steps = Array.FindAll(_steps, entry => entry.Run != step);

    /// <summary>Brings a wrist or an ankle to a world point.</summary>
    public void Reach(IkGoal goal, Vector3 position, float weight) =>
        (_requests[(int)goal].Position, _requests[(int)goal].PositionWeight) = (position, weight);

    /// <summary>
    /// Turns a hand or a foot. Forward is the way the fingers or toes point; up is the thumb's side or the top of the foot. So a hand
    /// given a gun's own rotation holds its grip.
    /// </summary>
    public void Orient(IkGoal goal, Quaternion rotation, float weight) =>
        (_requests[(int)goal].Rotation, _requests[(int)goal].RotationWeight) = (rotation, weight);

    /// <summary>Points the knee or elbow of a reaching limb towards a world point.</summary>
    public void Hint(IkGoal goal, Vector3 position, float weight) =>
        (_requests[(int)goal].Hint, _requests[(int)goal].HintWeight) = (position, weight);

    /// <summary>Replaces a bone's local rotation at once, so that the next bone down can be aimed from there.</summary>
    public void TurnBone(HumanBone bone, Quaternion localRotation) => _animator.Bone(bone)?.LocalRotation = localRotation;

    /// <summary>Turns the back and the head to a world point. Restraint, 0 to 1, narrows how far round they will go.</summary>
    public void LookAt(Vector3 point, float weight, float bodyShare = 0.3f, float headShare = 1f, float restraint = 0.5f) =>
        _look = (point, weight * bodyShare, weight * headShare, restraint);

    internal void ForgetLimbs() => Array.Clear(_limbs);

    /// <summary>The animator does this after each pose. Call it to bend a pose that was written while the animator is off.</summary>
    public void Run()
    {
        foreach ((int Order, Action<IkPass> Run) step in _steps)
            step.Run(this);

        if (_look.Body > 0f || _look.Head > 0f)
            Look();

        for (int i = 0; i < GoalCount; i++)
        {
            if (_requests[i].PositionWeight > 0f || _requests[i].RotationWeight > 0f)
                (_limbs[i] ??= IkLimb.Find(_animator, (IkGoal)i))?.Follow(_requests[i]);
        }

        Array.Clear(_requests);
        _look = default;
    }

    private void Look()
    {
        if (_animator.Bone(HumanBone.Head) is not { } head)
            return;

        (Vector3 ahead, Vector3 up) = (_animator.Transform.Forward, _animator.Transform.Up);
        Vector3 wanted = (_look.Point - head.Position).Normalized;
        if (wanted == Vector3.Zero)
            return;

        float limit = Maths.Lerp(WidestLookDegrees, NarrowestLookDegrees, _look.Restraint);
        float share = limit / MathF.Max(Maths.Angle(ahead, wanted), limit);
        Vector3 direction = Maths.Slerp(Quaternion.Identity, Quaternion.FromTo(ahead, wanted), share) * ahead;
        var facing = Quaternion.Looking(direction, up);
        Quaternion backTurn =
            Maths.Slerp(Quaternion.Identity, facing * Quaternion.Inverse(_animator.Transform.Rotation), _look.Body / Back.Length);
        foreach (HumanBone id in Back)
        {
            if (_animator.Bone(id) is { } bone)
                bone.Rotation = backTurn * bone.Rotation;
        }

        head.Rotation = Maths.Slerp(head.Rotation, facing, _look.Head);
    }
}
