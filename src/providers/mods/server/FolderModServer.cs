namespace Tarnwick.Providers.Mods;

using System.Security.Cryptography;
using System.Text;
using Tarnwick.Engine.Rendering;

/// <summary>A mod service over a folder. Games that are pointed at one folder see each other's mods.</summary>
/// <param name="folder">When absent, "Workshop" in the data folder.</param>
public sealed class FolderModServer(string? folder, TimeProvider time) : StandIn, IModServer
{
    private const int FramesBetweenTurns = 2;

    private readonly Dictionary<long, (ModListing Listing, byte[] Archive)> _packedSeeds = [];

    private WorkshopFolder _catalogue = null!;
    private long _userId;
    private long _lastTurn;

    public string Folder => Path.GetFullPath(folder ?? Path.Combine(Host.DataFolder, "Workshop"));

    private ModSeeds Seeds =>
        field ??= Assets.ByPath.Contains(ModSeeds.Path) ? Assets.ByPath.Load<ModSeeds>(ModSeeds.Path)! : new ModSeeds();

    public void Connect(ModSettings settings, string playerId)
    {
        _catalogue = new WorkshopFolder(Path.Combine(Folder, $"{settings.GameId}"));

        // The player's id is what signs them in, so only a number made from it is put where others can read it.
        _userId = BitConverter.ToInt64(SHA256.HashData(Encoding.UTF8.GetBytes(playerId))) & long.MaxValue;
    }

    public Task<ModResult<ModPage<ModListing>>> Search(ModQuery query) => Reply<ModPage<ModListing>>(() =>
    {
        List<PlayerRecord> players = _catalogue.ReadPlayers();
        IEnumerable<ModListing> mods = Seeds.Mods.Select(ListingOf).Concat(_catalogue.ReadMods());
        return query.Apply(mods.Where(mod => mod.Review != ModReview.Declined || (query.Review is not null && IsOwn(mod)))
            .Select(mod => WithFigures(mod, players)));
    });

    public Task<ModResult<ModListing>> Describe(long modId) => Reply(() =>
        Find(modId).Select(mod => WithFigures(mod, _catalogue.ReadPlayers())));

    public Task<ModResult<List<TagCategory>>> ListTags() => Reply<List<TagCategory>>(() => Seeds.Tags);

    public Task<ModResult<Texture>> FetchPicture(long modId, int index, PictureSize size)
    {
        Accept();
        return ReplyInTurn<Texture>(() =>
            (SeedOf(modId) is { } seed ? seed.Picture(index, size) : index == 0 ? _catalogue.ReadLogo(modId) : null) is { } picture
                ? picture
                : new ModError(ModErrorCode.ResourceNotFound));
    }

    public Task<ModResult<Stream>> OpenArchive(long modId) => Reply<Stream>(() =>
    {
        if (Find(modId).Error is { } gone)
            return gone;

        if ((SeedOf(modId) is { } seed ? new MemoryStream(Pack(seed).Archive) : _catalogue.OpenArchive(modId)) is not { } archive)
            return new ModError(ModErrorCode.FileNotFound);

        CountDownload(modId);
        return archive;
    });

    public Task<ModResult<PlayerRecord>> SignIn(string name, bool acceptsTerms) => Reply<PlayerRecord>(() =>
    {
        PlayerRecord player = _catalogue.ReadPlayer(_userId);
        if (player.Account is not null)
            return player;

        return acceptsTerms
            ? Store(player, _ => player.Account = new ModUser(_userId, name) { PortalName = name })
            : new ModError(ModErrorCode.AccountNeeded);
    });

    public Task<ModResult<PlayerRecord>> ReadPlayer() => Reply(Member);

    public Task<ModResult<PlayerRecord>> SetSubscribed(long modId, bool isSubscribed) =>
        Change(player => player.Subscriptions.SetHolds(modId, isSubscribed));

    public Task<ModResult<PlayerRecord>> SetFollowed(long userId, bool isFollowed) =>
        Change(player => player.FollowedUsers.SetHolds(userId, isFollowed));

    public Task<ModResult<PlayerRecord>> Rate(long modId, ModRating rating) => Change(player => player.Ratings[modId] = rating);

    public Task<ModResult<PlayerRecord>> Report(long modId, string reason) => Change(player => player.Reports[modId] = reason);

    public Task<ModResult<ModListing>> Publish(ModDraft draft) => Reply<ModListing>(() =>
    {
        if (Member().Value?.Account is not { } creator)
            return new ModError(ModErrorCode.SignedOut);

        if (FaultOf(draft) is { } fault)
            return new ModError(fault);

        DateTime now = time.GetUtcNow().UtcDateTime;
        var listing = new ModListing(0, draft.Name.Trim(), creator)
        {
            Summary = draft.Summary,
            Tags = draft.Tags,
            Published = now,
            Updated = now,
        };
        return _catalogue.Add(listing, draft);
    });

