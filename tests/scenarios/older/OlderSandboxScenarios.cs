/*
 * Plays the older sandbox on the flat test scene: its hotkeys and menus, and the tools that move,
 * build, delete, blow up, spawn crafts and tie them together. Each test case has its own game from
 * the field initialiser, which Dispose ends. Most tests call Enter to switch from the player's
 * body into the sandbox and choose a tool page, then AimAt before each use of the tool. Positions
 * are given relative to Start, the player's spawn point, usually with Spot added to keep the work
 * clear of it.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Services;
using Game.InteractiveSystem;
using Tarnwick.Data.Crafts;
using Tarnwick.Data.Older;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;
using Sandbox = Game.Older.Sandbox;

public sealed class OlderSandboxScenarios : IDisposable
{
    private static readonly Vector3 Spot = new(0f, 0f, 6f);

    private readonly PlayedGame _game = PlayedGame.StartAt("older-plane");

    /// <summary>
    /// Looked up on each use rather than kept, so it follows whatever scene is loaded. It expects a
    /// sandbox to be there.
    /// </summary>
    private static Sandbox Sandbox => Scene.Find<Sandbox>()!;

    private Vector3 Start => Scene.Find<SceneRootsProvider>()!.PlayerSpawnPoint.Position;

    public void Dispose() => _game.Dispose();

    [Scenario("older-main-buttons")]
    public void ThePlayerSlowsTimeRespawnsAndFindsTheMenus()
    {
        Assert.True(_game.Sees("NEW"));
        _game.Press(Key.F5);
        // Time already runs at normal speed, and F5 must leave it there. Two presses of F6 then
        // bring it down to 0.65.
        Assert.Equal(1f, Clock.Scale);
        _game.Press(Key.F6);
        _game.Press(Key.F6);
        Assert.Equal(0.65f, Clock.Scale, 0.001f);
        Assert.Equal(0.5f, Scene.Find<UITimeButtonView>()!._image.FillAmount, 0.001f);
        _game.Picture("slowed");
        _game.Press(Key.F7);
        _game.Press(Key.F7);

        // The old body is remembered before the respawn, as it is the one thing that tells the new
        // body from it.
        IInteractable first = _game.OlderPlayer.BindedInteractable!;
        _game.Press(Key.Equals);
        // The bound body may be null between the two, so the wait asks for one that exists and
        // differs.
        _game.RunUntil(() => _game.OlderPlayer.BindedInteractable is { } body && body != first);
        Assert.False(first.IsAlive());

        foreach ((Key key, string seen) in new[] { (Key.Escape, "Resume"), (Key.F8, "Clear it"), (Key.F2, "Graphics") })
        {
            _game.Press(key);
            _game.WaitFor(seen);
            _game.Press(Key.Escape);
            // Gives the window time to close before its text is looked for again.
            _game.Run(0.3f);
            Assert.False(_game.Sees(seen));
        }

        IInteractable second = _game.OlderPlayer.BindedInteractable!;
        Enter(Key.F1);
        _game.Picture("flying");
        Vector3 from = Sandbox.SandboxInteractable.Root.Position;
        _game.Hold(Key.S, seconds: 0.5f);
        // Half a second of flying must cover 2 to 6 m. The distance has no direction, so this
        // checks the speed and not the way taken.
        Assert.InRange(Vector3.Distance(from, Sandbox.SandboxInteractable.Root.Position), 2f, 6f);
        _game.Press(Key.Tab);
        _game.WaitFor("Respawn");
        // A trip into the sandbox and back must return the player to the same body rather than a
        // fresh one.
        Assert.Same(second, _game.OlderPlayer.BindedInteractable);
        Assert.False(_game.Sees("NEW") || Sandbox._sandboxTools.Exists(tool => tool.IsActive));
    }

    [Scenario("older-move")]
    public void ALanternIsSwitchedOnCarriedTurnedAndFrozen()
    {
        InteractableObject lantern = _game.SpawnProp(OlderProps.Lantern, Start + Spot + Vector3.Up * 0.3f);
        // The lantern is dropped from 0.3 m and needs to come to rest before its centre of mass is
        // aimed at.
        _game.Run(0.5f);
        Enter(Key.F2);
        AimAt(lantern.Rigidbody!.WorldCenterOfMass);
        _game.Press(Key.E);
        _game.WaitFor("TOGGLE");
        _game.RunFrames(3);
        _game.Press(Key.Digit1);
        Assert.NotNull(lantern.GetInChildren<Light>());

        _game.Press(MouseButton.Left);
        _game.Look(pitch: -25f);
        Quaternion before = lantern.Root.Rotation;
        _game.Hold(Key.O, seconds: 0.5f);
        // The absolute value is taken because a quaternion and its negative are the same rotation.
        // The dot product is the cosine of half the angle between them, so less than 0.95 means a
        // turn of more than about 36 degrees.
        Assert.True(MathF.Abs(Quaternion.Dot(before, lantern.Root.Rotation)) < 0.95f);
        _game.Picture("holding");

        _game.Press(Key.R);
        _game.Run(0.6f);
        // Still more than a metre up after 0.6 seconds, the lantern is frozen in the air and did
        // not fall when it left the hand.
        Assert.True(lantern.IsFreezed && lantern.Root.Position.Y > Start.Y + 1f);
        Assert.True(_game.Sees("Unfreeze") && _game.Sees("Hold"));

        _game.Press(Key.F);
        Assert.False(lantern.IsFreezed);
        // Destroying the prop from outside must clear its hints as well, or the tool would offer
        // to drop something that is gone.
        lantern.Destroy();
        _game.RunFrames(3);
        Assert.False(_game.Sees("Drop"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APersonIsCarriedDeadOrAlive(bool isDead)
    {
        RagdollCharacterController dummy = _game.SpawnCharacter(OlderCharacters.Dummy, Start + Spot);
        if (isDead)
            dummy.EndHealth();
        // Four seconds let a dead body collapse, so the hips are aimed at where they came to rest.
        _game.Run(4f);
        Enter(Key.F2);
        AimAt(dummy.Puppet.Hips.Body.WorldCenterOfMass);

        _game.Press(Key.F);
        AimAt(Start + Spot + new Vector3(2f, 3f, 0f));
        _game.Run(1f);

        // The tool aimed 3 m up, and this range leaves room for a body that hangs from its grip.
        Assert.InRange(dummy.Puppet.Hips.Body.Position.Y, 2.4f, 3.4f);
    }

    [Fact]
    public void ATippedBlockRestsOnTheGround()
    {
        BuilderTool builder = Sandbox.GetSandboxToolByType<BuilderTool>()!;
        Enter(Key.F3);
        _game.Click("Concrete block");
        _game.Press(Key.Enter);
        AimAt(Start + Spot);
        // Checked after every tip, so a ghost that touches the ground in its first pose but sinks
        // or floats in another fails.
        for (int tips = 0; tips < 4; tips++)
        {
            _game.Press(Key.K);
            _game.RunFrames(2);
            Assert.Equal(Start.Y, builder.Ghost!.GetInChildren<Visual>()!.WorldBounds.Min.Y, 0.06f);
        }
    }

    [Scenario("older-build")]
    public void CratesAreBuiltDeletedAndBlownAway()
    {
        List<InteractableObject> built = [];
        // Entities are collected in the order they are made, so built[0] is the crate at -1.5 and
        // built[1] the one at 1.5.
        Sandbox.GetSandboxToolByType<BuilderTool>()!.EntityCreated += (_, entity) => built.Add(entity);
        Enter(Key.F3);
        _game.Click("Anvil");
        _game.Click("Crate");
        _game.Press(Key.Enter);
        foreach (float x in new[] { -1.5f, 1.5f })
        {
            AimAt(Start + Spot + Vector3.Right * x);
            _game.Press(MouseButton.Left);
            _game.Run(0.3f);
        }

        Assert.Equal(2, built.Count);
        AimAt(Start + Spot);
        _game.Picture("built");

        _game.Press(Key.F4);
        AimAt(built[0].Rigidbody!.WorldCenterOfMass);
        _game.Press(MouseButton.Left);
        Assert.False(built[0].IsAlive());

        _game.Press(Key.Digit2);
        _game.Press(Key.R);
        _game.Drag("Slider", new Vector2(-40f, 0f));
        _game.Press(Key.Escape);
        // The slider's value must have reached the tool itself and still hold after the panel is
        // closed.
        Assert.NotEqual(1f, Sandbox.GetSandboxToolByType<ExploderTool>()!.Size);
        _game.Look(pitch: -80f);
        _game.Press(Key.F);
        _game.Run(0.4f);
        // The player's own body stays behind while the sandbox is flown, and this blast must leave
        // it standing and alive.
        Assert.True(_game.OlderPlayer.OwnBody!.GetInteractive<ICharacter>() is { IsBalanced: true, IsHealthEnded: false });

        // The aim is 1.5 m to the side of the remaining crate and 0.5 m off in depth, about 1.58 m
        // away, so the blast has to reach it without a direct hit.
        AimAt(Start + Spot + Vector3.Forward * 0.5f);
        Vector3 stood = built[1].Root.Position;
        _game.Press(Key.F);
        _game.Run(0.4f);
        // The crate may break or be flung away, and either shows that the blast reached it.
        Assert.True(!built[1].IsAlive() || Vector3.Distance(stood, built[1].Root.Position) > 0.5f);

        _game.Press(Key.F2);
        Assert.IsType<MoveTool>(Assert.Single(Sandbox._sandboxTools, tool => tool.IsActive));
    }

    [Scenario("older-crafts")]
    public void CraftsAreSpawnedAndTiedAndADamagedOneIsRefused()
    {
        IFileManagementService files = _game.Service<IFileManagementService>();
        VehicleCraftSaveData buggy = BuiltInCrafts.Buggy().ToRecord();
        files.CreateVehicleSaveFile(buggy with { SaveName = "Buggy" });
        // The save is first made from a good record, so it is listed like any other, and its
        // content is then overwritten with text that cannot be parsed.
        File.WriteAllText(files.CreateVehicleSaveFile(buggy with { SaveName = "Wreck" }).SaveFilePath!, "{ broken");
        Enter(Key.F5);
        foreach (float x in new[] { -2.5f, 2.5f })
        {
            AimAt(Start + Spot * 1.5f + Vector3.Right * x);
            _game.Press(Key.F);
            // A craft loads over several frames, so the next one is not placed until the loading
            // window has gone.
            _game.RunUntil(() => Scene.Find<Game.Older.UILoadingWindow>() is null);
            _game.Run(0.5f);
        }

        _game.Press(Key.C);
        _game.Press(Key.F);
        _game.Run(0.3f);
        // A save that cannot be read must not leave the loading window standing.
        Assert.Null(Scene.Find<Game.Older.UILoadingWindow>());
        _game.Picture("crafts");

        _game.Press(Key.F6);
        _game.Press(Key.Digit2);
        List<SceneObject> parts = Scene.FindAllTagged(SceneHandler.CraftPartTag);
        // The first and last parts in the list are clicked, so the rope gets two different ends.
        foreach (SceneObject part in new[] { parts[0], parts[^1] })
        {
            AimAt(part.Transform.Position);
            _game.Press(MouseButton.Left);
        }

        Assert.NotEmpty(Scene.FindAll<Rope>());
        _game.Picture("tied");

        _game.Press(Key.Tab);
        _game.WaitFor("Respawn");
        _game.Press(Key.F8);
        _game.Click("Clear it");
        _game.Run(0.3f);
        // The list was taken before the clearing, so it still names the old parts and each can be
        // checked.
        Assert.DoesNotContain(parts, part => part.IsAlive());

        Enter(Key.F5);
        _game.RunFrames(3);
        _game.Press(Key.R);
        _game.Click("Save and go");
        _game.RunUntil(() => Scene.Find<VehicleBuildingGameplayController>() is not null);
    }

    [Fact]
    public void RespawningFromABorrowedBodyReplacesOnlyThePlayersOwn()
    {
        IInteractable own = _game.OlderPlayer.BindedInteractable!;
        IInteractable borrowed = _game.SpawnCharacter(OlderCharacters.Dummy, Start + Spot).Interactable;
        // The borrowed body is given the player's mind before it is bound, as it would be in play.
        // The respawn has to take it out again.
        borrowed.GetInteractive<IMindController>()!.SetMindController(_game.OlderPerson);
        _game.OlderPlayer.BindInteractable(borrowed);

        _game.Press(Key.Equals);
        // The new body must be neither of the two known ones, otherwise falling back to the
        // player's old body would end the wait.
        _game.RunUntil(() => _game.OlderPlayer.BindedInteractable is { } body && body != own && body != borrowed);

        Assert.False(own.IsAlive());
        Assert.True(borrowed.IsAlive());
        Assert.Null(borrowed.GetInteractive<IMindController>()!.OtherMindController);
    }

    /// <summary>
    /// Tab also leaves the sandbox, so call this from outside it. The page key is pressed once the
    /// tool menu is up, and the camera is then put at a fixed place, 2.5 m up and 2 m along from
    /// Start, so that later aims begin from a known view.
    /// </summary>
    private void Enter(Key page)
    {
        _game.Press(Key.Tab);
        _game.WaitFor("Move tool");
        _game.RunFrames(2);
        _game.Press(page);
        Sandbox.SandboxInteractable.Root.Position = Start + new Vector3(0f, 2.5f, 2f);
        _game.Run(0.3f);
    }

    /// <summary>
    /// The frames before let things that have just changed settle, and the time after lets the tool
    /// follow the view, as callers press a button straight away.
    /// </summary>
    private void AimAt(Vector3 point)
    {
        _game.RunFrames(2);
        _game.LookAt(point);
        _game.Run(0.2f);
    }
}
