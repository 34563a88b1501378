/// <summary>One reaction to the events of a source, which owns and initialises it.</summary>
public interface IReactor<in T> : IDisposable
{
    string Name { get; }

    void Init(T reactSource);
}

/// <summary>A reactor with two sources.</summary>
public interface IReactor<in T1, in T2> : IDisposable
{
    string Name { get; }

    void Init(T1 reactParameter1, T2 reactParameter2);
}
