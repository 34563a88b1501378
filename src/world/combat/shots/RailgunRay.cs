/*
 * Shows a two-point line and fades it out with a single tween; SetAndPlay places the ends before
 * it restarts the flash. Ray must be assigned first, with at least two points.
 */
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Tweens;

/// <summary>A straight beam that flashes up and fades: a laser's ray, a bullet's tracer.</summary>
public sealed class RailgunRay : Component
{
    [Authored] internal float _fadeSeconds = 0.1f;

    private Tween? _animation;

    public LineVisual Ray { get; set; } = null!;

    public void Set(Vector3 begin, Vector3 end) => (Ray.Points[0], Ray.Points[1]) = (begin, end);

    public void Play()
    {
        // An older fade left running would switch the line off in the middle of the new flash.
        _animation?.Kill();
        Ray.IsEnabled = true;
        ShowAt(1f);
        _animation = Tween.To(() => 1f, ShowAt, 0f, _fadeSeconds).Eased(Ease.InQuad).Then(() => Ray.IsEnabled = false).Of(this);
    }

    public void SetAndPlay(Vector3 begin, Vector3 end)
    {
        Set(begin, end);
        Play();
    }

    private void ShowAt(float opacity) => Ray.Tint = Color.White.WithAlpha(opacity);
}
