/*
 * Stores texts by key and language and looks them up in the current language or a named one; both
 * lookups answer null when nothing is found.
 */
namespace OstrelSDK.Module.Core;

/// <summary>A table of texts by key and language.</summary>
public interface ILocalizationManager
{
    event Action<Language>? OnLanguageChanged;

    void SetLanguage(Language language);

    void AddTranslation(string key, Language language, string text);

    void AddTranslations(string key, IReadOnlyDictionary<Language, string> texts);

    void AddTranslations(LocalizationModel model);

    string? Translate(string key);

    string? Translate(string key, Language language);
}
