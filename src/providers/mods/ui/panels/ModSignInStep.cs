namespace Tarnwick.Providers.Mods.UI;

/// <summary>A panel from which the player signs in. It asks for a loading screen while the service answers.</summary>
public abstract class ModSignInStep : ModPanel
{
    private static Action? _attemptStarted;

    static ModSignInStep() => Runtime.OnReset(() => _attemptStarted = null);

    public static event Action? AttemptStarted
    {
        add => _attemptStarted += value;
        remove => _attemptStarted -= value;
    }

    public event Action? LoadingBegan;

    public event Action? LoadingEnded;

    /// <summary>Signs in with the terms accepted, and shows the error if that fails.</summary>
    protected async Task<bool> Attempt()
    {
        ModClient client = ModClient.Current;
        Close();
        _attemptStarted?.Invoke();
        LoadingBegan?.Invoke();

        float deadline = Clock.RealTime + ModClient.Patience;
        await Wait.Until(() => client.IsStarted || Clock.RealTime >= deadline);
        ModError? error = client.Roles.Find<IModSignIn>() is { } way
            ? await way.SignIn(acceptsTerms: true)
            : new ModError(ModErrorCode.NotStarted);

        // A frame for the loading screen to finish opening, or it would come up after it was sent away.
        await Wait.NextFrame;
        LoadingEnded?.Invoke();
        ModErrorPanel.Show(error);
        return error is null;
    }
}
