namespace CodeBase.Infrastructure.Services;

/// <summary>Loads templates, sprites and materials by address. A failed load fails its task.</summary>
public sealed class AssetProviderService : ServiceComponent
{
    static AssetProviderService() => Runtime.OnReset(() => Instance = null!);

    /// <summary>For code that is not injected. Set once the service is initialised.</summary>
    public static AssetProviderService Instance { get; private set; } = null!;

    public override void Initialize()
    {
        Instance = this;
        ReportInitialized();
    }

    /// <summary>Gives nothing for a reference that is not set.</summary>
    public async Task<T?> Load<T>(AssetReference reference) where T : class => reference.IsSet ? await reference.LoadAsync<T>() : null;

    public Task<T> Load<T>(string address) where T : class => Assets.ByAddress.LoadAsync<T>(address);
}
