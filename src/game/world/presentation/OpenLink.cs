using Tarnwick.Providers.Local;

/// <summary>Opens a web page outside the game.</summary>
public sealed class OpenLink : Component
{
    [Authored] internal string _url = "";

    private IProviderSet _providers = null!;

    public void Construct(IProviderSet providers) => _providers = providers;

    public void OpenTargetLink() => _providers.Links.Open(_url);
}
