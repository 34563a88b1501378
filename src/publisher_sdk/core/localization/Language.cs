namespace OstrelSDK.Module.Core;

/// <summary>The languages in which the SDK can hold texts.</summary>
public enum Language
{
    Unknown,
    English,
    Russian,
    German,
    French,
    Spanish,
    Italian,
    Portuguese,
    Japanese,
    Korean,
    ChineseSimplified,
    ChineseTraditional,
    Turkish,
    Vietnamese,
    Thai,
    Hindi,
    Indonesian,
}
