/*
 * Tries out scene components inside a started game, which supplies the services, input and
 * characters they depend on. The tests build small scenes in code, set the components' fields by
 * hand and pass services in through Construct where one is needed. They then run the game for some
 * frames or seconds, because spawning, turning and removal are checked only after time has passed.
 */
namespace Tarnwick.Gameplay.Tests;

using CodeBase.Gameplay.Entities.Beings.AI;
using CodeBase.Gameplay.Helpers;
using CodeBase.Infrastructure.Factories;
using CodeBase.UI.Windows;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.UI;

/// <summary>Components that no content uses and that need the game's services or its people.</summary>
public sealed class SpareSceneHelperTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so each has a fresh game, and Dispose
    /// ends it even when an assertion fails.
    /// </summary>
    private readonly PlayedGame _game = PlayedGame.StartIn();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ASpawnerMakesAMindlessGiantWhomACameraFramesAndADisablerStopsTheRest()
    {
        SceneObject spot = new SceneObject("Scene").AddChild("Spot", new Vector3(10f, 0f, -30f));
        // The initializer fills the fields before Add attaches the component, so they are already
        // set when it is enabled. The factory follows through Construct, before the game runs.
        EntitySpawner spawner = spot.Add(new EntitySpawner
        {
            _entity = CharactersContent.Citizen,
            _spawnPoint = spot.Transform,
            _spawnOnEnable = true,
            _stopAi = true,
            _humanoidSize = HumanoidSize.Giant,
        });
        spawner.Construct(_game.Service<EntityFactory>());
        spot.Add<FSMDisabler>();
        // Stands outside the spot and is started by hand. It shows that _stopAi affects only the
        // spawned character, and later that the disabler reaches characters elsewhere.
        GraphOwner other = _game.Spawn(CharactersContent.Citizen, new Vector3(-30f, 0f, -30f)).GetInChildren<GraphOwner>()!;
        other.Play();
        _game.Run(1.9f);
        // The spawn is delayed: nobody is there after 1.9 seconds, but the giant is after 3.9.
        Assert.Null(spot.GetInChildren<Humanoid>());

        _game.Run(2f);
        Humanoid giant = spot.GetInChildren<Humanoid>()!;
        Assert.Equal((HumanoidSize.Giant, false, true), (giant.Size, giant.GetInChildren<GraphOwner>()!.IsPlaying, other.IsPlaying));
        Assert.False(giant.IsRagdollFalling);

        VirtualCamera camera = new SceneObject("Camera").Add<VirtualCamera>();
        // The framing stage has to be on the camera's object before SetupCamera runs, as the
        // resulting distance is read from it.
        FramingStage framing = camera.SceneObject.Add<FramingStage>();
        giant.SceneObject.Add(new CharacterCameraDistanceTemporaryFix { _camera = camera }).SetupCamera();
        // Dividing by the scale makes the range hold for a character of any size; a distance that
        // ignored the giant's scale would fall outside it.
        Assert.InRange(framing.Distance / giant.Scale, 1.6f, 2.2f);

        // The other character was still playing at 3.9 seconds, so its stop is tied to the spot,
        // and the disabler on it, going away.
        spot.Destroy();
        _game.Run(1.5f);
        Assert.False(other.IsPlaying);
    }

    [Fact]
    public void ACinemaCameraOrbitsWithinItsPitchOrTurnsWithItsTarget()
    {
        Transform target = new SceneObject("Scene").AddChild("Target", Vector3.One).Transform;
        PlayerCinemaCamera rig = new SceneObject("Rig").Add(new PlayerCinemaCamera { _target = target });
        rig.Construct(_game.Service<CodeBase.Infrastructure.Services.InputService>());
        _game.Look(yaw: 10f, pitch: -60f);
        Assert.Equal(Vector3.One, rig.Transform.Position);
        Assert.InRange(rig.Transform.Forward.Yaw, 1f, 179f);
        // Subtracting the angle to straight up from 90 gives the height of the view above the
        // horizon: 90 - 60 = 30. The look sent a pitch of -60, yet the rig holds at 30.
        Assert.Equal(30f, 90f - Maths.Angle(rig.Transform.Forward, Vector3.Up), tolerance: 0.1f);

        // Switched on while the rig is already turned away, so the run must bring it round to the
        // target's direction.
        rig.followRotation = true;
        _game.Run(2f);
        Near(target.Forward, rig.Transform.Forward, within: 0.01f);
    }

    [Fact]
    public void AListKeepsOnlyItsLatestButtonsAndTellsWhichWasPressed()
    {
        var page = new SceneObject("Page");
        UIButton template = Template.Build(() => ((SceneObject)Ui.Button("Entry")).Add<UIButton>());
        ButtonListPanel list = page.Add(new ButtonListPanel { _buttonRoot = page.Transform, _buttonTemplate = template });
        List<(int?, bool)> told = [];
        list.ItemSelected += (item, byItself) => told.Add((item?.Index, byItself));
        list.Populate([ListItem.Make(null, "Old")]);
        // Populating again replaces the earlier buttons, so "Old" must not be among the labels.
        list.Populate([ListItem.Make(null, "A"), ListItem.Make(null, "B")]);
        list.SetSelectedFirstItem();
        _game.RunFrames();
        list.Buttons[1].SimulateClick();
        Assert.Equal(["A", "B"], page.GetAllInChildren<Label>().Select(label => label.Text));
        // The flag tells the two sources apart: true for the selection made by
        // SetSelectedFirstItem, false for the click.
        Assert.Equal([(0, true), (1, false)], told);
    }

    [Fact]
    public void AGridHighlightsThePressedCardAndTakesItsCardsWithItWhenHidden()
    {
        var grid = new SceneObject("Grid");
        UILocationsPanel panel =
            grid.Add(new CodeBase.UI.Windows.UILocationsPanel { _selectedLocationChangedSource = grid.Add<SoundSource>() });
        List<UILocationButton> cards = [Card(), Card()];
        cards.ForEach(panel.Add);
        _game.RunFrames();
        cards.ForEach(card => card.SimulateClick());
        // Both cards were pressed in turn, so the second press must also have cleared the first
        // card's highlight.
        Assert.Equal([false, true], cards.Select(card => card.IsHighlighted));

        panel.Hide();
        _game.RunFrames();
        // Hiding destroys the cards rather than just switching them off, so references to them
        // must not be used afterwards.
        Assert.DoesNotContain(cards, card => card.IsAlive());

        UILocationButton Card() => _game.Finish(_game.Service<UIFactory>().CreateSandboxLocationButton(_game.ActiveScene!, grid.Transform));
    }
}
