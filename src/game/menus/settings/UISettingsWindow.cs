/*
 * Displays two settings and steps them up or down. Each public step passes a change to Step, which
 * runs it and then calls ApplyValues to read the current values back into the labels. Opening
 * calls ApplyValues too, so the window starts with current values. Construct must come before any
 * step.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using Game.Settings;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>Shows the graphics quality and the look sensitivity. The template wires its steppers to the four public steps.</summary>
public sealed class UISettingsWindow : UIServiceWindow
{
    [Authored] internal Label _graphicsQualityLabel = null!;
    [Authored] internal Label _sensetivityLabel = null!;
    [Authored] internal Button _decreaseSensetivityButton = null!;
    [Authored] internal Button _increaseSensetivityButton = null!;

    private GameSettingsService _gameSettingsService = null!;

    /// <summary>
    /// Every level outside 0 to 2 reads as High: 3 does, and so would 7 or -1.
    /// </summary>
    public static string GetQualityNameByLevelIndex(int level) => level switch
    {
        0 => "VeryLow",
        1 => "Low",
        2 => "Medium",
        _ => "High",
    };

    public void Construct(GameSettingsService gameSettingsService) => _gameSettingsService = gameSettingsService;

    public void IncreaseQualityLevel() => Step(_gameSettingsService.GraphicsSettings.IncreaseQualityLevel);

    public void DecreaseQualityLevel() => Step(_gameSettingsService.GraphicsSettings.DecreaseQualityLevel);

    public void IncreaseSensetivity() => Step(_gameSettingsService.GameplaySettings.IncreaseSensitivity);

    public void DecreaseSensetivity() => Step(_gameSettingsService.GameplaySettings.DecreaseSensitivity);

    protected override void WhenOpening(object?[] parameters) => ApplyValues();

    private void Step(Action change)
    {
        // The change comes first, so the labels show what the settings hold afterwards, even if
        // the step had no effect.
        change();
        ApplyValues();
    }

    private void ApplyValues()
    {
        // Read once, so the label and both limits below are judged on the same value.
        float sensitivity = GameplaySettings.Sensitivity;
        _graphicsQualityLabel.Text = GetQualityNameByLevelIndex(DrawingQuality.Level);
        _sensetivityLabel.Text = $"{sensitivity}";
        // Both comparisons are strict: at exactly one step the lowering button is off, and at
        // exactly the maximum the raising button is off.
        _decreaseSensetivityButton.IsInteractable = sensitivity > GameplaySettings.SENSITIVITY_STEP;
        _increaseSensetivityButton.IsInteractable = sensitivity < GameplaySettings.MAX_SENSITIVITY;
    }
}
