namespace Tarnwick.Providers.Mods;

// The signed-in user, and what only such a user can do.
public sealed partial class ModClient
{
    /// <summary>Raised after a sign-in, but not for a user who is remembered from an earlier run.</summary>
    public event Action? SignedIn;

    public event Action<ModUser?>? UserChanged;

    /// <summary>Absent while nobody is signed in.</summary>
    public ModUser? User => Storage.State.Player.Account;

    public bool IsSignedIn => User is not null;

    public IReadOnlySet<long> FollowedUsers => Storage.State.Player.FollowedUsers;

    public IEnumerable<long> LikedMods =>
        Storage.State.Player.Ratings.Where(vote => vote.Value == ModRating.Positive).Select(vote => vote.Key);

    /// <summary>For an <see cref="IModSignIn"/> to call, once it knows who is playing.</summary>
    public async Task<ModError?> SignIn(string name, bool acceptsTerms)
    {
        if (await AskAboutPlayer(() => server.SignIn(name, acceptsTerms)) is { } error)
            return error;

        AnnounceUser();
        Log.Guard(SignedIn);
        Synchronize().Unawaited();
        return null;
    }

    /// <summary>Also forgets the subscriptions. What is installed stays.</summary>
    public void ForgetUser()
    {
        Storage.State.Subscriptions.Clear();
        Storage.State.Disabled.Clear();
        SignOut();
    }

    public void SignOut()
    {
        Storage.State.Player = new PlayerRecord();
        Storage.Save();
        AnnounceUser();
    }

    /// <summary>Joins the account's subscriptions with those made while signed out, and fetches what is missing.</summary>
    public async Task<ModError?> Synchronize()
    {
        if (await AskAsUser(server.ReadPlayer) is { } error)
            return error;

        Storage.State.Subscriptions.UnionWith(Storage.State.Player.Subscriptions);
        Storage.Save();
        foreach (long id in Storage.State.Subscriptions.Except(Storage.State.Player.Subscriptions).ToList())
            await AskAsUser(() => server.SetSubscribed(id, Storage.State.Subscriptions.Contains(id)));

        await FetchSubscriptions();
        return null;
    }

    public async Task<ModError?> Rate(Mod mod, ModRating rating)
    {
        ModError? error = await AskAsUser(() => server.Rate(mod.Id, rating));
        mod.AnnounceChange();
        return error ?? (await Fetch(mod.Id)).Error;
    }

    public Task<ModError?> SetFollowed(ModUser user, bool isFollowed) => AskAsUser(() => server.SetFollowed(user.Id, isFollowed));

    public Task<ModError?> Report(Mod mod, string reason) => AskAsUser(() => server.Report(mod.Id, reason));

    private async Task<ModError?> AskAsUser(Func<Task<ModResult<PlayerRecord>>> call)
    {
        if (!IsSignedIn)
            return new ModError(ModErrorCode.SignedOut);

        // An answer that arrives after a sign-out must not bring the user back.
        (PlayerRecord? player, ModError? error) = await Ask(call);
        if (IsSignedIn && player is not null)
            Remember(player);

        return error;
    }

    private async Task<ModError?> AskAboutPlayer(Func<Task<ModResult<PlayerRecord>>> call)
    {
        (PlayerRecord? player, ModError? error) = await Ask(call);
        if (player is not null)
            Remember(player);

        return error;
    }

    private void Remember(PlayerRecord player)
    {
        Storage.State.Player = player;
        Storage.Save();
    }

    private void AnnounceUser()
    {
        Log.Guard(() => UserChanged?.Invoke(User));
        _mods.Values.ToList().ForEach(mod => mod.AnnounceChange());
    }
}
