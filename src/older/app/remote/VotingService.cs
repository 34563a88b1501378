using CodeBase.Infrastructure.Services;

/// <summary>Voting without a server behind it: votes go nowhere and every count is zero.</summary>
public sealed class VotingService : ServiceComponent, IVotingService
{
    public void SendVote(string entity) { }

    public Task<Vote> GetVote(string entity)
    {
        var vote = new Vote(0);
        Log.Info($"GetResult {vote.Count} !");
        return Task.FromResult(vote);
    }
}
