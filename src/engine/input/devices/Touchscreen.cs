/*
 * Turns finger reports into this frame's list of touches and into control values. Apply opens an
 * entry when a finger lands, updates it, reports it to Pointers and writes the controls of its
 * slot. An ended entry stays listed until the next BeginFrame removes it. Lookups skip ended
 * entries, so an id or a slot can be used again within the same frame.
 */
namespace Tarnwick.Engine.Input;

/// <summary>A finger on the screen. One that lifted in this frame is still listed, with <see cref="HasEnded"/> set.</summary>
public record struct TouchPoint(int Id, Vector2 Position, Vector2 Delta, bool HasBegun, bool HasEnded)
{
    internal int Slot { get; init; }

    internal bool IsPrimary { get; init; }

    internal float BeganAt { get; init; }

    internal Vector2 BeganIn { get; init; }
}

/// <summary>The fingers on the screen in this frame, in the order they landed.</summary>
public static class Touchscreen
{
    /// <summary>The farthest that a finger may slip while it taps, in pixels. Beyond that it drags.</summary>
    private const float TapReach = 24f;

    private static readonly List<TouchPoint> Points = [];

    public static IReadOnlyList<TouchPoint> Touches => Points;

    internal static void BeginFrame()
    {
        Points.RemoveAll(static point => point.HasEnded);
        for (int i = 0; i < Points.Count; i++)
            Points[i] = Points[i] with { Delta = Vector2.Zero, HasBegun = false };
    }

    internal static void Apply(int id, PointerPhase phase, Vector2 position)
    {
        // A second Down for a finger already down adds no entry and counts as a move. With the
        // slots all taken, a new finger gets no entry, and its later reports stop at the index
        // check below.
        if (phase == PointerPhase.Down && IndexOf(id) < 0 && FreeSlot() is var slot and < ControlTable.TouchSlotCount)
        {
            // A finger is primary only if it lands while no other is down; when it lifts, those
            // still down are not promoted.
            bool isPrimary = Points.TrueForAll(static point => point.HasEnded);
            Points.Add(new TouchPoint(id, position, default, true, false)
            {
                Slot = slot,
                IsPrimary = isPrimary,
                BeganAt = Clock.RealTime,
                BeganIn = position,
            });
        }

        int index = IndexOf(id);
        if (index < 0)
            return;

        TouchPoint touch = Points[index];
        Vector2 moved = position - touch.Position;
        bool hasEnded = phase is PointerPhase.Up or PointerPhase.Cancel;
        // Slip is measured straight from landing to lifting point, not along the path. A cancelled
        // touch is no tap.
        bool isTap = phase == PointerPhase.Up && Clock.RealTime - touch.BeganAt <= InputAction.TapTime
            && Vector2.Distance(position, touch.BeganIn) <= TapReach;
        Points[index] = touch with { Position = position, Delta = touch.Delta + moved, HasEnded = hasEnded };

        Pointers.Report(id, phase, position);
        Write(ControlTable.TouchSlots[touch.Slot], position, moved, hasEnded, isTap);
        if (touch.IsPrimary)
            Write(ControlTable.PrimaryTouch, position, moved, hasEnded, isTap);
    }

    internal static void ReleaseAll()
    {
        // Cancelling replaces entries but adds and removes none, so the indexes hold during the
        // walk.
        for (int i = 0; i < Points.Count; i++)
            Apply(Points[i].Id, PointerPhase.Cancel, Points[i].Position);
    }

    internal static void Reset() => Points.Clear();

    private static void Write(TouchControls controls, Vector2 position, Vector2 moved, bool hasEnded, bool isTap)
    {
        controls.Position.SetFromDevice(position);
        controls.Delta.Accumulate(moved);
        controls.Press.SetFromDevice(!hasEnded);
        if (!isTap)
            return;

        controls.Tap.SetFromDevice(true);
        controls.Tap.SetFromDevice(false);
    }

    private static int IndexOf(int id)
    {
        for (int i = 0; i < Points.Count; i++)
        {
            if (Points[i].Id == id && !Points[i].HasEnded)
                return i;
        }

        return -1;
    }

    private static int FreeSlot()
    {
        int taken = 0;
        foreach (TouchPoint point in Points)
            taken |= point.HasEnded ? 0 : 1 << point.Slot;

        // The lowest clear bit is the free slot: with 0 and 2 taken, the mask is binary 101 and
        // the result is 1.
        return BitOperations.TrailingZeroCount(~taken);
    }
}
