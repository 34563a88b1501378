/*
 * Shrinks and shifts the listed rectangles by the screen's insets whenever the component is
 * enabled or the orientation changes. Either service may be bound late: Obtain keeps it at once if
 * it can, or else waits for the binding and then runs WhenEnabled again. Until the screen utility
 * arrives, Apply does nothing.
 */
namespace OstrelSDK.Module.Core;

using Tarnwick.Engine.UI;
using Tarnwick.Providers;

/// <summary>Keeps some screen-filling rectangles of its canvas clear of notches and system bars. It is on no template.</summary>
public sealed class CanvasSafeAreaApplier : Component
{
    [Authored] internal InsetsType _insetsType;
    [Authored] internal List<UiRect> _safeAreaTransforms = [];

    private Canvas _canvas = null!;
    private ScreenUtility? _screenUtility;
    private IScreenOrientationService? _orientationService;

    public enum InsetsType
    {
        All,
        SystemBars,
    }

    protected override void WhenCreated()
    {
        _canvas = Require<Canvas>();
        _safeAreaTransforms.RemoveAll(rect => !rect.IsAlive());
        Obtain<ScreenUtility>(utility => _screenUtility = utility);
        Obtain<IScreenOrientationService>(service => _orientationService = service);
    }

    protected override void WhenEnabled()
    {
        // Obtain may call this method again while already subscribed, so removing first keeps it
        // to one subscription.
        _orientationService?.OnOrientationChanged -= Apply;
        _orientationService?.OnOrientationChanged += Apply;
        Apply(default);
    }

    protected override void WhenDisabled() => _orientationService?.OnOrientationChanged -= Apply;

    private void Obtain<T>(Action<T?> keep) where T : class
    {
        if (Ostrel.ServiceLocator.Resolve<T>() is { } bound)
        {
            keep(bound);
            return;
        }

        Ostrel.ServiceLocator.SubscribeToBind<T>(binding =>
        {
            keep(binding.Resolve());
            // If the component is not running, the service is only kept, and the next WhenEnabled
            // uses it.
            if (IsRunning)
                WhenEnabled();
        });
    }

    private void Apply(ScreenOrientation orientation)
    {
        if (_screenUtility is null)
            return;

        (int top, int right, int bottom, int left) =
            _insetsType == InsetsType.All ? _screenUtility.GetScreenInsets() : _screenUtility.GetSystemBarsInsets();
        foreach (UiRect rect in _safeAreaTransforms)
        {
            // Insets are divided by the canvas scale. With top 100, bottom 40, no side insets and
            // scale 2, SizeOffset is (0, -70) and Offset is (0, -15); equal opposite insets cancel
            // out in Offset.
            rect.SizeOffset = -new Vector2(left + right, top + bottom) / _canvas.Scale;
            rect.Offset = new Vector2(left - right, bottom - top) / 2f / _canvas.Scale;
        }
    }
}
