namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>What every button that leads to an editor does.</summary>
internal static class EditorLaunch
{
    public static void StartEditor(this GameScenesService scenes, SceneTag editor, UIService uiService)
    {
        uiService.OpenWindow<UILoadingWindow>().Unawaited();
        scenes.LoadSceneByTag(editor);
    }
}
