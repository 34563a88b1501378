/*
 * Plays the older character controls through key presses in a running level, and follows which
 * body the player is bound to. `FaceAPerson` puts a second person within reach, and the tests then
 * take that mind, lose it or are refused it. The remaining tests cover a seat, the player window
 * and a balloon, with `RopeSeat` standing as a minimal vehicle. Input and detection take frames to
 * act, so the order of pressing, waiting and asserting matters.
 */
namespace Tarnwick.Gameplay.Tests;

using Game.InteractiveSystem;
using Tarnwick.Data.Older;
using Tarnwick.Engine.Input;

public sealed class OlderCharacterControlTests : IDisposable
{
    private readonly PlayedGame _game = PlayedGame.StartAt("older-plane");

    /// <summary>
    /// Asks the game at each use, so no test holds on to a player from earlier.
    /// </summary>
    private IPlayer Player => _game.OlderPlayer;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AnotherMindIsTakenAndGivenBackButOnesOwnIsNeverLost()
    {
        IInteractable own = Player.BindedInteractable!;
        InteractableObject other = FaceAPerson();

        // The key that gives a body back is pressed while the player is still in their own;
        // nothing may change.
        _game.Press(Key.L);
        Assert.Same(own, Player.BindedInteractable);
        Assert.False(_game.Sees("My body"));

        _game.Press(Key.P);
        Assert.Same(other, Player.BindedInteractable);
        Assert.True(_game.Sees("My body"));
        // The body left behind must let go of the person it was looking at.
        Assert.Null(own.GetInteractive<ICharacter>()!.RagdollCharacterController.LookTarget);

        _game.Press(Key.L);
        Assert.Same(own, Player.BindedInteractable);
        Assert.Null(other.GetInteractive<IMindController>()!.OtherMindController);
    }

    [Fact]
    public void TheDeathOfABodyIsToldOnceAndItsLossReturnsThePlayer()
    {
        IInteractable own = Player.BindedInteractable!;
        InteractableObject other = FaceAPerson();
        int deaths = 0;
        // Counts through both the death and the later destruction of the body. The total has to
        // stay at 1, so the loss may not be told as a second death.
        Player.ControlledInteractableDead += () => deaths++;
        _game.Press(Key.P);

        other.GetInteractive<IHealth>()!.EndHealth();
        _game.RunFrames(5);
        // Death alone is not what the return is tied to here; the player is checked only after the
        // body itself is gone.
        other.Destroy();
        _game.RunFrames(3);

        Assert.Equal(1, deaths);
        Assert.Same(own, Player.BindedInteractable);
    }

    [Fact]
    public void ThrowingAtAPersonDoesNotTakeTheirMind()
    {
        IInteractable own = Player.BindedInteractable!;
        // With a pin in hand, the key that takes a mind in the tests above must leave the player
        // in their own body.
        _game.OlderPerson.Grab(_game.SpawnProp(OlderProps.BowlingPin, Vector3.Zero).GetInteractive<Game.InteractiveSystem.IGrabbable>());
        FaceAPerson();

        _game.Press(Key.P);

        Assert.Same(own, Player.BindedInteractable);
    }

    [Fact]
    public void ASeatIsEnteredAndOffersOnlyTheModulesItHas()
    {
        InteractableObject crate = _game.SpawnProp(OlderProps.Crate, Player.Root.PointToWorld(new Vector3(0.4f, 0f, 2f)));
        // The crate becomes a seat only through this capability, which is initialised with the
        // crate before it is added to it.
        var seat = new RopeSeat { TPPSetup = new ObserveSetup(ObserveMode.TPP, crate.Root) };
        seat.Init(crate);
        crate.AddInteractive(seat);
        ICharacter person = _game.OlderPerson;
        // The key acts on what the detector has found, so the test waits until the crate is the
        // nearest object.
        _game.RunUntil(() => Player.PlayerDetector.NearestObject == crate);

        _game.Press(Key.F);
        Assert.Same(person, seat.CurentDriver);
        Assert.Same(crate, Player.BindedInteractable);

        // A view that is applied again must not answer twice.
        Player.BindInteractable(crate);
        _game.RunFrames(2);
        _game.Press(Key.R);
        _game.Press(Key.T);
        // Two keys were pressed, but the seat has only ropes, so one entry is allowed. A second
        // entry would mean that binding twice had left two listeners, or that a missing module was
        // called.
        Assert.Equal(["ropes"], seat.Toggled);
        Assert.False(_game.Sees("Hovers") || _game.Sees("Punch"));
    }

