using Tarnwick.Engine.UI;

/// <summary>A text that mirrors a slider's value. It is on no template.</summary>
public sealed class UISliderValueDrawer : Component
{
    [Authored] internal Slider _slider = null!;
    [Authored] internal Label _text = null!;

    protected override void WhenEnabled()
    {
        _slider.ValueChanged += Draw;
        Draw(_slider.Value);
    }

    protected override void WhenDisabled() => _slider.ValueChanged -= Draw;

    private void Draw(float value) => _text.Text = $"{value}";
}
