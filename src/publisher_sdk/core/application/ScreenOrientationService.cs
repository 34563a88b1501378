namespace OstrelSDK.Module.Core;

using Tarnwick.Providers;

/// <summary>Compares the screen with last frame's.</summary>
public sealed class ScreenOrientationService : Component, IScreenOrientationService
{
    private int _screenWidth;
    private int _screenHeight;
    private ScreenOrientation _currentOrientation;
    private ScreenOrientation _currentEngineOrientation;

    public event Action<ScreenOrientation>? OnOrientationChanged;

    public event Action<ScreenOrientation>? OnEngineOrientationChanged;

    public event Action<Vector2>? OnScreenSizeChanged;

    public event Action<float>? AspectChanged;

    public ScreenOrientation CurrentOrientation => _currentOrientation;

    public ScreenOrientation CurrentEngineOrientation => _currentEngineOrientation;

    public Vector2 ScreenSize => new(_screenWidth, _screenHeight);

    public float AspectRatio => (float)_screenWidth / Math.Max(1, _screenHeight);

    protected override void WhenCreated() => AfterUpdates();

    protected override void AfterUpdates()
    {
        ScreenOrientation reported = OutsideServices.Current.Device.Orientation;
        if (reported != _currentEngineOrientation)
        {
            _currentEngineOrientation = reported;
            OnEngineOrientationChanged?.Invoke(reported);
        }

        if (Host.ScreenSize != ScreenSize)
            FollowSize(Host.ScreenSize);
    }

    private void FollowSize(Vector2 size)
    {
        (_screenWidth, _screenHeight) = ((int)size.X, (int)size.Y);
        ScreenOrientation orientation = _screenWidth >= _screenHeight ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;
        if (orientation != _currentOrientation)
        {
            _currentOrientation = orientation;
            OnOrientationChanged?.Invoke(orientation);
        }

        OnScreenSizeChanged?.Invoke(ScreenSize);
        AspectChanged?.Invoke(AspectRatio);
    }
}
