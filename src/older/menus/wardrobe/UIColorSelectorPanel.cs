/*
 * Opens the picker on a given colour and passes its changes on through Changed, after rounding
 * each channel.
 */
using Tarnwick.Toolkit.UI;

/// <summary>A colour picker whose colours have eight bits a channel.</summary>
public sealed class UIColorSelectorPanel : UIPanel
{
    [Authored] internal ColorPicker _colorPicker = null!;

    public event Action<Color>? Changed;

    public void ShowWithInitialColor(Color initialColor)
    {
        Show();
        _colorPicker.Open(initialColor, ColorPickerOnChanged, closed: Hide);
    }

    /// <summary>
    /// A channel of 0.5 becomes 127.5, is rounded to 128 and returns as about 0.502.
    /// </summary>
    private static float InBytes(float channel) => MathF.Round(channel * byte.MaxValue) / byte.MaxValue;

    private void ColorPickerOnChanged(Color color) =>
        Changed?.Invoke(new Color(InBytes(color.R), InBytes(color.G), InBytes(color.B), InBytes(color.A)));
}
