namespace Tarnwick.Providers.Mods;

/// <summary>
/// One mod: what the service last said about it, and how this player stands to it. The client has one object for each id.
/// </summary>
[Shared]
public sealed class Mod
{
    private readonly ModClient _client;

    internal Mod(ModClient client, ModListing listing)
    {
        (_client, Listing) = (client, listing);
        File = new ModFile(this);
    }

    /// <summary>Raised for anything that can be read here, the file's progress included.</summary>
    public event Action? Changed;

    public ModListing Listing { get; internal set; }

    public ModFile File { get; }

    public long Id => Listing.Id;

    public string Name => Listing.Name;

    public ModUser Creator => Listing.Creator;

    public IReadOnlyList<string> Tags => Listing.Tags;

    public bool IsSubscribed => _client.Storage.State.Subscriptions.Contains(Id);

    public bool IsEnabled => !_client.Storage.State.Disabled.Contains(Id);

    /// <summary>Whether the signed-in user made it.</summary>
    public bool IsOwn => _client.User?.Id == Creator.Id;

    /// <summary>The signed-in user's vote.</summary>
    public ModRating Rating => _client.Storage.State.Player.Ratings.GetValueOrDefault(Id);

    /// <summary>The share of the votes that are positive, in whole percent.</summary>
    public int RatingPercent => Listing.Likes == 0 ? 0 : (int)Math.Round(100.0 * Listing.Likes / (Listing.Likes + Listing.Dislikes));

    internal void AnnounceChange() => Log.Guard(Changed);
}
