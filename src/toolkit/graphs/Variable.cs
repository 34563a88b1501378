namespace Tarnwick.Toolkit.Graphs;

/// <summary>A task's parameter: a constant of its own, or a blackboard variable that it shares with other tasks.</summary>
public sealed class Variable<T>(T value = default!)
{
    public T Value { get; set; } = value;

    public static implicit operator Variable<T>(T constant) => new(constant);

    public override string ToString() => $"{Value}";
}
