namespace Tarnwick.Providers;

/// <summary>The providers of this launch.</summary>
public static class OutsideServices
{
    private static IProviderSet? _current;

    static OutsideServices() => Runtime.OnReset(() => _current = null);

    /// <summary>The local stand-ins with their default options, unless the host has set others.</summary>
    public static IProviderSet Current
    {
        get => _current ??= new LocalProviders(new ProviderOptions());
        set => _current = value;
    }

    public static DateTime UtcNow => Current.Time.GetUtcNow().UtcDateTime;
}
