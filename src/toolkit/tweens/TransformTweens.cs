namespace Tarnwick.Toolkit.Tweens;

/// <summary>Tweens of a transform. Each has the transform as its target.</summary>
public static class TransformTweens
{
    extension(Transform transform)
    {
        public Tween TweenPosition(Vector3 end, float duration) =>
            Tween.To(() => transform.Position, value => transform.Position = value, end, duration).Of(transform);

        public Tween TweenLocalPosition(Vector3 end, float duration) =>
            Tween.To(() => transform.LocalPosition, value => transform.LocalPosition = value, end, duration).Of(transform);

        public Tween TweenRotation(Quaternion end, float duration) =>
            Tween.To(() => transform.Rotation, value => transform.Rotation = value, end, duration).Of(transform);

        public Tween TweenLocalRotation(Quaternion end, float duration) =>
            Tween.To(() => transform.LocalRotation, value => transform.LocalRotation = value, end, duration).Of(transform);

        public Tween TweenScale(Vector3 end, float duration) =>
            Tween.To(() => transform.LocalScale, value => transform.LocalScale = value, end, duration).Of(transform);

        /// <summary>Turns about the transform's own axes by the whole of the angles, even beyond a full turn.</summary>
        public Tween TweenTurn(Vector3 angles, float duration) => Tween
            .From(() => transform.LocalRotation, (start, t) => transform.LocalRotation = start * Quaternion.FromAngles(angles * t), duration)
            .Of(transform);

        /// <summary>Kicks the local position out, and lets it swing back to where it was.</summary>
        /// <param name="punch">The offset at the first peak.</param>
        /// <param name="duration">Seconds until it is at rest again.</param>
        /// <param name="swingsPerSecond">How often it changes direction.</param>
        /// <param name="elasticity">How far it swings to the other side, from 0 to 1.</param>
        public Tween PunchPosition(Vector3 punch, float duration, int swingsPerSecond = 10, float elasticity = 1f) => transform.Wobble(
            () => transform.LocalPosition,
            (start, t) => transform.LocalPosition = start + punch * Swing(t, duration * swingsPerSecond, elasticity),
            duration);

        public Tween PunchRotation(Vector3 angles, float duration, int swingsPerSecond = 10, float elasticity = 1f) => transform.Wobble(
            () => transform.LocalRotation,
            (start, t) => transform.LocalRotation = start * Quaternion.FromAngles(angles * Swing(t, duration * swingsPerSecond, elasticity)),
            duration);

        public Tween PunchScale(Vector3 punch, float duration, int swingsPerSecond = 10, float elasticity = 1f) => transform.Wobble(
            () => transform.LocalScale,
            (start, t) => transform.LocalScale = start + punch * Swing(t, duration * swingsPerSecond, elasticity),
            duration);

        /// <summary>Jolts the local position about at random, and ends where it began.</summary>
        public Tween ShakePosition(Vector3 strength, float duration, int joltsPerSecond = 10, bool fadesOut = true)
        {
            Func<float, Vector3> jolts = Jolts(duration * joltsPerSecond, fadesOut);
            return transform.Wobble(() => transform.LocalPosition, (start, t) => transform.LocalPosition = start + strength * jolts(t), duration);
        }

        public Tween ShakeRotation(Vector3 angles, float duration, int joltsPerSecond = 10, bool fadesOut = true)
        {
            Func<float, Vector3> jolts = Jolts(duration * joltsPerSecond, fadesOut);
            return transform.Wobble(
                () => transform.LocalRotation, (start, t) => transform.LocalRotation = start * Quaternion.FromAngles(angles * jolts(t)), duration);
        }

        private Tween Wobble<T>(Func<T> readStart, Action<T, float> show, float duration) =>
            Tween.From(readStart, show, duration).Eased(Ease.Linear).Of(transform);
    }

    /// <summary>Rises to 1, swings to and fro with less each time, and ends at 0.</summary>
    private static float Swing(float t, float swings, float elasticity)
    {
        int count = Math.Max(2, (int)swings);
        int index = Math.Min((int)(t * count), count - 1);
        return Maths.Lerp(Peak(index), Peak(index + 1), Ease.OutQuad.Apply(t * count - index));

        float Peak(int number) => number == 0 ? 0f : (count - number) / (count - 1f) * (number % 2 == 1 ? 1f : -elasticity);
    }

    private static Func<float, Vector3> Jolts(float wanted, bool fadesOut)
    {
        int count = Math.Max(2, (int)wanted);
        Vector3[] points = new Vector3[count + 1];
        for (int i = 1; i < count; i++)
            points[i] = Chance.OnUnitSphere * (fadesOut ? (count - i) / (count - 1f) : 1f);

        return t =>
        {
            int index = Math.Min((int)(t * count), count - 1);
            return Maths.Lerp(points[index], points[index + 1], t * count - index);
        };
    }
}
