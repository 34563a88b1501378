/*
 * Creates the map editor's list controls: parameter sliders, buttons for saved maps and material
 * samples. Each method awaits a new control under the given parent and then passes its data to
 * Init, so callers receive it filled. The material buttons first fetch their material and icon
 * through LoadLooks.
 */
namespace CodeBase.Infrastructure.Factories;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

public sealed partial class UIFactory
{
    public const string MaterialButtonAddress = "MapEditorMaterialButton";
    public const string SkyboxMaterialButtonAddress = "MapEditorSkyboxMaterialButton";

    /// <summary>
    /// The class name doubles as the address, here and for the load button, so renaming either
    /// class also changes what is asked for.
    /// </summary>
    public async Task<UIPrimitiveParameterSlider> CreatePrimitiveParameterSlider(
        Transform parent, string id, float minValue, float maxValue, float currentValue, string label, bool wholeNumbers)
    {
        UIPrimitiveParameterSlider slider = await Create<UIPrimitiveParameterSlider>(nameof(UIPrimitiveParameterSlider), parent);
        slider.Init(id, minValue, maxValue, currentValue, label, wholeNumbers);
        return slider;
    }

    public async Task<UIMapEditorLoadButton> CreateMapEditorLoadButton(LocationSaveFile saveFile, Transform parent)
    {
        UIMapEditorLoadButton button = await Create<UIMapEditorLoadButton>(nameof(UIMapEditorLoadButton), parent);
        button.Init(saveFile);
        return button;
    }

    /// <summary>
    /// The looks are loaded before the button is created, so no blank sample stands in the row
    /// meanwhile, and a failed load leaves no button behind.
    /// </summary>
    public async Task<UIMapEditorMaterialButton> CreateMapEditorMaterialButton(MaterialEntity materialEntity, Transform parent)
    {
        (Material material, Sprite? icon) = await LoadLooks(materialEntity);
        UIMapEditorMaterialButton button = await Create<UIMapEditorMaterialButton>(MaterialButtonAddress, parent);
        button.Init(materialEntity.ID, material, icon);
        return button;
    }

    /// <summary>
    /// The button is really a UIMapEditorSkyboxMaterialButton, which also carries the sun's colour
    /// and intensity; a caller that needs those must cast. The overload is picked by the argument's
    /// declared type, so a sky must be passed as SkyboxMaterialEntity.
    /// </summary>
    public async Task<UIMapEditorMaterialButton> CreateMapEditorMaterialButton(SkyboxMaterialEntity materialEntity, Transform parent)
    {
        (Material material, Sprite? icon) = await LoadLooks(materialEntity);
        UIMapEditorSkyboxMaterialButton button = await Create<UIMapEditorSkyboxMaterialButton>(SkyboxMaterialButtonAddress, parent);
        button.Init(material, materialEntity.ID, materialEntity.Color, materialEntity.Intensity, icon);
        return button;
    }

    private static async Task<(Material Material, Sprite? Icon)> LoadLooks(ResourceEntity descriptor)
    {
        // Started but not yet awaited, so that the icon can load alongside the material instead of
        // after it.
        Task<Sprite?> icon = descriptor.LoadIcon();
        return (await descriptor.PrefabReference.LoadAsync<Material>(), await icon);
    }
}
