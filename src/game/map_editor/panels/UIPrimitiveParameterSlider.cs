/*
 * Shows one measure as a caption, a slider and a number. Init fills the row and connects its
 * events, and should run once per row, since each call adds the handlers again. Value changes are
 * heard through Slider, and presses through OnClicked.
 */
namespace CodeBase.UI;

using System.Globalization;
using Tarnwick.Engine.UI;

/// <summary>One measure of the primitive that is being placed: its name, a slider and its value.</summary>
public sealed class UIPrimitiveParameterSlider : Component
{
    [Authored] internal Slider _slider = null!;
    [Authored] internal Label _caption = null!;
    [Authored] internal Label _currentValue = null!;
    [Authored] internal PressListener _pointerClickListener = null!;

    /// <summary>Raised with <see cref="Id"/>.</summary>
    public event Action<string>? OnClicked;

    public string Id { get; private set; } = "";

    public Slider Slider => _slider;

    public void Init(string id, float minValue, float maxValue, float currentValue, string caption, bool wholeNumbers)
    {
        Id = id;
        (_slider.Min, _slider.Max, _slider.Value, _slider.WholeNumbers) = (minValue, maxValue, currentValue, wholeNumbers);
        _caption.Text = caption.ToUpperInvariant();
        // Written by hand, as the handler is not hooked until the next line.
        UpdateCaption(_slider.Value);
        _slider.ValueChanged += UpdateCaption;
        _pointerClickListener.Pressed += () => OnClicked?.Invoke(Id);
    }

    /// <summary>
    /// Only the text is rounded, not the slider's value: 1.26 shows as 1.3. The invariant culture
    /// keeps the decimal point in every language.
    /// </summary>
    private void UpdateCaption(float value) => _currentValue.Text = Math.Round(value, 1).ToString(CultureInfo.InvariantCulture);
}
