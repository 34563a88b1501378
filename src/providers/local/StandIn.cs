namespace Tarnwick.Providers;

/// <summary>Base of the local providers. They answer on the main thread, never inside the call, and can be made to misbehave.</summary>
public abstract class StandIn
{
    public Misbehaviour Misbehaviour { get; set; }

    /// <summary>Real seconds before each answer.</summary>
    public float AnswerDelay { get; set; }

    protected bool IsFailing => Misbehaviour == Misbehaviour.Fails;

    protected ProviderError Failure => new(ProviderError.General, $"{GetType().Name} was told to fail.");

    /// <summary>Begins a call that has no answer.</summary>
    protected void Accept()
    {
        if (Misbehaviour == Misbehaviour.Throws)
            throw new InvalidOperationException($"{GetType().Name} was told to throw.");
    }

    /// <summary>Begins a call, and arranges for its answer.</summary>
    protected void Answer(Action answer)
    {
        Accept();
        if (Misbehaviour == Misbehaviour.Stalls)
            return;

        if (AnswerDelay > 0f)
            AnswerLate(answer).Unawaited();
        else
            MainThread.Post(answer);
    }

    private async Task AnswerLate(Action answer)
    {
        await Wait.RealSeconds(AnswerDelay);
        answer();
    }
}

/// <summary>The ways in which a real provider goes wrong.</summary>
public enum Misbehaviour
{
    None,

    /// <summary>Answers with an error.</summary>
    Fails,

    /// <summary>Throws inside the call.</summary>
    Throws,

    /// <summary>Never answers.</summary>
    Stalls,
}
