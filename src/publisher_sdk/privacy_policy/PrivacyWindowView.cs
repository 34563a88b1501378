/*
 * Holds the widgets of one window layout and applies what PrivacyPolicyController decides.
 * SetContent fills in the texts and icon, UpdateViewSize fits the popup to the room given, and
 * Show and Hide switch the layout together with its button handlers.
 */
namespace OstrelSDK.Module.PrivacyPolicy;

using OstrelSDK.Module.Core.Data.ModulesSettings;
using Tarnwick.Engine.UI;

/// <summary>One layout of the privacy window.</summary>
public sealed class PrivacyWindowView : Component
{
    [Authored] internal Button _acceptButton = null!;
    [Authored] internal Button _privacyLinkButton = null!;
    [Authored] internal Button _termsLinkButton = null!;
    [Authored] internal UiRect _popupRect = null!;
    [Authored] internal Label _headerText = null!;
    [Authored] internal Label _descriptionText = null!;
    [Authored] internal Label _privacyLinkText = null!;
    [Authored] internal Label _termsLinkText = null!;
    [Authored] internal Label _acceptButtonText = null!;
    [Authored] internal Image _iconSource = null!;
    [Authored] internal float _widthRelativeToScreen = 0.9f;
    [Authored] internal float _heightRelativeToScreen = 0.9f;
    [Authored] internal int _maxWidth;
    [Authored] internal int _maxHeight;

    /// <summary>
    /// Zero or less means no limit.
    /// </summary>
    public int MaxWidth => _maxWidth > 0 ? _maxWidth : int.MaxValue;

    public int MaxHeight => _maxHeight > 0 ? _maxHeight : int.MaxValue;

    public void SetContent(PrivacyPolicyTexts texts, string description, Sprite? icon)
    {
        _headerText.Text = texts.Header;
        _descriptionText.Text = description;
        _privacyLinkText.Text = texts.PrivacyPolicyLinkText;
        _termsLinkText.Text = texts.TermsOfUseLinkText;
        _acceptButtonText.Text = texts.AcceptButton;
        _iconSource.Sprite = icon;
    }

    /// <summary>
    /// Takes a share of the room, drops the fraction and caps the result. With a share of 0.5, a
    /// room 701 wide gives 350; a _maxWidth of 300 cuts that to 300, and 0 leaves it at 350.
    /// </summary>
    public void UpdateViewSize(Vector2 room) => _popupRect.SizeOffset = new Vector2(
        Math.Min((int)(room.X * _widthRelativeToScreen), MaxWidth), Math.Min((int)(room.Y * _heightRelativeToScreen), MaxHeight));

    /// <summary>
    /// Handlers are added to those already there, so call Hide before showing the same layout
    /// again, or one click runs them twice.
    /// </summary>
    public void Show(Action accept, Action openPrivacyPolicy, Action openTerms)
    {
        SceneObject.SetActive(true);
        _acceptButton.Clicked += accept;
        _privacyLinkButton.Clicked += openPrivacyPolicy;
        _termsLinkButton.Clicked += openTerms;
    }

    public void Hide()
    {
        // Clearing the handlers lets a later Show start afresh when the screen turns back to this
        // layout.
        _acceptButton.ClearListeners();
        _privacyLinkButton.ClearListeners();
        _termsLinkButton.ClearListeners();
        SceneObject.SetActive(false);
    }
}
