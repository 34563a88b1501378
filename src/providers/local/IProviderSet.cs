/*
 * Gathers the services that the game reaches through interfaces, so that callers need not know
 * which implementation is running. OutsideServices.Current hands out the set for the launch and
 * creates a LocalProviders when none has been assigned.
 */
namespace Tarnwick.Providers;

using Tarnwick.Providers.Ads;
using Tarnwick.Providers.Analytics;
using Tarnwick.Providers.Consent;
using Tarnwick.Providers.GameServices;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.RemoteValues;
using Tarnwick.Providers.Web;

/// <summary>Everything outside the game that it or the publisher's SDK talks to.</summary>
public interface IProviderSet
{
    /// <summary>
    /// OutsideServices.UtcNow reads this clock, so a set with another clock shifts that time as
    /// well.
    /// </summary>
    TimeProvider Time { get; }

    IDevice Device { get; }

    INativeBridge Native { get; }

    INetwork Network { get; }

    ILinkOpener Links { get; }

    IPageViewer Pages { get; }

    IConsentPlatform Consent { get; }

    IAdMediator Ads { get; }

    IPreBidder PreBidder { get; }

    IAudienceAdapter Audience { get; }

    IRemoteValueStore RemoteValues { get; }

    IEventReporter Events { get; }

    ITypedEventReporter TypedEvents { get; }

    IProgressReporter Progress { get; }

    ISocialReporter Social { get; }

    IAttribution Attribution { get; }

    IGameServices GameServices { get; }

    IModServer Mods { get; }
}
