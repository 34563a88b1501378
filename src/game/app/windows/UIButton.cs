using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.Tweens;

/// <summary>The game's side of a button control.</summary>
public class UIButton : Component, IActivatiable
{
    private const float PunchSeconds = 0.2f;

    /// <summary>When the template names none, the control on the same object.</summary>
    [Authored] internal Button? _button;
    [Authored] internal bool _scaleWhenPressed;
    [Authored] internal float _pressedScale = 0.1f;

    public event Action<UIButton>? ButtonClicked;

    public Button Button => _button ??= Require<Button>();

    /// <summary>The last value given to <see cref="SetActive"/>.</summary>
    public bool IsActive { get; private set; }

    public bool IsIgnoringButtonClicks { get; set; }

    public void SetActive(bool active)
    {
        IsActive = active;
        SceneObject.SetActive(active);
    }

    public void Activate() => SetActive(true);

    public void Deactivate() => SetActive(false);

    /// <summary>Raises the event alone, even while clicks are ignored.</summary>
    public void SimulateClick() => ButtonClicked?.Invoke(this);

    protected override void WhenEnabled() => Button.Clicked += Press;

    protected override void WhenDisabled() => Button.ClearListeners();

    protected virtual void Press()
    {
        if (IsIgnoringButtonClicks)
            return;

        if (_scaleWhenPressed)
        {
            Tween.CompleteAll(Transform);
            Transform.PunchScale(Vector3.One * _pressedScale, PunchSeconds, swingsPerSecond: 0, elasticity: 0f).InRealTime();
        }

        ButtonClicked?.Invoke(this);
    }
}
