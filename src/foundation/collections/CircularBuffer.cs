/*
 * Keeps items in a fixed array used as a ring, where _head is the slot of the oldest item and
 * index i lies i slots further on, wrapping at Capacity. Reads go through Get, which does that
 * mapping. Enumeration is lazy and follows the live state, so adding or clearing during a loop
 * changes what it yields instead of throwing.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

/// <summary>Keeps the last few items added, oldest first.</summary>
public sealed class CircularBuffer<T>(int capacity) : IEnumerable<T>
{
    private readonly T[] _buffer =
        capacity > 0 ? new T[capacity] : throw new ArgumentException("Capacity must be greater than zero", nameof(capacity));
    private int _head;

    public int Count { get; private set; }

    public int Capacity => _buffer.Length;

    public bool IsFull => Count == Capacity;

    public bool IsEmpty => Count == 0;

    /// <summary>In a full buffer, the item takes the place of the oldest.</summary>
    public void Add(T item)
    {
        // When full, this slot is _head itself: with capacity 3 and _head 1, (1 + 3) % 3 is 1. The
        // oldest item is overwritten and _head moves to 2.
        _buffer[(_head + Count) % Capacity] = item;
        if (IsFull)
            _head = (_head + 1) % Capacity;
        else
            Count++;
    }

    public T Get(int index) =>
        index >= 0 && index < Count ? _buffer[(_head + index) % Capacity] : throw new ArgumentOutOfRangeException(nameof(index));

    public T GetFirst() => TryGetFirst(out T? item) ? item : throw new InvalidOperationException("Buffer is empty");

    public T GetLast() => TryGetLast(out T? item) ? item : throw new InvalidOperationException("Buffer is empty");

    public bool TryGetFirst([MaybeNullWhen(false)] out T item)
    {
        item = IsEmpty ? default : Get(0);
        return !IsEmpty;
    }

    public bool TryGetLast([MaybeNullWhen(false)] out T item)
    {
        item = IsEmpty ? default : Get(Count - 1);
        return !IsEmpty;
    }

    public void Clear()
    {
        // Emptying the slots lets go of references that would otherwise keep old items alive.
        Array.Clear(_buffer);
        _head = Count = 0;
    }

    public T[] ToArray() => [.. this];

    public IEnumerator<T> GetEnumerator()
    {
        for (int i = 0; i < Count; i++)
            yield return Get(i);
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
