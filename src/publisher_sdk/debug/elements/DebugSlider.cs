/*
 * Sets up a slider's range and starting value, and writes its value as text with one decimal in
 * the current culture, so 7 shows as 7.0 or 7,0.
 */
namespace OstrelSDK.Module.Debug.DebugElements;

using OstrelSDK.Module.Debug.DebugElements.Base;

/// <summary>A slider with its value beside it.</summary>
public sealed class DebugSlider : SliderBasedObject
{
    public void SetupSlider(SliderSetup setup)
    {
        (_slider.Min, _slider.Max, _slider.WholeNumbers) = (setup.Min, setup.Max, setup.IsIntValue);
        // The range is already in place here, before either branch sets the value.
        if (setup.IsApplyValueFromStart)
            _slider.Value = setup.Initial;
        else
            _slider.SetQuietly(setup.Initial);
    }

    protected override void OnSliderUpdate(float value) => _valueTextField.Text = $"{value:F1}";
}
