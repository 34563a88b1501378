/*
 * Keeps one text per language, the first one added: a later text for that language is logged and
 * dropped, and a missing language gives null.
 */
namespace OstrelSDK.Module.Core;

/// <summary>One text in all its languages.</summary>
public sealed class TextTranslations
{
    private readonly Dictionary<Language, string> _texts = [];

    public string? TextIn(Language language) => _texts.GetValueOrDefault(language);

    public void AddText(Language language, string text)
    {
        if (!_texts.TryAdd(language, text))
            Ostrel.Logger.LogWarning($"Text for {language} language already exists");
    }
}
