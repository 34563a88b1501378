using Tarnwick.Engine.UI;

/// <summary>Darkens what is on the screen and then clears to show the scene. It takes no clicks, so it need never be closed.</summary>
public sealed class UIUnfadeWindow : UIWindow
{
    [Authored] internal UiGroup _veil = null!;

    /// <summary>The veil's opacity over the seconds since opening. It ends clear.</summary>
    [Authored] internal Curve _opacity = null!;
    [Authored] internal float _duration;

    private float _age;

    protected override void EachFrame()
    {
        _age += Clock.RealDeltaTime;
        _veil.Opacity = _opacity.Evaluate(_age);
        if (_age < _duration)
            return;

        _veil.SetActive(false);
        IsEnabled = false;
    }

    protected override void CloseWindowButtonClicked(UIButton uiButton)
    {
    }
}
