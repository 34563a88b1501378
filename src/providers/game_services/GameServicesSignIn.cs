namespace Tarnwick.Providers.GameServices;

using Tarnwick.Providers.Mods;

/// <summary>Signs in to the mod service as the platform's player.</summary>
public sealed class GameServicesSignIn(IGameServices platform, ModClient client) : IModSignIn, IPlayerIdentity
{
    public SignInPortal Portal => SignInPortal.GameServices;

    public string PlayerId => platform.PlayerId;

    /// <summary>Starts the platform's own sign-in, with its details logged.</summary>
    public static Task<GameSignInStatus> AskPlatform(IGameServices platform)
    {
        var answer = new TaskCompletionSource<GameSignInStatus>();
        platform.LogsDetails = true;
        platform.Activate();
        platform.SignIn(status => answer.TrySetResult(status));
        return answer.Task;
    }

    public Task<ModError?> SignIn(bool acceptsTerms) => platform.IsSignedIn
        ? client.SignIn(platform.PlayerName, acceptsTerms)
        : Task.FromResult<ModError?>(new ModError(ModErrorCode.SignedOut));
}
