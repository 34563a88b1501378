/*
 * Builds a looped tween from four durations: out, rest, back, rest. Slide and Swing each turn a
 * share between 0 and 1 into a pose, and Loop runs that share up and down.
 */
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Tweens;

/// <summary>The seconds of an endless round trip of a kinematic body.</summary>
internal readonly record struct ToAndFro(float There, float RestThere, float Back, float RestBack)
{
    public Tween Slide(Body body, Vector3 start, Vector3 localOffset)
    {
        // Worked out once, so later turns of the body do not bend the path. An offset of 2 at
        // scale 3 gives a way of 6, and a share of 0.5 stands at 3.
        Vector3 way = body.Transform.Rotation * (localOffset * body.Transform.WorldScale);
        return Loop(body, share => body.MovePosition(start + way * share), Ease.Linear, Ease.Linear);
    }

    /// <summary>Turns the body about its own forward axis.</summary>
    public Tween Swing(Body body, Quaternion start, float degrees, Ease outwards) =>
        Loop(body, share => body.MoveRotation(start * Quaternion.FromAngles(0f, 0f, degrees * share)), outwards, Tween.DefaultEase);

    private Tween Loop(Body body, Action<float> show, Ease outwards, Ease homewards) => new TweenSequence()
        .Append(Tween.To(() => 0f, show, 1f, There).Eased(outwards))
        .AppendPause(RestThere)
        .Append(Tween.To(() => 1f, show, 0f, Back).Eased(homewards))
        .AppendPause(RestBack)
        .Looped().OnPhysicsSteps().Of(body);
}
