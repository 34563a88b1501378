/*
 * Registers everything the map editor offers under the keys by which it is later looked up:
 * scenes, materials, skies, shapes, spawners, the controller template and the screens. Screens and
 * the template are registered as functions, so none of them is composed here.
 */
namespace Tarnwick.Data.Maps;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Installers;
using CodeBase.UI;
using CodeBase.UI.Windows;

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

        Assets.ByAddress.Register(nameof(UIMapEditorWindow), EditorHud.Build);
        Assets.ByAddress.Register(nameof(UIMapEditorClearMapConfirmation), EditorHud.ClearConfirmation);
        Assets.ByAddress.Register(nameof(UIMapEditorLoadButton), EditorHud.MapCard);
        Assets.ByAddress.Register(nameof(UIPrimitiveParameterSlider), EditorHud.MeasureRow);
        // Sample needs to be told which button component to fill, so a lambda supplies a new one
        // for each card.
        Assets.ByAddress.Register(UIFactory.MaterialButtonAddress, () => EditorHud.Sample(new UIMapEditorMaterialButton()));
        Assets.ByAddress.Register(UIFactory.SkyboxMaterialButtonAddress, () => EditorHud.Sample(new UIMapEditorSkyboxMaterialButton()));
    }
}