    [Fact]
    public void WhatAnOpenerHidesStaysHiddenAfterARebinding()
    {
        IUIService windows = _game.Service<IUIService>();
        // The window is opened afresh with the hiding option, and since the opening is not
        // awaited, the test waits for one of its labels.
        windows.CloseWindow<UIPlayerWindow>();
        windows.OpenWindow<UIPlayerWindow>(PlayerWindowParameters.HideCameraModeChangeViewButton).Unawaited();
        _game.WaitFor("Punch");

        // Binds the same body again, which refreshes the window without a change of who is
        // controlled.
        Player.BindInteractable(Player.BindedInteractable);
        _game.RunFrames(2);

        Assert.False(_game.Sees("View"));
        // Shows that the window still lists its actions, so the missing "View" is not just the
        // sign of an empty window.
        Assert.True(_game.Sees("Ragdoll"));
    }

    [Fact]
    public void ABalloonLoosensAPersonOnlyWhileItIsTied()
    {
        RagdollCharacterController person = _game.OlderPerson.RagdollCharacterController;
        Balloon balloon = _game.SpawnProp(OlderProps.Balloon, person.TargetRoot.Position + Vector3.Up * 2.5f).GetInteractive<Balloon>()!;

        balloon.AttachTo(person.Puppet.Muscles[0].Body);
        Assert.True(person.Puppet.PinWeight < 1f);

        balloon.Detach();
        // The second call must do nothing. If it gave back the loosened weight again, the pin
        // weight would not end at 1.
        balloon.Detach();
        Assert.Equal(1f, person.Puppet.PinWeight, 0.001f);
    }

    /// <summary>
    /// Creates a person 2 ahead and 0.4 to the side, and waits for both the creation and the
    /// player's detector. It returns what the detector holds, since that is what the keys will act
    /// on.
    /// </summary>
    private InteractableObject FaceAPerson()
    {
        Task<InteractableObject> arrival = _game.Service<EntitiesFactory>().CreateCharacter(
            EntitiesFactory.PlayerId, Player.Root.PointToWorld(new Vector3(0.4f, 0f, 2f)), Quaternion.Identity,
            spawnDefaultGrabObject: false);
        _game.RunUntil(() => arrival.IsCompleted && Player.PlayerDetector.NearestObject is not null);
        return (InteractableObject)Player.PlayerDetector.NearestObject!;
    }

    /// <summary>
    /// The flags offer ropes only, yet the toggles for the other modules log as well, so a wrong
    /// call shows up in `Toggled`.
    /// </summary>
    private sealed class RopeSeat : Capability, IChair
    {
        /// <summary>
        /// The accessors are empty: listeners are accepted and dropped, and the event never fires.
        /// </summary>
        public event Action<IDriver>? DriverOut { add { } remove { } }

        public List<string> Toggled { get; } = [];
        public override string Name => "SEAT";
        /// <summary>
        /// Both views use one setup, so a test has to supply only the third-person one.
        /// </summary>
        public ObserveSetup FPPSetup => TPPSetup;
        public required ObserveSetup TPPSetup { get; init; }
        public float MoveInput { get; set; }
        public float TurnInput { get; set; }
        public bool HasDriver => CurentDriver is not null;
        public IDriver? CurentDriver { get; private set; }
        public bool HasRopes => true;
        public bool HasHovers => false;
        public bool HasTurbines => false;
        public bool HasSaws => false;
        public bool HasPropellers => false;
        public bool HasTurnChains => false;
        public bool HasBendChains => false;
        public bool HasExpandChains => false;

        public void PutDriver(IDriver driver) => CurentDriver = driver;
        /// <summary>
        /// Clears the seat whichever driver is named, null included.
        /// </summary>
        public void OutDriver(IDriver? driver) => CurentDriver = null;
        public void ToggleRopes() => Toggled.Add("ropes");
        public void ToggleHovers() => Toggled.Add("hovers");
        public void ToggleTurbines() => Toggled.Add("turbines");
        public void ToggleSaws() => Toggled.Add("saws");
        public void TogglePropellers() => Toggled.Add("propellers");
        public void ToggleTurnChain() => Toggled.Add("turn");
        public void ToggleBendChain() => Toggled.Add("bend");
        public void ToggleExpandChain() => Toggled.Add("expand");
    }
}
