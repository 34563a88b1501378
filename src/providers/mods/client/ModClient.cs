namespace Tarnwick.Providers.Mods;

/// <summary>The game's side of the mod service. Until it is started its lists are empty and its calls answer with an error.</summary>
[Shared]
public sealed partial class ModClient(IModServer server)
{
    public const string LogPrefix = "[MOD CLIENT] ";

    /// <summary>Real seconds after which an unanswered call fails.</summary>
    public const float Patience = 12f;

    private static ModClient? _current;

    private readonly Dictionary<long, Mod> _mods = [];

    private Action? _started;

    /// <summary>Counts the starts and stops, so that an answer can tell that it was asked for by an earlier run.</summary>
    private int _run;

    static ModClient() => Runtime.OnReset(() => _current = null);

    /// <summary>Raised at each start, and at once for a handler that is added while the client runs.</summary>
    public event Action Started
    {
        add
        {
            _started += value;
            if (IsStarted)
                value();
        }

        remove => _started -= value;
    }

    public static ModClient Current => _current ??= new ModClient(OutsideServices.Current.Mods);

    /// <summary>Read at the next start.</summary>
    public ModSettings Settings { get; set; } = new();

    public SignInPortal Portal { get; set; }

    public ModRoles Roles { get; } = new();

    public ModStorage Storage { get; private set; } = new();

    public bool IsStarted { get; private set; }

    /// <summary>Needs nothing from the service, so that what is installed can be played without it.</summary>
    public Task<ModError?> Start()
    {
        if (IsStarted)
            return Task.FromResult<ModError?>(null);

        if (Roles.Find<IPlayerIdentity>() is not { } identity)
            return Task.FromResult<ModError?>(new ModError(ModErrorCode.NotStarted, "Nothing says who is playing."));

        server.Connect(Settings, identity.PlayerId);
        Storage = new ModStorage(Settings.GameId);
        IsStarted = true;
        FindInstalled();
        Log.Guard(_started);
        AnnounceUser();
        FetchSubscriptions().Unawaited();
        return Task.FromResult<ModError?>(null);
    }

    /// <summary>Ends once the operation under way has been given up.</summary>
    public async Task Stop()
    {
        IsStarted = false;
        _run++;
        _queue.Clear();
        await Wait.Until(() => BusyMod is null);
        _mods.Clear();
        _pictures.Clear();
        Storage = new ModStorage();
    }

    public async Task<ModResult<ModPage<Mod>>> Search(ModQuery query) => (await Ask(() => server.Search(query))).Select(Adopt);

    /// <summary>Searches what is subscribed or installed, without asking the service.</summary>
    public ModPage<Mod> SearchLibrary(ModQuery query) =>
        Adopt(query.Apply(_mods.Values.Where(mod => mod.IsSubscribed || mod.File.InstalledId is not null).Select(mod => mod.Listing)));

    /// <summary>Brings the mod up to date with the service.</summary>
    public async Task<ModResult<Mod>> Fetch(long modId) => (await Ask(() => server.Describe(modId))).Select(Adopt);

    public Task<ModResult<List<TagCategory>>> ListTags() => Ask(server.ListTags);

    /// <summary>An upload may be slow, so the caller decides how long to wait for it.</summary>
    public async Task<ModResult<Mod>> Publish(ModDraft draft) => IsSignedIn
        ? (await Ask(() => server.Publish(draft), float.PositiveInfinity)).Select(Adopt)
        : new ModError(ModErrorCode.SignedOut);

    private ModPage<Mod> Adopt(ModPage<ModListing> page) => new([.. page.Mods.Select(Adopt)], page.Total);

    private Mod Adopt(ModListing listing)
    {
        if (!_mods.TryGetValue(listing.Id, out Mod? mod))
            return _mods[listing.Id] = new Mod(this, listing);

        mod.Listing = listing;
        mod.AnnounceChange();
        if (mod.File.State == ModFileState.Installed && mod.IsSubscribed)
            Enqueue(mod);

        return mod;
    }

    private async Task<ModResult<T>> Ask<T>(Func<Task<ModResult<T>>> call, float patience = Patience) where T : class
    {
        if (!IsStarted)
            return new ModError(ModErrorCode.NotStarted);

        (int run, float deadline) = (_run, Clock.RealTime + patience);
        try
        {
            Task<ModResult<T>> reply = call();
            await Wait.Until(() => reply.IsCompleted || run != _run || Clock.RealTime >= deadline);
            if (run != _run)
                return new ModError(ModErrorCode.Cancelled);

            return reply.IsCompleted ? await reply : new ModError(ModErrorCode.TimedOut);
        }
        catch (Exception error)
        {
            return new ModError(ModErrorCode.Unreachable, error.Message);
        }
    }
}
