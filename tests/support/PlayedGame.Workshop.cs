namespace Tarnwick.Testing;

using Tarnwick.Providers.Mods;

// Short cuts through the workshop.
public sealed partial class PlayedGame
{
    /// <summary>Makes the player's account without going through the dialogs.</summary>
    public void SignInToWorkshop()
    {
        RunUntil(() => ModClient.Current.IsStarted);
        ModClient.Current.Roles.Find<IModSignIn>()!.SignIn(acceptsTerms: true).Unawaited();
        RunUntil(() => ModClient.Current.IsSignedIn);
    }
}
