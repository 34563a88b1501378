/*
 * Feeds spoilt crafts to the game in three ways: saved to disk and opened, imported from an
 * archive, and spawned from the sandbox's catalogue. FileRoute calls Prepare once and Feed for
 * each file, and Feed answers whether the game took it. The archive route shares the editor steps
 * of CraftRoute: OpenList shows the saves, and Load opens one and tells a refusal by the message
 * that WasTold finds and closes.
 */
namespace Tarnwick.Scenarios.Reliability;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Crafts;
using Tarnwick.Engine.Input;

/// <summary>A craft, opened in its editor and now and then taken for a drive.</summary>
internal class CraftRoute : FileRoute
{
    public static string PathOf(FileManagementService files, string name) =>
        Path.Combine(files.VEHICLES_SAVES_FOLDER_ROOT_PATH, SoundFiles.Name, name);

    protected override void Prepare()
    {
        Enter(SceneTag.CraftEditor);
        Game.WaitForBuilder();
    }

    protected override bool Feed()
    {
        // Written before the list is opened, so that the list can show it.
        Put(PathOf(Files, SoundFiles.CraftName), Mutator.Json(SoundFiles.Craft(Mutator)));
        OpenList();
        return Load();
    }

    protected void OpenList()
    {
        Game.Press(Key.F3);
        Game.Click("My files");
    }

    protected bool Load()
    {
        Game.Click("Open");
        Game.RunUntil(() => Scene.Find<UIVehicleBuildingSavesPanel>() is null);
        if (WasTold())
            return false;

        // A drive needs a chair, and only about one craft in ten is driven.
        if (Scene.Find<Chair>() is not null && Mutator.OneIn(10))
        {
            Game.StartDrive();
            Game.Hold(Key.W, seconds: 0.2f);
            Simulate();
            Game.EndDrive();
        }

        return true;
    }
}

/// <summary>A craft in an archive, imported in its editor and opened.</summary>
internal sealed class CraftArchiveRoute : CraftRoute
{
    protected override bool Feed()
    {
        // Earlier crafts are cleared, so that Load opens the imported one and a refused import can
        // be shown to have left nothing.
        Files.GetAllVehicleSaveFiles().ForEach(craft => craft.Clear());
        OpenList();
        Game.Click("Import");
        Pick("Sample.zip", Mutator.Archive(
            (SoundFiles.CraftName, SoundFiles.Utf8(SoundFiles.Craft(Mutator))), (VehicleCraftSaveFile.PreviewFileName, SoundFiles.Png)));
        if (!WasTold())
            return Load();

        Assert.Empty(Files.GetAllVehicleSaveFiles());
        Game.Press(Key.Escape);
        return false;
    }
}

/// <summary>A craft or its picture, listed in the sandbox's catalogue and spawned.</summary>
internal sealed class SpawnedCraftRoute : SpawningRoute
{
    protected override bool Feed()
    {
        // About one time in eight the picture goes through Mutator.Picture instead of the craft
        // through Mutator.Json, so the two files are not both spoilt at once.
        bool spoilsPicture = Mutator.OneIn(8);
        string craft = SoundFiles.Craft(Mutator);
        Put(CraftRoute.PathOf(Files, SoundFiles.CraftName), spoilsPicture ? SoundFiles.Utf8(craft) : Mutator.Json(craft));
        byte[] picture = spoilsPicture ? Mutator.Picture(SoundFiles.Png) : SoundFiles.Png;
        Put(CraftRoute.PathOf(Files, VehicleCraftSaveFile.PreviewFileName), picture);
        return Spawn(ResourceTag.LocalVehicleCraft, () => Scene.Find<Chair>() is not null);
    }
}
