namespace Tarnwick.Providers;

/// <summary>How the local stand-ins behave in one launch.</summary>
public sealed record ProviderOptions
{
    /// <summary>Shows every kind of ad. Otherwise a rewarded one pays at once and unseen, and there are no others.</summary>
    public bool ShowsAds { get; init; }

    /// <summary>Acts as if the player were in a region where the consent form must be shown.</summary>
    public bool ConsentRequired { get; init; }

    /// <summary>Whether links really go to the system's browser. Tests and the tour leave this off.</summary>
    public bool OpensLinks { get; init; }

    /// <summary>Where the workshop keeps its mods. When absent, it is in the data folder.</summary>
    public string? WorkshopFolder { get; init; }

    /// <summary>A host with a window adds what it knows of the graphics device.</summary>
    public Hardware Hardware { get; init; } = Hardware.OfThisMachine;

    /// <summary>The system's language and region, such as "en-GB". Empty where it is not known.</summary>
    public string Locale { get; init; } = "";

    public TimeProvider Time { get; init; } = TimeProvider.System;
}
