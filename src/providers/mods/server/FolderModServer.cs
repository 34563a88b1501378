/*
 * Answers the mod service's calls from a WorkshopFolder on disk together with the seeds that come
 * as an asset. Connect has to run first, since it sets the catalogue and the player id that calls
 * on the folder use. Every call that returns a task goes through Reply, where Attempt turns bad
 * data and disk trouble into a ModError. A player's change is read, applied and written back as a
 * whole record, and a mod's counts are worked out from all those records when it is searched for
 * or described.
 */
namespace Tarnwick.Providers.Mods;

using System.Security.Cryptography;
using System.Text;
using Tarnwick.Engine.Rendering;

/// <summary>A mod service over a folder. Games that are pointed at one folder see each other's mods.</summary>
/// <param name="folder">When absent, "Workshop" in the data folder.</param>
public sealed class FolderModServer(string? folder, TimeProvider time) : StandIn, IModServer
{
    private const int FramesBetweenTurns = 2;

    /// <summary>
    /// Filled by Pack under the seed's listing id and kept as long as the server, so that later
    /// calls need not make the files again.
    /// </summary>
    private readonly Dictionary<long, (ModListing Listing, byte[] Archive)> _packedSeeds = [];

    private WorkshopFolder _catalogue = null!;
    private long _userId;
    private long _lastTurn;

    public string Folder => Path.GetFullPath(folder ?? Path.Combine(Host.DataFolder, "Workshop"));

    private ModSeeds Seeds =>
        field ??= Assets.ByPath.Contains(ModSeeds.Path) ? Assets.ByPath.Load<ModSeeds>(ModSeeds.Path)! : new ModSeeds();

    /// <summary>
    /// The id is the first eight bytes of the hash with the sign bit cleared, so it is never
    /// negative. It names the player's file and marks the uploads that are their own.
    /// </summary>
    public void Connect(ModSettings settings, string playerId)
    {
        _catalogue = new WorkshopFolder(Path.Combine(Folder, $"{settings.GameId}"));

        // The player's id is what signs them in, so only a number made from it is put where others can read it.
        _userId = BitConverter.ToInt64(SHA256.HashData(Encoding.UTF8.GetBytes(playerId))) & long.MaxValue;
    }

    public Task<ModResult<ModPage<ModListing>>> Search(ModQuery query) => Reply<ModPage<ModListing>>(async () =>
    {
        (List<ModListing> uploads, List<PlayerRecord> players) = await Background.Run(
            () => (_catalogue.ReadMods(), _catalogue.ReadPlayers()));
        IEnumerable<ModListing> mods = Seeds.Mods.Select(ListingOf).Concat(uploads);
        // Figures go on before Apply, which sorts by them and filters on the Review that
        // WithFigures may have turned to InReview. A declined mod gets this far only for its
        // creator, and only if the query names a Review.
        return query.Apply(mods.Where(mod => mod.Review != ModReview.Declined || (query.Review is not null && IsOwn(mod)))
            .Select(mod => WithFigures(mod, players)));
    });

    public Task<ModResult<ModListing>> Describe(long modId) => Reply(async () =>
    {
        List<PlayerRecord> players = await Background.Run(_catalogue.ReadPlayers);
        return Find(modId).Select(mod => WithFigures(mod, players));
    });

    public Task<ModResult<List<TagCategory>>> ListTags() => Reply<List<TagCategory>>(() => Seeds.Tags);

    public Task<ModResult<Texture>> FetchPicture(long modId, int index, PictureSize size)
    {
        Accept();
        return ReplyInTurn<Texture>(async () =>
        {
            // An upload has its logo and nothing more, so an index above 0 ends in
            // ResourceNotFound, and size matters to seeds alone.
            Texture? picture = SeedOf(modId) is { } seed ? seed.Picture(index, size)
                : index == 0 ? await Background.Run(() => _catalogue.ReadLogo(modId))
                : null;
            return picture is null ? new ModError(ModErrorCode.ResourceNotFound) : picture;
        });
    }

