/*
 * Turns the upload window's opening, button clicks and text field use into analytics events, all
 * sent through Send under one event name. WhenCreated hooks the controls, and their handlers read
 * the service only when they fire. WhenEnabled sends at once, so Construct must have run before
 * the component is first enabled.
 */
using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;

/// <summary>Reports the upload window's opening and its controls.</summary>
public sealed class UIUploadModWindowAnalytics : Component
{
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal UIButton _closeFaqButton = null!;
    [Authored] internal UIButton _faqButton = null!;
    [Authored] internal UIButton _uploadButton = null!;
    [Authored] internal TextField _nameInput = null!;
    [Authored] internal TextField _descriptionInput = null!;

    private AnalyticsService _analyticsService = null!;

    public void Construct(AnalyticsService analyticsService) => _analyticsService = analyticsService;

    protected override void WhenCreated()
    {
        _closeButton.ButtonClicked += _ => Send("Panel", "Main", "Button", "Close");
        _closeFaqButton.ButtonClicked += _ => Send("Panel", "FAQ", "Button", "Close");
        _faqButton.ButtonClicked += _ => Send("Panel", "Main", "Button", "FAQ");
        _uploadButton.ButtonClicked += _ => Send("Panel", "Main", "SubPanel", "Upload");
        // Reports that the player begins to edit a field, not what is typed.
        _nameInput.EditingBegan += () => Send("Panel", "Main", "SubPanel", "Name");
        _descriptionInput.EditingBegan += () => Send("Panel", "Main", "SubPanel", "Description");
    }

    /// <summary>
    /// Sent at each enabling, so a window enabled twice is reported twice.
    /// </summary>
    protected override void WhenEnabled() => Send("Open");

    private void Send(params ReadOnlySpan<string> keys) => _analyticsService.SendUIEvent(AnalyticsService.ModUploadWindowEventName, keys);
}
