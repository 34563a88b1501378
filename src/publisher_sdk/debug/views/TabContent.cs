/*
 * Pairs the transform of a tab's content with a lookup of its sections by string key, which starts
 * empty.
 */
namespace OstrelSDK.Module.Debug.DebugCore;

using Tarnwick.Engine.UI;

/// <summary>The sections of one leaf tab.</summary>
public sealed class TabContent : Component
{
    [Authored] internal UiRect _contentParent = null!;

    public Transform ContentParent => _contentParent.Transform;

    public Dictionary<string, ContentSection> ContentSections { get; } = [];
}
