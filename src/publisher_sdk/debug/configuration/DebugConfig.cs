/*
 * Defines the tree of tabs, a root with three groups of leaves, and finds the path to a label in
 * it. The console uses that path to choose which bars and content to show, and the builder uses it
 * to find a bar's depth.
 */
namespace OstrelSDK.Module.Debug.Configuration;
/// <summary>The SDK's tree of tabs.</summary>
public sealed class DebugConfig
{
    public const string Base = "Base";
    public const string Commands = "Commands";
    public const string Configuration = "Configuration";
    public const string Settings = "Settings";
    public const string Application = "Application";
    public const string Analytics = "Analytics";
    public const string RemoteConfig = "Remote Config";
    public const string Advertising = "Advertising";
    public const string PrivacyPolicy = "Privacy Policy";
    public const string Modules = "Modules";
    public const string IDs = "IDs";
    public const string PackageVersions = "Package Versions";
    public const string Debug = "Debug";
    public const string Performance = "Performance";

    public TabConfig Config { get; } = new(
        Base,
        Group(Commands, Application, Analytics, RemoteConfig, Advertising, PrivacyPolicy),
        Group(Configuration, Modules, IDs, PackageVersions),
        Group(Settings, Debug, Performance));

    /// <summary>The labels from the root to the tab, and on through first children to a leaf. Empty for an unknown tab.</summary>
    public static bool TryGetPathToOption(string tabName, TabConfig config, out List<string> path)
    {
        path = [];
        bool isFound = config.Label == tabName;
        foreach (TabConfig child in config.SubTabs)
        {
            // Once this tab matches, its first child is searched for by its own label, which leads
            // the path down to a leaf. "Configuration" thus gives Base, Configuration, Modules.
            if (TryGetPathToOption(isFound ? child.Label : tabName, child, out path))
                break;
        }

        // Each level puts its label in front as the recursion returns, so the root ends up first.
        // A child without a match leaves the path empty.
        if (isFound || path.Count > 0)
            path.Insert(0, config.Label);

        return path.Count > 0;
    }

    private static TabConfig Group(string label, params string[] leaves) => new(label, [.. leaves.Select(leaf => new TabConfig(leaf))]);
}
