/*
 * Builds one connected set of local providers from the launch options. The analytics providers
 * share a single journal, and the progress reporter also listens to the same ad mediator that
 * callers use. Public properties have the concrete types, through which a host can reach settings
 * such as Misbehaviour, while the explicit members at the end offer the same objects as
 * interfaces.
 */
namespace Tarnwick.Providers;

using Tarnwick.Providers.Ads;
using Tarnwick.Providers.Analytics;
using Tarnwick.Providers.Consent;
using Tarnwick.Providers.GameServices;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.RemoteValues;
using Tarnwick.Providers.Web;

/// <summary>Stand-ins for every outside service. None of them opens a network connection.</summary>
public sealed class LocalProviders : IProviderSet
{
    public LocalProviders(ProviderOptions options)
    {
        // Set first, because the remote values and the mod server below are given this clock.
        Time = options.Time;
        Device = new LocalDevice { Hardware = options.Hardware, Locale = options.Locale };
        // Has to exist before the reporters that are handed it; they keep the reference they get
        // here.
        Journal = new AnalyticsJournal();
        Links = new LocalLinkOpener(options.OpensLinks);
        // Only the starting value: the platform reads its property anew at each status update, so
        // it can be changed later.
        Consent = new LocalConsentPlatform { IsConsentRequired = options.ConsentRequired };
        Ads = new LocalAdMediator(options.ShowsAds);
        RemoteValues = new LocalRemoteValueStore(Time);
        Events = new LocalEventReporter(Journal);
        TypedEvents = new LocalTypedEventReporter(Journal);
        // Needs Ads to be assigned already, since it subscribes to those channels when told to
        // follow revenue.
        Progress = new LocalProgressReporter(Journal, Ads);
        Social = new LocalSocialReporter(Journal);
        Attribution = new LocalAttribution(Journal);
        // Registers itself with the native class table in its constructor, so calls to its class
        // name reach it from here on.
        Collector = new LocalCollector(Journal, Native);
        Mods = new FolderModServer(options.WorkshopFolder, Time);
    }

    public TimeProvider Time { get; }

    /// <summary>Where everything that the analytics stand-ins are given ends up.</summary>
    public AnalyticsJournal Journal { get; }

    public LocalDevice Device { get; }

    /// <summary>
    /// Created by its initializer, which runs before the constructor's body, and therefore ready
    /// when the collector registers.
    /// </summary>
    public NativeClassTable Native { get; } = new();

    public LocalNetwork Network { get; } = new();

    public LocalLinkOpener Links { get; }

    public LocalPageViewer Pages { get; } = new();

    public LocalConsentPlatform Consent { get; }

    public LocalAdMediator Ads { get; }

    public LocalPreBidder PreBidder { get; } = new();

    public LocalAudienceAdapter Audience { get; } = new();

    public LocalRemoteValueStore RemoteValues { get; }

    public LocalEventReporter Events { get; }

    public LocalTypedEventReporter TypedEvents { get; }

    public LocalProgressReporter Progress { get; }

    public LocalSocialReporter Social { get; }

    public LocalAttribution Attribution { get; }

    /// <summary>
    /// Absent from IProviderSet, because the game's side reaches it through the native bridge by
    /// class name.
    /// </summary>
    public LocalCollector Collector { get; }

    public LocalGameServices GameServices { get; } = new();

    public FolderModServer Mods { get; }

    /// <summary>
    /// An interface property must be implemented with its exact type, so each concretely typed
    /// property needs a forwarding member like this one. Time already has the type the interface
    /// asks for and needs none. A provider added to IProviderSet needs both a property above and a
    /// forwarder here, unless the two types are the same.
    /// </summary>
    IDevice IProviderSet.Device => Device;

    INativeBridge IProviderSet.Native => Native;

    INetwork IProviderSet.Network => Network;

    ILinkOpener IProviderSet.Links => Links;

    IPageViewer IProviderSet.Pages => Pages;

    IConsentPlatform IProviderSet.Consent => Consent;

    IAdMediator IProviderSet.Ads => Ads;

    IPreBidder IProviderSet.PreBidder => PreBidder;

    IAudienceAdapter IProviderSet.Audience => Audience;

    IRemoteValueStore IProviderSet.RemoteValues => RemoteValues;

    IEventReporter IProviderSet.Events => Events;

    ITypedEventReporter IProviderSet.TypedEvents => TypedEvents;

    IProgressReporter IProviderSet.Progress => Progress;

    ISocialReporter IProviderSet.Social => Social;

    IAttribution IProviderSet.Attribution => Attribution;

    IGameServices IProviderSet.GameServices => GameServices;

    IModServer IProviderSet.Mods => Mods;
}
