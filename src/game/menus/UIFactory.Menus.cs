/*
 * Creates menu cards and message windows from their addresses and hands each its data. Every
 * method awaits Create first, because the data can only be given to an instance that exists, and
 * returns the object once it is filled. The caller owns the result and attaches any further
 * handlers.
 */
namespace CodeBase.Infrastructure.Factories;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;

public sealed partial class UIFactory
{
    /// <summary>
    /// The other methods here use the type's name as the address, so renaming one of those types
    /// also changes what is loaded. This address is independent of its type.
    /// </summary>
    public const string MapEditorLocationButtonAddress = "UI_MapEditorLocation_Button";

    public async Task<UILocationButton> CreateSandboxLocationButton(SceneEntity resourceEntity, Transform parent)
    {
        UILocationButton button = await Create<UILocationButton>(nameof(UILocationButton), parent);
        button.Construct(resourceEntity);
        return button;
    }

    public async Task<UIMapEditorLocationButton> CreateMapEditorLocationButton(LocationSaveFile saveFile, Transform parent)
    {
        UIMapEditorLocationButton button = await Create<UIMapEditorLocationButton>(MapEditorLocationButtonAddress, parent);
        try
        {
            button.Construct(saveFile);
            return button;
        }
        catch
        {
            // The picture is read from disk, and a card that failed over it must not stay in the grid.
            button.SceneObject.Destroy();
            // The caller still learns of the failure: LocationCards.Make, for one, logs it and
            // goes on to the next entry.
            throw;
        }
    }

    public async Task<UILocationSaveDataButton> CreateLocationSaveDataButton(LocationSaveFile locationSave, Transform parent)
    {
        UILocationSaveDataButton button = await Create<UILocationSaveDataButton>(nameof(UILocationSaveDataButton), parent);
        button.Init(locationSave);
        return button;
    }

    /// <summary>The window shows at once, and is none of the window service's.</summary>
    public async Task<UIMessageWindow> CreateMessageWindow(string text, Transform? parent = null)
    {
        UIMessageWindow window = await Create<UIMessageWindow>(nameof(UIMessageWindow), parent);
        window.Set(text);
        return window;
    }
}
