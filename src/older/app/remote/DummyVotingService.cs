/// <summary>Stands in when voting is switched off.</summary>
public sealed class DummyVotingService : IVotingService
{
    /// <summary>
    /// Sets this answer apart from a real count of zero, which VotingService returns.
    /// </summary>
    private const int NotCounted = -1;

    public event Action? Initialized;

    public bool IsInitialized { get; private set; }

    public void Initialize()
    {
        // Set before the event, so that handlers already see the service as initialized.
        IsInitialized = true;
        Initialized?.Invoke();
    }

    public void SendVote(string entity) { }

    public Task<Vote> GetVote(string entity) => Task.FromResult(new Vote(NotCounted));
}
