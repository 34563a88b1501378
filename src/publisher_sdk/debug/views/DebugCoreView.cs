/*
 * Gives out the transforms for the tab bars and the content, and passes a click on the close
 * button to the shared console instead of hiding itself.
 */
namespace OstrelSDK.Module.Debug.DebugCore;

using Tarnwick.Engine.UI;

/// <summary>The panel: tab bars above, the open tab's content below.</summary>
public sealed class DebugCoreView : Component
{
    [Authored] internal UiRect _tabsParent = null!;
    [Authored] internal UiRect _contentParent = null!;
    [Authored] internal Button _closeButton = null!;

    public Transform TabsParent => _tabsParent.Transform;

    public Transform ContentParent => _contentParent.Transform;

    protected override void WhenCreated()
    {
        SceneObject.OutlivesScenes = true;
        _closeButton.Clicked += () => OstrelDebugConsole.Instance.SetDebugActive(false);
    }

    /// <summary>
    /// The click handler is a lambda with no kept reference, so it cannot be removed singly and the
    /// button's listeners are cleared.
    /// </summary>
    protected override void WhenDestroyed() => _closeButton.ClearListeners();
}
