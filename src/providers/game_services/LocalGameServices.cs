namespace Tarnwick.Providers.GameServices;

/// <summary>One made-up player for each data folder, who signs in without being asked anything.</summary>
public sealed class LocalGameServices : StandIn, IGameServices
{
    private const string IdKey = "Local.GameServices.PlayerId";
    private const int NameDigits = 4;

    private bool _isActive;

    public bool LogsDetails { get; set; }

    public bool IsSignedIn { get; private set; }

    /// <summary>Acts as if the player dismissed the sign-in.</summary>
    public bool Declines { get; set; }

    /// <summary>Made up once for each data folder.</summary>
    public string PlayerId
    {
        get
        {
            if (!Preferences.Has(IdKey))
                Preferences.SetString(IdKey, Guid.NewGuid().ToString("N"));

            return Preferences.GetString(IdKey);
        }
    }

    public string PlayerName => $"Player {string.Concat(PlayerId.Take(NameDigits)).ToUpperInvariant()}";

    public void Activate() => _isActive = true;

    public void SignIn(Action<GameSignInStatus> done) => Answer(() =>
    {
        GameSignInStatus status = IsFailing || !_isActive ? GameSignInStatus.InternalError
            : Declines ? GameSignInStatus.Canceled
            : GameSignInStatus.Success;
        IsSignedIn = status == GameSignInStatus.Success;
        if (LogsDetails)
            Log.Info($"Game services answered {status}.");

        done(status);
    });
}
