/*
 * Checks crafts as saved text and as spawned objects: the exact JSON form, tolerant reading, and
 * building in a running game. Tests that need a world start a PlayedGame, turn a record into text
 * with CraftJson.Write, and pass it to Spawn, which saves it to disk and starts the factory's
 * load. The load is asynchronous, so they hand its task to game.Finish before looking at the
 * scene. A last test covers how PreviewCreator frames an object.
 */
namespace Tarnwick.Gameplay.Tests;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Factories;
using Tarnwick.Data.Crafts;
using Tarnwick.Engine.Physics;

public sealed class CraftFileTests
{
    [Fact]
    public void TheTextHasItsExactForm()
    {
        // The values are picked for their awkward text: a quote and U+2028 must be escaped while é
        // stays as it is, NaN becomes a quoted string, whole floats keep ".0", 0.00001 turns into
        // 1E-05, and nulls are written out, not dropped.
        var craft = new VehicleCraftSaveData(
            "A\"\u2028é",
            [new(null, "-7", new(1f, 0.5f, 0.00001f), new(1f / 3f, float.NaN, 1e7f), [true])],
            [new("c", new("1", new(0f, 0f, 0f)), null)]);

        Assert.Equal(
            """{"SaveName":"A\"\u2028é","EntitySaveDatas":[{"ResourceEntityID":null,"InteractableObjectSaveID":"-7","Position":"""
            + """{"x":1.0,"y":0.5,"z":1E-05},"Rotation":{"x":0.333333343,"y":"NaN","z":1E+07},"Parameters":[true]}],"""
            + "\"ConnectionsSaveDatas\":"
            + """[{"ConnectionParametersID":"c","FirstInteractableObjectSaveData":{"InteractableObjectSaveID":"1","LocalPosition":"""
            + """{"x":0.0,"y":0.0,"z":0.0}},"SecondInteractableObjectSaveData":null}]}""",
            CraftJson.Write(craft));
    }

    /// <summary>
    /// Only X is given, so the expected zeros show that missing coordinates default to 0.
    /// </summary>
    [Fact]
    public void ReadingIgnoresLetterCaseAndUnknownKeys() => Assert.Equal(
        new Vector3Serializable(2f, 0f, 0f),
        CraftJson.Read("""{"extra":1,"entitysavedatas":[{"position":{"X":2}}]}""").EntitySaveDatas![0]!.Position);

    [Fact]
    public void BadRecordsAreSkippedAndTheRestIsBuilt()
    {
        using var game = PlayedGame.StartIn();
        VehicleCraftSaveData sound = BuiltInCrafts.Buggy().ToRecord();
        EntitySaveData wheel = sound.EntitySaveDatas!.First(part => part!.ResourceEntityID == CraftModules.Wheel.ID)!;
        ConnectSaveData weld = sound.ConnectionsSaveDatas![0]!;
        // Starts from a sound buggy and appends faults one at a time: a null, a repeated ID, a
        // missing ID, a NaN position, a scene's ID, an unknown part and a missing rotation. The
        // "kept" wheel has a usable place and a new ID, and its odd Parameters value must not cost
        // it its place. Among the connections, `weld with { }` is an equal copy, and the last one
        // names "a", the part with the NaN position.
        var hostile = new VehicleCraftSaveData(
            "Hostile",
            [
                .. sound.EntitySaveDatas!, null, wheel,
                wheel with { InteractableObjectSaveID = null },
                wheel with { InteractableObjectSaveID = "a", Position = new(float.NaN, 0f, 0f) },
                wheel with { InteractableObjectSaveID = "scene", ResourceEntityID = game.ActiveScene!.ID },
                wheel with { InteractableObjectSaveID = "unknown", ResourceEntityID = "no such part" },
                wheel with { InteractableObjectSaveID = "b", Rotation = null },
                wheel with { InteractableObjectSaveID = "kept", Position = new(5f, 1f, 0f), Parameters = ["left"] },
            ],
            [
                .. sound.ConnectionsSaveDatas, null, weld with { },
                weld with { ConnectionParametersID = "unknown" },
                weld with { SecondInteractableObjectSaveData = weld.FirstInteractableObjectSaveData },
                weld with { FirstInteractableObjectSaveData = new("a", new(Vector3.Zero)) },
            ]);

        game.Finish(Spawn(game, CraftJson.Write(hostile)));
        game.Run(0.5f);

        // Five wheels means "kept" joined the buggy's own; the joint count equals the original
        // connections, so none of the appended ones added a joint.
        Assert.Equal((5, sound.ConnectionsSaveDatas.Length), (Scene.FindAll<MovingWheel>().Count, Scene.FindAll<Jel>().Count));
        Assert.All(Scene.FindAll<MovingWheel>(),
            part => Assert.True(part.IsUnsavable && !part.Rigidbody.IsKinematic && !part.VisualHintIsShown));
    }

