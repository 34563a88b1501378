using CodeBase.Infrastructure.Services;

/// <summary>How many players have voted for something.</summary>
public readonly record struct Vote(int Count, bool Failed = false, string? FailedReason = null);

/// <summary>Takes and counts the players' votes for entities.</summary>
public interface IVotingService : IService
{
    void SendVote(string entity);

    Task<Vote> GetVote(string entity);
}
