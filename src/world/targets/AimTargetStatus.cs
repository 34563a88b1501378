/// <summary>A request for a target's status.</summary>
public readonly record struct AimTargetMakeStatusArgs
{
    public static AimTargetMakeStatusArgs MakeDefault() => default;
}

/// <summary>What a target is at this moment. A value, since sensors ask for hundreds in a frame.</summary>
public record struct AimTargetStatus
{
    public AimTargetTag Tags { get; set; }

    /// <summary>Alive, not exploded and not ignored.</summary>
    public bool IsFunctional { get; set; }

    /// <summary>Decoys to which whatever chases the target should switch.</summary>
    public List<IAimTarget>? RedirectionTargets { get; set; }

    public bool HasRedirectionTargets => RedirectionTargets is { Count: > 0 };

    public static AimTargetStatus Make(AimTargetTag tags) => new() { Tags = tags };

    public AimTargetStatus WithIsFunctional(bool isFunctional) => this with { IsFunctional = isFunctional };

    public AimTargetStatus WithRedirectionTargets(List<IAimTarget> targets) => this with { RedirectionTargets = targets };

    /// <summary>Only while <see cref="HasRedirectionTargets"/>.</summary>
    public IAimTarget GetRandomRedirectionTarget() => RedirectionTargets!.Random();
}
