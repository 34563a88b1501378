namespace OstrelSDK.Module.Core;

/// <summary>The anchor on which modules hang their set-up operations as extension methods.</summary>
public sealed class Configuration;
