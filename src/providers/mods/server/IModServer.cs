namespace Tarnwick.Providers.Mods;

using Tarnwick.Engine.Rendering;

/// <summary>The far side of the mod service, as <see cref="ModClient"/> sees it. An answer may never come.</summary>
public interface IModServer
{
    /// <summary>Says whose catalogue and which player the later calls are about.</summary>
    void Connect(ModSettings settings, string playerId);

    Task<ModResult<ModPage<ModListing>>> Search(ModQuery query);

    Task<ModResult<ModListing>> Describe(long modId);

    Task<ModResult<List<TagCategory>>> ListTags();

    /// <summary>The mod's pictures are counted from 0, which is its logo. The answer may be of another size.</summary>
    Task<ModResult<Texture>> FetchPicture(long modId, int index, PictureSize size);

    /// <summary>Counts as a download. The caller closes the stream.</summary>
    Task<ModResult<Stream>> OpenArchive(long modId);

    /// <summary>Makes the account if there is none and the terms are accepted.</summary>
    Task<ModResult<PlayerRecord>> SignIn(string name, bool acceptsTerms);

    Task<ModResult<PlayerRecord>> ReadPlayer();

    Task<ModResult<PlayerRecord>> SetSubscribed(long modId, bool isSubscribed);

    Task<ModResult<PlayerRecord>> SetFollowed(long userId, bool isFollowed);

    Task<ModResult<PlayerRecord>> Rate(long modId, ModRating rating);

    Task<ModResult<PlayerRecord>> Report(long modId, string reason);

    Task<ModResult<ModListing>> Publish(ModDraft draft);
}
