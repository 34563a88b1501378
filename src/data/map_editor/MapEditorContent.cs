namespace Tarnwick.Data.Maps;

using CodeBase.Infrastructure.Installers;

/// <summary>The map editor: its scenes, its screens, and what maps are made of.</summary>
internal static class MapEditorContent
{
    public static void Register()
    {
        MapScenes.Register();
        MapMaterials.Register();
        MapSkies.Register();
        Catalogue.Register(MapShapes.All);
        Catalogue.Register(MapSpawners.All);
        Assets.ByPath.Register(MapEditorInstaller.TemplatePath, EditorTemplate.Build);
    }
}
