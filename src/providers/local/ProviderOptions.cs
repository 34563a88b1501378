namespace Tarnwick.Providers;

/// <summary>How the local stand-ins behave in one launch.</summary>
public sealed record ProviderOptions
{
    public AdFill Ads { get; init; }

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

/// <summary>Which requests for an ad are answered with one.</summary>
public enum AdFill
{
    /// <summary>Only rewarded ads, on which loading, resetting and downloading depend.</summary>
    Default,
    All,
    None,
}
