namespace OstrelSDK.Module.Core;

/// <summary>A web presenter whose pages cover the game, and which says when they do.</summary>
public interface IWebView : IWebPresenter
{
    event Action? OnShowed;

    event Action? OnClosed;
}