    public Task<ModResult<Stream>> OpenArchive(long modId) => Reply<Stream>(async () =>
    {
        if (Find(modId).Error is { } gone)
            return gone;

        byte[]? archive = SeedOf(modId) is { } seed ? Pack(seed).Archive : await Background.Run(() => _catalogue.ReadArchive(modId));
        if (archive is null)
            return new ModError(ModErrorCode.FileNotFound);

        // Comes after the archive is known to exist, so that a failed request does not count.
        // Downloaded is a set, and a second download by the same player adds nothing.
        CountDownload(modId);
        return new MemoryStream(archive);
    });

    public Task<ModResult<PlayerRecord>> SignIn(string name, bool acceptsTerms) => Reply<PlayerRecord>(() =>
    {
        PlayerRecord player = _catalogue.ReadPlayer(_userId);
        // An existing account is returned whatever the name and acceptsTerms say, so signing in
        // again does not rename it.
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

        if (string.IsNullOrWhiteSpace(draft.Name))
            return new ModError(ModErrorCode.NameMissing);

        // Directory.Exists is asked first because BytesIn throws for a missing folder. A folder
        // that holds nothing but empty files is refused too.
        if (!Directory.Exists(draft.Folder) || WorkshopFolder.BytesIn(draft.Folder) == 0)
            return new ModError(ModErrorCode.NothingToUpload);

        DateTime now = time.GetUtcNow().UtcDateTime;
        // Id 0 only holds the place until Add gives the real one and the sizes. Review stays at
        // its default, Approved, so other players can find the mod at once.
        var listing = new ModListing(0, draft.Name.Trim(), creator)
        {
            Summary = draft.Summary,
            Tags = draft.Tags,
            Published = now,
            Updated = now,
        };
        return _catalogue.Add(listing, draft);
    });

    /// <summary>
    /// Replaces whatever counts the listing carried. With two players Positive, one Negative and
    /// one unrated, whose default is None, Likes is 2 and Dislikes 1. One report is enough to turn
    /// Approved into InReview, while Declined stays.
    /// </summary>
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
            // Tuple members are evaluated left to right, so the zip is complete when ToArray
            // copies it. If either step throws, nothing is cached and the next call starts afresh.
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
        // Trouble is caught here because Attempt would otherwise turn it into Unreachable and the
        // archive would not be served.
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

    /// <summary>
    /// Select skips the change when Member gives an error, so nothing is written for a signed-out
    /// player.
    /// </summary>
    private Task<ModResult<PlayerRecord>> Change(Action<PlayerRecord> change) =>
        Reply(() => Member().Select(player => Store(player, change)));

    private PlayerRecord Store(PlayerRecord player, Action<PlayerRecord> change)
    {
        change(player);
        _catalogue.WritePlayer(_userId, player);
        return player;
    }

    private Task<ModResult<T>> Reply<T>(Func<ModResult<T>> work) where T : class => Reply(() => Task.FromResult(work()));

    private Task<ModResult<T>> Reply<T>(Func<Task<ModResult<T>>> work) where T : class
    {
        var reply = new TaskCompletionSource<ModResult<T>>();
        Answer(() => Settle().Unawaited());
        return reply.Task;

        async Task Settle() => reply.SetResult(await Attempt(work));
    }

    /// <summary>For work that takes a good part of a frame, and that a page asks for by the dozen.</summary>
    private async Task<ModResult<T>> ReplyInTurn<T>(Func<Task<ModResult<T>>> work) where T : class
    {
        // Taken before the wait, so requests of one frame queue up: at frame 100, with no turn
        // pending, three get 102, 104 and 106. After a pause Math.Max starts again from the
        // current frame.
        long turn = _lastTurn = Math.Max(_lastTurn, Clock.Frame) + FramesBetweenTurns;
        await Wait.Until(() => Clock.Frame >= turn);
        return await Reply(work);
    }

    private async Task<ModResult<T>> Attempt<T>(Func<Task<ModResult<T>>> work) where T : class
    {
        try
        {
            // While failing, the work is not started, so it reads and writes nothing.
            return IsFailing ? new ModError(ModErrorCode.Unreachable, Failure.Message) : await work();
        }
        catch (InvalidDataException error)
        {
            return new ModError(ModErrorCode.BadArchive, error.Message);
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            return new ModError(ModErrorCode.Unreachable, error.Message);
        }
    }
}
