/*
 * Writes the translation of a key into a label when enabled and on each language change until
 * disabled. Translating at once in WhenEnabled also catches up with a change that came while the
 * component was disabled and unsubscribed. A null translation shows as empty text.
 */
namespace OstrelSDK.Module.Core;

using Tarnwick.Engine.UI;

/// <summary>Keeps a label in the current language. It is on no template.</summary>
public sealed class TextLocalizer : Component
{
    [Authored] internal string _textKey = "";
    [Authored] internal Label _textComponent = null!;

    private ILocalizationManager? _localizationManager;

    protected override void WhenEnabled()
    {
        _localizationManager = Ostrel.ServiceLocator.Require<ILocalizationManager>();
        _localizationManager.OnLanguageChanged += Translate;
        _textComponent.Text = _localizationManager.Translate(_textKey) ?? "";
    }

    protected override void WhenDisabled() => _localizationManager?.OnLanguageChanged -= Translate;

    private void Translate(Language language) => _textComponent.Text = _localizationManager?.Translate(_textKey, language) ?? "";
}
