/*
 * Measures a set of fingers as one shape. When one of them is dragged, the handler stores its new
 * data and calls Move, which gathers the data of the whole set, builds a gesture and raises
 * Changed. When one lifts, the handler calls InvokeFinished and drops the combination.
 */
using Tarnwick.Engine.UI;

public sealed partial class MultitouchHandler
{
    /// <summary>Some fingers taken together. It lasts until one of them lifts.</summary>
    public sealed class FingerCombination(List<Finger> fingers)
    {
        public event Action<Gesture, FingerCombination>? Changed;

        public event Action<FingerCombination>? Finished;

        public List<int> Ids { get; } = fingers.ConvertAll(finger => finger.Id);

        public List<Finger> Fingers { get; } = fingers;

        /// <summary>Empty until the first move.</summary>
        public List<PointerEvent> Data { get; private set; } = [];

        public List<PointerEvent> PreviousData { get; private set; } = [];

        public Gesture? Gesture { get; private set; }

        public Gesture? PreviousGesture { get; private set; }

        /// <summary>
        /// The divisor is at least 1, so without data this is the zero vector.
        /// </summary>
        public Vector2 Center => Data.Aggregate(Vector2.Zero, (sum, pointer) => sum + pointer.Position) / Math.Max(Data.Count, 1);

        /// <summary>The summed distances from the centre; for two fingers, their separation.</summary>
        public float Distance => Data.Sum(pointer => Vector2.Distance(pointer.Position, Center));

        /// <summary>
        /// Fingers at (0, 0), (30, 40) and (0, 10) give (50 + 10) / 2 = 30.
        /// </summary>
        public float Size => MeanFromFirst(static offset => offset.Length());

        public float Angle => MeanFromFirst(static offset => float.RadiansToDegrees(MathF.Atan2(offset.Y, offset.X)));

        public void InvokeChanged()
        {
            if (Gesture is not null)
                Changed?.Invoke(Gesture, this);
        }

        public void InvokeFinished() => Finished?.Invoke(this);

        /// <summary>
        /// Data must be replaced before the gesture is built, because Center, Distance, Size and
        /// Angle are computed from it.
        /// </summary>
        internal void Move()
        {
            (PreviousData, Data) = (Data, Fingers.ConvertAll(finger => finger.Data));
            (PreviousGesture, Gesture) = (Gesture, new Gesture(Center, Distance, Size, Angle, Gesture));
            InvokeChanged();
        }

        /// <summary>
        /// A single finger has nothing to be measured against, and Average throws on an empty
        /// sequence.
        /// </summary>
        private float MeanFromFirst(Func<Vector2, float> measure) =>
            Data.Count < 2 ? 0f : Data.Skip(1).Average(pointer => measure(pointer.Position - Data[0].Position));
    }
}
