namespace OstrelSDK.Module.Core;

/// <summary>Shows a web page to the player.</summary>
public interface IWebPresenter
{
    void Show(string url);
}
