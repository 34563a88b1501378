namespace Tarnwick.Scenarios.Reliability;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;

/// <summary>A stickman's entry or face, listed in the sandbox's catalogue and spawned.</summary>
internal sealed class SpawnedStickmanRoute : SpawningRoute
{
    protected override bool Feed()
    {
        // A folder that was read once is not read again, so each file gets its own.
        string folder = Path.Combine(StickmanDatabase.DirectoryPath, $"{Number}"), entry = SoundFiles.Stickman(Number);
        bool spoilsFace = Mutator.OneIn(4);
        StickmanDatabase.TryDeleteStickmanSaveDirectory();
        Put(Path.Combine(folder, StickmanSave.EntryFileName), spoilsFace ? SoundFiles.Utf8(entry) : Mutator.Json(entry));
        Put(Path.Combine(folder, StickmanSave.FaceTextureFileName), spoilsFace ? Mutator.Picture(SoundFiles.Png) : SoundFiles.Png);
        return Spawn(ResourceTag.LocalStickman, () => Scene.FindAll<Humanoid>().Exists(person => person.IsStickman));
    }
}

/// <summary>A PNG or JPEG picture, picked as a face in the stickman editor, and saved if it is taken.</summary>
internal class FaceRoute : FileRoute
{
    protected override void Prepare()
    {
        Enter(SceneTag.StickmansEditor);
        Game.WaitFor("New face");
        Game.Run(1f);
    }

    protected override bool Feed() => Mutator.OneIn(2)
        ? Offer("New face", "face.png", Mutator.Picture(SoundFiles.Png))
        : Offer("New face", "face.jpg", Mutator.Picture(SoundFiles.Jpeg));

    protected bool Offer(string button, string name, byte[] bytes)
    {
        StickmanCreator creator = Scene.Find<StickmanCreator>()!;
        creator.TryDestroyActiveStickman();
        StickmanDatabase.TryDeleteStickmanSaveDirectory();
        Game.Click(button);
        Pick(name, bytes);
        Game.RunUntil(() => creator.ActiveStickman is not null || Game.Sees("OK"));
        if (WasTold())
        {
            Assert.Empty(StickmanDatabase.LoadSavesFromLocalDirectory());
            return false;
        }

        Assert.True(StickmanSave.LoadFromDirectory(creator.Save()!.DirectoryPath).Success);
        return true;
    }
}

/// <summary>A stickman in an archive, imported in his editor.</summary>
internal sealed class StickmanArchiveRoute : FaceRoute
{
    protected override bool Feed() => Offer("Import", $"{Number}.zip", Mutator.Archive(
        (StickmanSave.EntryFileName, SoundFiles.Utf8(SoundFiles.Stickman(Number))), (StickmanSave.FaceTextureFileName, SoundFiles.Png)));
}
