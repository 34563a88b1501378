/*
 * Makes tweens from functions that read and write a value. Each To overload wraps its
 * interpolation in a show function and hands it to From, whose ValueTween passes it the start
 * value and the eased progress at each step. The calls for a whole target ask TweenRunner for its
 * tweens, which leaves out those in a sequence.
 */
namespace Tarnwick.Toolkit.Tweens;

public abstract partial class Tween
{
    /// <summary>What a tween uses unless it is told otherwise.</summary>
    public const Ease DefaultEase = Ease.OutQuad;

    /// <summary>The start value is read when the tween first moves, which in a sequence may be much later.</summary>
    public static Tween To(Func<float> read, Action<float> write, float end, float duration) =>
        From(read, (start, t) => write(Maths.LerpUnclamped(start, end, t)), duration);

    public static Tween To(Func<Vector2> read, Action<Vector2> write, Vector2 end, float duration) =>
        From(read, (start, t) => write(Maths.LerpUnclamped(start, end, t)), duration);

    public static Tween To(Func<Vector3> read, Action<Vector3> write, Vector3 end, float duration) =>
        From(read, (start, t) => write(Maths.LerpUnclamped(start, end, t)), duration);

    public static Tween To(Func<Quaternion> read, Action<Quaternion> write, Quaternion end, float duration) =>
        From(read, (start, t) => write(Maths.SlerpUnclamped(start, end, t)), duration);

    public static Tween To(Func<Color> read, Action<Color> write, Color end, float duration) =>
        From(read, (start, t) => write(Color.Lerp(start, end, t)), duration);

    /// <summary>The general form: shows any function of a start value and the progress.</summary>
    public static Tween From<T>(Func<T> readStart, Action<T, float> show, float duration) => new ValueTween<T>(readStart, show, duration);

    /// <summary>
    /// The empty tween only measures the delay and the action hangs on its completion, so Kill
    /// cancels it. Even a delay of 0 runs it at the tween's first step, not inside this call.
    /// </summary>
    public static Tween Call(Action action, float delay = 0f) => From(() => 0f, (_, _) => { }, delay).Then(action);

    public static void KillAll(object target) => TweenRunner.Of(target).ForEach(tween => tween.Kill());

    /// <summary>
    /// Without callbacks the Then actions are dropped, so a pending Call of this target ends
    /// without running.
    /// </summary>
    public static void CompleteAll(object target, bool withCallbacks = false) =>
        TweenRunner.Of(target).ForEach(tween => tween.Complete(withCallbacks));

    public static bool IsTweening(object target) => TweenRunner.Of(target).Count > 0;

    private sealed class ValueTween<T>(Func<T> readStart, Action<T, float> show, float duration) : Tween(duration, DefaultEase)
    {
        private T _start = default!;
        private bool _hasStart;

        private protected override void Show(float progress)
        {
            // Read once and kept through loops and Rewind, so a replay begins from the same value,
            // not from where the last one ended.
            if (!_hasStart)
                (_start, _hasStart) = (readStart(), true);
            show(_start, progress);
        }
    }
}
