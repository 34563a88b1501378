/*
 * Fills the common item card with a stickman's figures and picture, and raises SaveSelected when
 * an unlocked one is pressed.
 */
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.UI;

/// <summary>A built-in stickman.</summary>
public sealed class UIWorkshopStickmanSaveButton : WorkshopItemButton<StickmanSaveEntity>
{
    public event Action<StickmanSaveEntity>? SaveSelected;

    protected override string ItemType => "Stickman";

    protected override string Placement => "DownloadStickman";

    protected override (int Stars, int Likes, int Downloads) Figures => (Entity.Stars, Entity.Likes, Entity.Downloads);

    protected override void Use() => SaveSelected?.Invoke(Entity);

    /// <summary>
    /// Without a save there is no picture, and the base class keeps the present one.
    /// </summary>
    protected override async Task<Sprite?> LoadPicture() => Entity.GetOrLoadSave() is { } save ? await save.LoadIcon() : null;
}
