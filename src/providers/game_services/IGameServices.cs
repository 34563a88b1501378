namespace Tarnwick.Providers.GameServices;

/// <summary>The platform's account of whoever is playing.</summary>
public interface IGameServices
{
    bool LogsDetails { get; set; }

    bool IsSignedIn { get; }

    string PlayerId { get; }

    string PlayerName { get; }

    void Activate();

    /// <summary>Answers once.</summary>
    void SignIn(Action<GameSignInStatus> done);
}

public enum GameSignInStatus
{
    Success,
    InternalError,
    Canceled,
}
