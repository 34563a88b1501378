namespace OstrelSDK.Module.Core;

using Tarnwick.Providers;

/// <summary>The fallback presenter: hands the address to the system's browser.</summary>
public sealed class NativeWebPresenter : Component, IWebPresenter
{
    public void Show(string url) => OutsideServices.Current.Links.Open(url);
}