    private static ModErrorCode? FaultOf(ModDraft draft)
    {
        if (string.IsNullOrWhiteSpace(draft.Name))
            return ModErrorCode.NameMissing;

        return (Directory.Exists(draft.Folder) ? WorkshopFolder.BytesIn(draft.Folder) : 0) switch
        {
            0 => ModErrorCode.NothingToUpload,
            > BoundedFile.MostArchiveBytes => ModErrorCode.TooLarge,
            _ => null,
        };
    }

    private static ModListing WithFigures(ModListing mod, List<PlayerRecord> players) => mod with
    {
        Downloads = players.Count(player => player.Downloaded.Contains(mod.Id)),
        Subscribers = players.Count(player => player.Subscriptions.Contains(mod.Id)),
        Likes = players.Count(player => player.Ratings.GetValueOrDefault(mod.Id) == ModRating.Positive),
        Dislikes = players.Count(player => player.Ratings.GetValueOrDefault(mod.Id) == ModRating.Negative),
        Review = mod.Review == ModReview.Approved && players.Exists(player => player.Reports.ContainsKey(mod.Id))
            ? ModReview.InReview
            : mod.Review,
    };

    private bool IsOwn(ModListing mod) => mod.Creator.Id == _userId;

    private ModSeed? SeedOf(long modId) => Seeds.Mods.Find(seed => seed.Listing.Id == modId);

    /// <summary>A search does not make a seed's files, so it gives their sizes only once something else has.</summary>
    private ModListing ListingOf(ModSeed seed) => _packedSeeds.TryGetValue(seed.Listing.Id, out (ModListing Listing, byte[] Archive) packed)
        ? packed.Listing
        : seed.Listing;

    private ModResult<ModListing> Find(long modId) => (SeedOf(modId) is { } seed ? Pack(seed).Listing : _catalogue.ReadMod(modId)) switch
    {
        null => new ModError(ModErrorCode.ModNotFound),
        { Review: ModReview.Declined } mod when !IsOwn(mod) => new ModError(ModErrorCode.ModDeleted),
        var mod => mod,
    };

    private (ModListing Listing, byte[] Archive) Pack(ModSeed seed)
    {
        if (_packedSeeds.TryGetValue(seed.Listing.Id, out (ModListing Listing, byte[] Archive) packed))
            return packed;

        DirectoryInfo files = Directory.CreateDirectory(Path.Combine(Host.DataFolder, "Temp", $"Seed {Guid.NewGuid():N}"));
        try
        {
            seed.WriteFiles(files.FullName);
            using var archive = new MemoryStream();
            return _packedSeeds[seed.Listing.Id] = (WorkshopFolder.Pack(seed.Listing, files.FullName, archive), archive.ToArray());
        }
        finally
        {
            files.Delete(recursive: true);
        }
    }

    /// <summary>A folder that may only be read still serves its mods.</summary>
    private void CountDownload(long modId)
    {
        try
        {
            Store(_catalogue.ReadPlayer(_userId), player => player.Downloaded.Add(modId));
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            Log.Info($"{ModClient.LogPrefix}The download was not counted: {error.Message}");
        }
    }

    private ModResult<PlayerRecord> Member() =>
        _catalogue.ReadPlayer(_userId) is { Account: not null } player ? player : new ModError(ModErrorCode.SignedOut);

    private Task<ModResult<PlayerRecord>> Change(Action<PlayerRecord> change) =>
        Reply(() => Member().Select(player => Store(player, change)));

    private PlayerRecord Store(PlayerRecord player, Action<PlayerRecord> change)
    {
        change(player);
        _catalogue.WritePlayer(_userId, player);
        return player;
    }

    private Task<ModResult<T>> Reply<T>(Func<ModResult<T>> work) where T : class
    {
        var reply = new TaskCompletionSource<ModResult<T>>();
        Answer(() => reply.SetResult(Attempt(work)));
        return reply.Task;
    }

    /// <summary>For work that takes a good part of a frame, and that a page asks for by the dozen.</summary>
    private async Task<ModResult<T>> ReplyInTurn<T>(Func<ModResult<T>> work) where T : class
    {
        long turn = _lastTurn = Math.Max(_lastTurn, Clock.Frame) + FramesBetweenTurns;
        await Wait.Until(() => Clock.Frame >= turn);
        return await Reply(work);
    }

    private ModResult<T> Attempt<T>(Func<ModResult<T>> work) where T : class
    {
        try
        {
            return IsFailing ? new ModError(ModErrorCode.Unreachable, Failure.Message) : work();
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            return new ModError(ModErrorCode.Unreachable, error.Message);
        }
    }
}
