namespace OstrelSDK.Module.Core;
/// <summary>A table of texts as it stands in a file: language codes, and for each key one text for each code.</summary>
public sealed record LocalizationModel(string[] Languages, EntryModel[] Entries)
{
    public bool IsValid => Languages is { Length: > 0 } && Entries is { Length: > 0 };
}

/// <summary>One row of that table.</summary>
public sealed record EntryModel(string Key, string[] Texts)
{
    public bool IsValid => !string.IsNullOrWhiteSpace(Key) && Texts is { Length: > 0 };
}
