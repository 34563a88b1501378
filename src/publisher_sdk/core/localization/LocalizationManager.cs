/*
 * Keeps a TextTranslations for each key and answers lookups from it. Single texts, per-key
 * dictionaries and whole models all end in AddTranslation, where the first text for a key and
 * language wins. Translate without a language uses the current one, which starts from the LANG
 * environment variable and changes through SetLanguage.
 */
namespace OstrelSDK.Module.Core;
/// <summary>Translates into the current language, and into English where a text is missing.</summary>
public sealed class LocalizationManager : ILocalizationManager
{
    public const Language DefaultLanguage = Language.English;

    private static readonly Dictionary<string, Language> LanguagesByCode = new()
    {
        ["en"] = Language.English,
        ["ru"] = Language.Russian,
        ["de"] = Language.German,
        ["fr"] = Language.French,
        ["es"] = Language.Spanish,
        ["it"] = Language.Italian,
        ["pt"] = Language.Portuguese,
        ["ja"] = Language.Japanese,
        ["ko"] = Language.Korean,
        ["zh_HANS"] = Language.ChineseSimplified,
        ["zh_HANT"] = Language.ChineseTraditional,
        ["tr"] = Language.Turkish,
        ["vi"] = Language.Vietnamese,
        ["th"] = Language.Thai,
        ["hi"] = Language.Hindi,
        ["in"] = Language.Indonesian,
    };

    private readonly Dictionary<string, TextTranslations> _texts = [];
    /// <summary>
    /// The part of LANG before the first underscore is looked up among the codes: "de_DE.UTF-8"
    /// gives "de", so German. An unset variable or an unlisted code gives English.
    /// </summary>
    private Language _currentLanguage = SystemLanguage();

    public event Action<Language>? OnLanguageChanged;

    public void SetLanguage(Language language)
    {
        if (language == _currentLanguage)
            return;

        // Stored before the event is raised, so a handler that calls Translate(key) already gets
        // the new language.
        _currentLanguage = language;
        OnLanguageChanged?.Invoke(language);
    }

    public void AddTranslation(string key, Language language, string text)
    {
        // Blank keys and texts are dropped without a log line, and so is a second text for the
        // same key and language.
        if (string.IsNullOrWhiteSpace(key) || string.IsNullOrWhiteSpace(text) || Has(key, language))
            return;

        _texts.TryAdd(key, new TextTranslations());
        _texts[key].AddText(language, text);
    }

    public void AddTranslations(string key, IReadOnlyDictionary<Language, string> texts)
    {
        foreach ((Language language, string text) in texts)
        {
            // Checked here only to log the skip, since AddTranslation would pass over the
            // duplicate silently.
            if (Has(key, language))
                Ostrel.Logger.LogWarning($"Text ({key}) already presented in {language}. Skipped");
            else
                AddTranslation(key, language, text);
        }
    }

    public void AddTranslations(LocalizationModel model)
    {
        if (!model.IsValid)
            return;

        foreach (EntryModel entry in model.Entries.Where(entry => entry is { IsValid: true }))
        {
            // Codes and texts are paired by position and the longer array's tail is ignored: codes
            // en, de, fr with texts "Yes", "Ja" store nothing for fr. Blank texts are filtered out
            // before LanguageOf, so they cause no warning about their code.
            foreach ((string code, string text) in model.Languages.Zip(entry.Texts).Where(pair => !string.IsNullOrWhiteSpace(pair.Second)))
                AddTranslation(entry.Key, LanguageOf(code), text);
        }
    }

    public string? Translate(string key) => Translate(key, _currentLanguage);

    public string? Translate(string key, Language language)
    {
        if (string.IsNullOrWhiteSpace(key))
            return null;

        if (!_texts.TryGetValue(key, out TextTranslations? translations))
        {
            Ostrel.Logger.LogError($"Key {key} is not presented.");
            return null;
        }

        if (translations.TextIn(language) is { } text)
            return text;

        Ostrel.Logger.LogWarning($"Text with key:{key} in not presented in {language}");
        if (language == DefaultLanguage)
            return null;

        Ostrel.Logger.LogInfo($"Trying to get text ({key}) in default language: {DefaultLanguage}");
        // Recurses at most once, because a miss in the default language returns null above. With
        // only an English text, a request for French logs the miss and answers the English one.
        return Translate(key, DefaultLanguage);
    }

    private static Language LanguageOf(string? code)
    {
        if (LanguagesByCode.TryGetValue(code ?? "", out Language language))
            return language;

        Ostrel.Logger.LogWarning($"Not supported language: {code}");
        return Language.Unknown;
    }

    // The game runs in the invariant culture, so the environment is the only place that names the player's language.
    private static Language SystemLanguage() =>
        LanguagesByCode.GetValueOrDefault(Environment.GetEnvironmentVariable("LANG")?.Split('_')[0] ?? "", DefaultLanguage);

    private bool Has(string key, Language language) => _texts.GetValueOrDefault(key)?.TextIn(language) is not null;
}
