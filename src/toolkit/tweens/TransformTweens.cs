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

        public Tween TweenScale(Vector3 end, float duration) =>
            Tween.To(() => transform.LocalScale, value => transform.LocalScale = value, end, duration).Of(transform);

        /// <summary>Turns about the transform's own axes by the whole of the angles, even beyond a full turn.</summary>
        public Tween TweenTurn(Vector3 angles, float duration) => Tween
            .From(
                () => transform.LocalRotation,
                (start, t) => transform.LocalRotation = start * Quaternion.FromAngles(angles * t),
                duration)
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
            (start, t) => transform.LocalRotation =
                start * Quaternion.FromAngles(angles * Swing(t, duration * swingsPerSecond, elasticity)),
            duration);

        public Tween PunchScale(Vector3 punch, float duration, int swingsPerSecond = 10, float elasticity = 1f) => transform.Wobble(
            () => transform.LocalScale,
            (start, t) => transform.LocalScale = start + punch * Swing(t, duration * swingsPerSecond, elasticity),
            duration);

        /// <summary>Jerks the local position to and fro without dying down, and ends where it began.</summary>
        /// <param name="strength">How far each jerk goes.</param>
        /// <param name="duration">Seconds for all the jerks.</param>
        /// <param name="jerksPerSecond">How often it changes direction.</param>
        /// <param name="scatter">The most degrees by which a jerk strays from going straight back.</param>
        public Tween ShakePosition(float strength, float duration, int jerksPerSecond = 10, float scatter = 90f)
        {
            var stops = new Vector3[Math.Max(2, (int)(duration * jerksPerSecond)) + 1];
            Vector3 direction = Chance.OnUnitSphere;
            for (int i = 1; i < stops.Length - 1; i++)
            {
                direction = Quaternion.FromAngles(Chance.InUnitSphere * scatter) * -direction;
                stops[i] = direction * strength;
            }

            return transform.Wobble(() => transform.LocalPosition, (start, t) => transform.LocalPosition = start + Along(stops, t), duration);
        }

        private Tween Wobble<T>(Func<T> readStart, Action<T, float> show, float duration) =>
            Tween.From(readStart, show, duration).Eased(Ease.Linear).Of(transform);
    }

    private static Vector3 Along(Vector3[] stops, float t)
    {
        float place = t * (stops.Length - 1);
        int index = Math.Min((int)place, stops.Length - 2);
        return Maths.Lerp(stops[index], stops[index + 1], place - index);
    }

    /// <summary>Rises to 1, swings to and fro with less each time, and ends at 0.</summary>
    private static float Swing(float t, float swings, float elasticity)
    {
        int count = Math.Max(2, (int)swings);
        int index = Math.Min((int)(t * count), count - 1);
        return Maths.Lerp(Peak(index), Peak(index + 1), Ease.OutQuad.Apply(t * count - index));

        float Peak(int number) => number == 0 ? 0f : (count - number) / (count - 1f) * (number % 2 == 1 ? 1f : -elasticity);
    }
}
