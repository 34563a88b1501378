/*
 * Fills the catalogue and the asset tables with what the craft editor needs: parts and modules,
 * four built-in crafts, default files, screens and the editor scene. The private Register overload
 * turns a CraftPlan into a save entity and ties the entity's addresses to functions that write its
 * JSON or order its picture. Only these functions are handed over, so the work is left until an
 * asset is wanted. Pictures are taken of the plan's model, not of the saved record.
 */
namespace Tarnwick.Data.Crafts;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Crafts;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Menus;
using Tarnwick.Data.People.Clips;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Engine.Input.KeyNames;

/// <summary>Registers the craft builder, its parts and the crafts that come with the game.</summary>
internal static class CraftsContent
{
    private static readonly Vector3 PictureAngles = new(28f, 215f, 0f);

    public static void Register()
    {
        // CraftPlan.BuildModel loads the prefab of each part by its address, so a kind that a plan
        // uses has to be in one of these lists.
        Catalogue.Register(CraftParts.All.Concat(CraftModules.All));
        Register("4c8e1b7d92a0463fb6d35f0a8e27c914", BuiltInCrafts.Buggy(), (5, 2110, 10480), "Four wheels and a seat.");
        // The key names are put into the text as this runs, not when it is shown.
        Register(
            "91a5d03f6e7b48c2a8f42c19b5d6e073", BuiltInCrafts.Hovercraft(), (4, 870, 4620),
            $"{Printed("T")} lifts it, and {Printed("Y")} lights the turbines.");
        Register(
            "d7f26b48a3c9451e80b9e6d4c1a5f238", BuiltInCrafts.Lumberjack(), (4, 640, 3370),
            $"{Printed("G")} lowers the arm, {Printed("J")} reaches out and {Printed("U")} starts the saw.");
        Register(
            "0a6c83e5b91f4d27bc50f7a2d4e8169b", BuiltInCrafts.Skyhopper(), (5, 1520, 6840),
            $"{Printed("I")} starts the rotors.", ResourceState.Locked);

        Assets.ByPath.Register(FileManagementService.DefaultCraftPath, () => CraftJson.Write(BuiltInCrafts.Buggy().ToRecord()));
        Assets.ByPath.Register(FileManagementService.DefaultCraftPreviewPath, () => PictureOf(BuiltInCrafts.Buggy()));
        // A new plan already holds the seat, so the default icon shows a seat alone.
        Assets.ByPath.Register(VehicleCraftSaveFile.DefaultIconPath, () => PictureOf(new CraftPlan("Seat")));
        Assets.ByPath.Register(AssetUtility.PreviewCameraPrefabPath, BuildPreviewCamera);
        Assets.ByPath.Register(AssetUtility.CharacterIdleAnimationClipPath, () => WalkClips.Idle);

        Assets.ByPath.Register(VehicleBuildingInstaller.TemplatePath, BuilderTemplate.Build);
        Assets.ByAddress.Register(nameof(UIVehicleBuildingSaveButton), BuilderScreen.SaveLine);
        Assets.ByAddress.Register(nameof(UIVehicleBuildingSandboxSavePreviewButton), BuilderScreen.SavePreview);
        Assets.ByAddress.Register(nameof(UIGameSettingsWindow), EditorSettings.Build);
        Catalogue.RegisterScene(
            new SceneEntity { ID = "6b3f9e2a75d14c08a4c7e1b0d8f25396", Name = "Craft editor", SceneTag = SceneTag.CraftEditor },
            BuilderTemplate.BuildScene);
    }

    /// <summary>
    /// The addresses are derived from the id, so two crafts must not share one.
    /// </summary>
    private static void Register(
        string id,
        CraftPlan plan,
        (int Stars, int Likes, int Downloads) figures,
        string description,
        ResourceState state = ResourceState.Unlocked)
    {
        // Made at once because the entity needs its name; the JSON is later written from this same
        // record.
        VehicleCraftSaveData record = plan.ToRecord();
        var craft = new VehicleCraftSaveEntity
        {
            ID = id,
            Name = record.SaveName!,
            Description = description,
            ResourceState = state,
            Stars = figures.Stars,
            Likes = figures.Likes,
            Downloads = figures.Downloads,
            Entry = $"Crafts/{id}",
            IconTexture = $"Crafts/{id}/Picture",
            Icon = $"Pictures/{id}",
        };
        Assets.ByAddress.Register(craft.Entry.Address!, () => CraftJson.Write(record));
        Assets.ByAddress.Register(craft.IconTexture.Address!, () => PictureOf(plan));
        Assets.ByAddress.Register(craft.Icon.Address!, () => PictureStudio.Order(id, PortraitOf(plan)));
        Catalogue.RegisterDescriptor(craft);
    }

    private static Portrait PortraitOf(CraftPlan plan) => new() { Subject = plan.BuildModel, Angles = PictureAngles };

    private static Texture PictureOf(CraftPlan plan) => PictureStudio.OrderTexture(PortraitOf(plan));

    /// <summary>
    /// A clear backdrop and no drawing to the screen: the picture holds just the subject.
    /// </summary>
    private static SceneObject BuildPreviewCamera() => new SceneObject("Preview camera")
        .Add(new Camera { DrawsToScreen = false, UsesStudioLight = true, Backdrop = CameraBackdrop.Color, BackdropColor = Color.Clear })
        .SceneObject;
}
