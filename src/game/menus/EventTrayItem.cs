/*
 * Fills one row of the events tray with a message and a background tint chosen by the kind of
 * event. Init overwrites both the text and the colour, so the tray window can hand the same row a
 * later event and nothing of the earlier one shows. The colours can be authored per row, and those
 * given here are only the starting values.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;

/// <summary>One line of the events tray.</summary>
public sealed class EventTrayItem : Component
{
    /// <summary>
    /// An alpha of 10 out of 255, about 0.04, which the default tints below share.
    /// </summary>
    private const float TintOpacity = 10f / 255f;

    [Authored] internal Label _text = null!;
    [Authored] internal Image? _backgroundImage;
    [Authored] internal Color _defaultBackgroundColor = Color.Hex(0x343A40, TintOpacity);
    [Authored] internal Color _uiBackgroundColor = Color.Hex(0x42A5F5, TintOpacity);
    [Authored] internal Color _authorizationBackgroundColor = Color.Hex(0xFFA726, TintOpacity);
    [Authored] internal Color _buyBackgroundColor = Color.Hex(0x66BB6A, TintOpacity);
    [Authored] internal Color _rewardBackgroundColor = Color.Hex(0xAB47BC, TintOpacity);
    [Authored] internal Color _gameplayBackgroundColor = Color.Hex(0x78909C, TintOpacity);
    [Authored] internal Color _downloadBackgroundColor = Color.Hex(0x26C6DA, TintOpacity);
    [Authored] internal Color _uploadBackgroundColor = Color.Hex(0xEC407A, TintOpacity);

    public void Init(string message, AnalyticsEventType eventType)
    {
        _text.Text = message;
        // Without a background image the assignment is skipped and only the text changes. An event
        // type with no arm of its own gets the default colour.
        _backgroundImage?.Color = eventType switch
        {
            AnalyticsEventType.UI => _uiBackgroundColor,
            AnalyticsEventType.Authorization => _authorizationBackgroundColor,
            AnalyticsEventType.Buy => _buyBackgroundColor,
            AnalyticsEventType.Reward => _rewardBackgroundColor,
            AnalyticsEventType.Gameplay => _gameplayBackgroundColor,
            AnalyticsEventType.Download => _downloadBackgroundColor,
            AnalyticsEventType.Upload => _uploadBackgroundColor,
            _ => _defaultBackgroundColor,
        };
    }
}
