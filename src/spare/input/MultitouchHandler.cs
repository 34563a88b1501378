using Tarnwick.Engine.UI;

/// <summary>Tracks the fingers on a UI surface, and reports gestures for whichever combinations of them listeners ask for.</summary>
public sealed partial class MultitouchHandler : Component, IPressTarget, IDragTarget
{
    public event Action<int, MultitouchHandler>? FingerAdded;

    public event Action<int, MultitouchHandler>? FingerRemoved;

    /// <summary>In the order they were pressed.</summary>
    public List<Finger> Fingers { get; } = [];

    public List<FingerCombination> FingerCombinations { get; } = [];

    /// <summary>The combination of the fingers at these places in <see cref="Fingers"/>; a live one is reused.</summary>
    public FingerCombination CreateFingerCombination(params int[] indices)
    {
        List<Finger> fingers = [.. indices.Select(index => Fingers[index])];
        FingerCombination? combination = FingerCombinations.Find(live =>
            live.Ids.Count == fingers.Count && fingers.TrueForAll(finger => live.Ids.Contains(finger.Id)));
        if (combination is null)
            FingerCombinations.Add(combination = new FingerCombination(fingers));

        return combination;
    }

    public void PointerPressed(PointerEvent pointer)
    {
        Fingers.Add(new Finger { Id = pointer.Id, Data = pointer.Snapshot() });
        FingerAdded?.Invoke(Fingers.Count, this);
    }

    public void Dragged(PointerEvent pointer)
    {
        if (Fingers.Find(finger => finger.Id == pointer.Id) is not { } moved)
            return;

        (moved.PreviousData, moved.Data) = (moved.Data, pointer.Snapshot());
        foreach (FingerCombination combination in CombinationsWith(pointer.Id))
            combination.Move();
    }

    public void PointerReleased(PointerEvent pointer)
    {
        Fingers.RemoveAll(finger => finger.Id == pointer.Id);
        FingerRemoved?.Invoke(Fingers.Count, this);

        List<FingerCombination> ended = CombinationsWith(pointer.Id);
        ended.ForEach(combination => combination.InvokeFinished());
        FingerCombinations.RemoveAll(ended.Contains);
    }

    private List<FingerCombination> CombinationsWith(int id) => FingerCombinations.FindAll(combination => combination.Ids.Contains(id));

    /// <summary>One finger on the surface.</summary>
    public sealed class Finger
    {
        public int Id { get; init; }

        public required PointerEvent Data { get; set; }

        public PointerEvent? PreviousData { get; set; }
    }

    /// <summary>How a combination of fingers lies after a move, and how that differs from before.</summary>
    public sealed class Gesture(Vector2 center, float distance, float size, float angle, Gesture? previous)
    {
        public Vector2 Center { get; } = center;

        public float Distance { get; } = distance;

        public float Size { get; } = size;

        public float Angle { get; } = angle;

        public Vector2 CenterDelta { get; } = center - previous?.Center ?? Vector2.Zero;

        public float DistanceDelta { get; } = distance - previous?.Distance ?? 0f;

        /// <summary>A ratio; 1 where there was no size to compare with, as with a single finger.</summary>
        public float SizeDelta { get; } = previous is { Size: > 0f } ? size / previous.Size : 1f;

        public float AngleDelta { get; } = angle - previous?.Angle ?? 0f;
    }
}
