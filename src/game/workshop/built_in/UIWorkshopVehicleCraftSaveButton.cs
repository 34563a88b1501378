/*
 * Fills the common item card with a craft's figures and picture, and raises SaveSelected when an
 * unlocked one is pressed.
 */
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.UI;

/// <summary>A built-in craft.</summary>
public sealed class UIWorkshopVehicleCraftSaveButton : WorkshopItemButton<VehicleCraftSaveEntity>
{
    public event Action<VehicleCraftSaveEntity>? SaveSelected;

    protected override string ItemType => "Craft";

    protected override string Placement => "DownloadVehicleCraft";

    protected override (int Stars, int Likes, int Downloads) Figures => (Entity.Stars, Entity.Likes, Entity.Downloads);

    protected override void Use() => SaveSelected?.Invoke(Entity);

    /// <summary>
    /// A craft without a save gives null, which leaves the card's present picture in place.
    /// </summary>
    protected override async Task<Sprite?> LoadPicture() => Entity.GetOrLoadSave() is { } save ? await save.LoadIcon() : null;
}
