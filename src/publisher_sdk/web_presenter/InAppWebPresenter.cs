namespace OstrelSDK.Module.WebPresenter;

using OstrelSDK.Module.Core;
using Tarnwick.Providers;
using Tarnwick.Providers.Web;

/// <summary>Shows one page at a time over the game, clear of the system's bars.</summary>
public sealed class InAppWebPresenter : Component, IWebView
{
    private static readonly PageStyle Style = new("CLOSE", Color.White, Color.Black)
    {
        HasNavigation = true,
        CanZoom = true,
        TransitionSeconds = 0.4f,
    };

    private IPageView? _presenter;
    private IScreenOrientationService? _screenOrientationService;
    private ScreenUtility? _screenUtility;
    private bool _isWebViewActive;
    private string _url = "";

    public event Action? OnShowed;

    public event Action? OnClosed;

    public void Show(string url)
    {
        _url = url;
        if (_isWebViewActive)
        {
            Ostrel.Logger.LogInfo($"Can't open url '{url}', cause web view already displayed!");
            return;
        }

        _presenter = OutsideServices.Current.Pages.Create(Style);
        _presenter.MayClose = LetClose;
        _presenter.LoadFailed += LogLoadError;
        FitFrame(Host.ScreenSize);
        _presenter.Load(url);
        _presenter.Show();
        _isWebViewActive = true;
        OnShowed?.Invoke();
    }

    protected override void WhenStarted()
    {
        _screenUtility = Ostrel.ServiceLocator.Resolve<ScreenUtility>();
        _screenOrientationService = Ostrel.ServiceLocator.Resolve<IScreenOrientationService>();
        _screenOrientationService?.OnScreenSizeChanged += FitFrame;
    }

    protected override void WhenDestroyed() => _screenOrientationService?.OnScreenSizeChanged -= FitFrame;

    private void FitFrame(Vector2 screen)
    {
        Insets bars = _screenUtility?.GetSystemBarsInsets() ?? Insets.Zero;
        _presenter?.Frame = new Rect(bars.Left, bars.Top, screen.X - bars.Left - bars.Right, screen.Y - bars.Top - bars.Bottom);
    }

    private void LogLoadError(ProviderError error) =>
        Ostrel.Logger.LogInfo($"URL '{_url}' load failed with status '{error.Code}', error: '{error.Message}'");

    private bool LetClose()
    {
        _presenter?.MayClose = null;
        _presenter?.LoadFailed -= LogLoadError;
        (_presenter, _url, _isWebViewActive) = (null, "", false);
        OnClosed?.Invoke();
        return true;
    }
}