    [Fact]
    public void ACraftThatCannotBeBuiltLeavesNothingAndTheWorldRunning()
    {
        using var game = PlayedGame.StartIn();
        VehicleCraftSaveData sound = BuiltInCrafts.Buggy().ToRecord();
        EntitySaveData unbuildable =
            sound.EntitySaveDatas![1]! with { ResourceEntityID = CraftModules.Hover.ID, InteractableObjectSaveID = "x" };
        // The part's ID stays valid but its prefab address no longer resolves, so the failure
        // comes while building and not while checking the record.
        Assets.ByAddress.Unregister(CraftModules.Hover.PrefabReference.Address!);
        string[] texts =
        [
            "", "null", "[1]", "{}",
            CraftJson.Write(sound with { EntitySaveDatas = sound.EntitySaveDatas[1..] }),
            CraftJson.Write(sound with { EntitySaveDatas = [.. sound.EntitySaveDatas, unbuildable] }),
        ];

        // One game serves all the texts, so anything left behind by one failure, such as a held
        // clock or a stray wheel, would show up in the checks.
        foreach (string text in texts)
        {
            Assert.ThrowsAny<Exception>(() => game.Finish(Spawn(game, text)));
            Assert.False(Clock.IsHeld);
            Assert.Empty(Scene.FindAll<MovingWheel>());
        }
    }

    [Fact]
    public void ALooseChainSwingsWithoutAJointAndAHardSideBlowThrowsTheDriverOut()
    {
        using var game = PlayedGame.StartIn();
        // The chain is spawned by itself with nothing attached, then toggled; it must stay active
        // through the run below.
        var chain = (TurnChain)game.Spawn(CraftModules.Hinge, Vector3.Right * 5f);
        chain.Toggle();
        Chair chair = game.Finish(Spawn(game, CraftJson.Write(BuiltInCrafts.Buggy().ToRecord())));
        chair.Drive(new Core.Systems.InteractableSystem.DriverData(game.Player));
        game.TakeControlOf(chair);
        game.Run(1.5f);
        Assert.True(chain.IsActive && chair.HasDriver);

        // The block starts 0.8 to the chair's right and flies left at 15, so it strikes from the
        // side. It is made non-kinematic first so that physics moves it.
        Body block = game.Spawn(CraftParts.Block, chair.Transform.Position + Vector3.Right * 0.8f).Rigidbody!;
        block.IsKinematic = false;
        block.Velocity = Vector3.Left * 15f;
        game.Run(0.5f);

        Assert.False(chair.HasDriver);
        Assert.Same(game.Player, game.Controlled);
    }

    /// <summary>
    /// The box is 2 wide and 1 high and the texture is square. Fitting height alone gives 0.5 ×
    /// 1.01 = 0.505; fitting both is ruled by the width, 1 × 1.01 = 1.01. The sphere 9 units up
    /// would push either figure far higher if it were counted.
    /// </summary>
    [Theory]
    [InlineData(false, 0.505f)]
    [InlineData(true, 1.01f)]
    public void APreviewFitsItsSubjectButNotWhatIsExcluded(bool fitsBoth, float halfHeight)
    {
        using var game = PlayedGame.Start();
        var subject = new SceneObject("Subject") { Layer = Layers.Wall };
        Data.Modelling.Shapes.Box(2f, 1f, 1f, 0f).AddTo(subject);
        var creator = new PreviewCreator { FocusBothHaveToFitIsEnabled = fitsBoth, ResultTextureSize = (32, 32) };
        creator.ObjectsToExcludeFromBoundsCalculation.Add(
            Data.Modelling.Shapes.Sphere(1f).AddAsChild(subject, "Far", Vector3.Up * 9f).SceneObject);

        creator.Create(subject);

        Assert.Equal(halfHeight, creator.Camera.HalfHeight, 0.001f);
        Assert.Equal(Layers.Wall, subject.Layer);
    }

    /// <summary>
    /// Returns the load still running, so the caller must complete it with game.Finish, which is
    /// also where a failure is thrown. Each call overwrites the same craft.vtwsave in the game's
    /// data folder.
    /// </summary>
    private static Task<Chair> Spawn(PlayedGame game, string text)
    {
        string path = Path.Combine(game.DataFolder, "craft.vtwsave");
        AtomicFile.WriteText(path, text);
        return game.Service<EntityFactory>()
            .CreateVehicleCraft(new VehicleCraftSaveFile(new FileInfo(path), "craft"), Vector3.Back * 12f, Quaternion.Identity);
    }
}
