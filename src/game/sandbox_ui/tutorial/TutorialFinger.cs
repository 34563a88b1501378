namespace CodeBase.UI;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

/// <summary>Points at a button and follows it, with a line of advice on the side that has more room.</summary>
public sealed class TutorialFinger : Component
{
    private const float BubbleGap = 34f;
    private const float HaloMargin = 7f;
    private const float PulseDepth = 3f;
    private const float PulseSpeed = 5f;

    [Authored] internal UiRect _halo = null!;
    [Authored] internal UiRect _bubble = null!;
    [Authored] internal Label _advice = null!;
    [Authored] internal KeyBadge _keyBadge = null!;

    private Button? _target;

    public void PointAt(Button target, string advice, Key key)
    {
        _target = target;
        _advice.Text = advice;
        _keyBadge.Set(key);
        SceneObject.SetActive(true);
        Follow();
    }

    public void Hide()
    {
        _target = null;
        SceneObject.SetActive(false);
    }

    /// <summary>Only while the button could be clicked too: not from under a loading screen.</summary>
    public void PressTarget()
    {
        if (_target.IfAlive() is { } target && UiPointer.HitTest(target.Rect.ScreenCenter)?.Transform.IsWithin(target.Transform) == true)
            target.Click();
    }

    protected override void AfterUpdates() => Follow();

    private void Follow()
    {
        if (_target.IfAlive()?.Rect is not { } target)
            return;

        Vector2 centre = target.ScreenCenter;
        Transform.Position = new Vector3(centre, 0f);
        _halo.SizeOffset = target.Size + new Vector2(2f * (HaloMargin + PulseDepth * MathF.Sin(Clock.RealTime * PulseSpeed)));

        // Beside a tall card and above or below a button, on the side that is towards the middle of the screen.
        Vector2 share = centre / Host.ScreenSize;
        Vector2 axis = target.Size.Y > _bubble.Size.Y ? Vector2.UnitX : Vector2.UnitY;
        bool isLow = Vector2.Dot(share, axis) < 0.5f;
        _bubble.Offset = axis * (target.Size / 2f + new Vector2(BubbleGap)) * (isLow ? 1f : -1f);

        // The other way it hangs by the same share of itself as the target is across the screen, so it never leaves the screen.
        _bubble.Pivot = share * (Vector2.One - axis) + (isLow ? Vector2.Zero : axis);
    }
}
