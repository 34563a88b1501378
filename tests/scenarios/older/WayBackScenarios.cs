/*
 * Follows the player's control as it moves between bodies, vehicles and the free camera, with
 * Bound as the measure of who is controlled now. Reach walks up to a target, TakeOver builds on it
 * to borrow a mind, Fly makes a round trip through the free camera and Respawn asks for a new
 * body. These helpers wait or assert for themselves, so a failed step stops the test where it
 * happens.
 */
namespace Tarnwick.Scenarios;

using Game.InteractiveSystem;
using Tarnwick.Data.Older;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Engine.Input;

/// <summary>Whatever becomes of what the older player controls, there is a way back into a body.</summary>
public sealed class WayBackScenarios : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so each has a game of its own, which
    /// Dispose ends.
    /// </summary>
    private readonly PlayedGame _game = PlayedGame.StartAt("older-plane");

    private IInteractable? Bound => _game.OlderPlayer.BindedInteractable;

    public void Dispose() => _game.Dispose();

    [Scenario("older-walker")]
    public void AChainOfBorrowedMindsIsGivenBackOneByOne()
    {
        IInteractable own = Bound!;
        IInteractable dummy = TakeOver(_game.SpawnCharacter(OlderCharacters.Dummy, Ahead(2f)).Interactable);
        IInteractable walker = TakeOver(_game.SpawnProp(Automatons.Walker, Ahead(4f)));
        _game.Hold(Key.W, seconds: 0.6f);
        _game.Picture("borrowed");
        // L is pressed while the free camera is on and must not give the walker back.
        Fly(() => _game.Press(Key.L));
        Assert.Same(walker, Bound);

        // Going back undoes one link only: from the walker to the dummy, not straight to the
        // player's own body.
        _game.Click("My body");
        Assert.Same(dummy, Bound);
        TakeOver(own);
        _game.Press(Key.L);

        Assert.Same(own, Bound);
        Assert.All([own, dummy, walker], entity => Assert.Null(entity.GetInteractive<IMindController>()!.OtherMindController));
    }

    [Fact]
    public void ADriverWhoIsThrownOutBehindTheFreeCameraIsReturnedTo()
    {
        IInteractable own = Bound!;
        InteractableObject taxi = _game.SpawnVehicle(OlderVehicles.Taxi, Ahead(5f), yaw: 90f);
        _game.GetInto(taxi);
        // A flight in which nothing happens leaves the player bound to the taxi, so the change
        // after the next flight is due to the driver being knocked out.
        Fly(() => { });
        Assert.Same(taxi, Bound);

        Fly(taxi.GetInteractive<Vehicle>()!.KnockOutDriver);

        Assert.Same(own, Bound);
    }

    [Fact]
    public void RespawningGivesABodyToAPlayerInASeatAndToOneWhoHasNone()
    {
        IInteractable first = Bound!;
        InteractableObject taxi = _game.SpawnVehicle(OlderVehicles.Taxi, Ahead(5f), yaw: 90f);
        _game.GetInto(taxi);
        Respawn();
        Assert.False(first.IsAlive());
        Assert.Null(taxi.GetInteractive<IVehicle>()!.CurrentDriver);
        taxi.Destroy();

        InteractableObject hole = _game.SpawnProp(OlderHazards.BlackHole, Ahead(2f));
        // The hole takes the body away and leaves the player bound to nothing, the second case to
        // respawn from.
        _game.RunUntil(() => Bound is null, seconds: 15f);
        hole.Destroy();
        Fly(() => { });
        Assert.Null(Bound);
        Respawn();
    }

    [Fact]
    public void TheKeysOfWhatABodyCannotDoAreIgnored()
    {
        IInteractable zombie = TakeOver(_game.SpawnCharacter(OlderCharacters.Zombie, Ahead(2f)).Interactable);
        InteractableObject rifle = _game.SpawnProp(OlderWeapons.Rifle, Ahead(3.5f));
        Reach(rifle);
        _game.Press(Key.G);
        Assert.False(_game.OlderPerson.HasGrabbable);
        // With the rifle gone, it cannot be the nearest object when the taxi is approached.
        rifle.Destroy();

        _game.Approach(_game.SpawnVehicle(OlderVehicles.Taxi, Ahead(7f), yaw: 90f));
        _game.Press(Key.F);
        Assert.Same(zombie, Bound);
    }

    /// <summary>
    /// Measured from the player's root as it stands at the moment of the call, so the spot depends
    /// on where earlier steps have left the player.
    /// </summary>
    private Vector3 Ahead(float metres) => _game.OlderPlayer.Root.PointToWorld(new Vector3(0.4f, 0.1f, metres));

    private void Reach(IInteractable entity)
    {
        // Aims afresh before each 0.1 s step, for at most 20 steps or 2 s of walking; the
        // assertion after the loop catches running out of tries.
        for (int tries = 0; tries < 20 && _game.OlderPlayer.PlayerDetector.NearestObject != entity; tries++)
        {
            _game.LookAt(entity.Place.Position + Vector3.Up * 0.5f);
            _game.Hold(Key.W, seconds: 0.1f);
        }

        Assert.Same(entity, _game.OlderPlayer.PlayerDetector.NearestObject);
    }

    private IInteractable TakeOver(IInteractable entity)
    {
        Reach(entity);
        _game.Press(Key.P);
        Assert.Same(entity, Bound);
        return entity;
    }

    /// <summary>
    /// The action runs while the camera is flying. Each press of Tab is followed by a wait for text
    /// of the mode it leads to, so nothing acts halfway through a switch.
    /// </summary>
    private void Fly(Action meanwhile)
    {
        _game.Press(Key.Tab);
        _game.WaitFor("Move tool");
        meanwhile();
        _game.Run(0.3f);
        _game.Press(Key.Tab);
        _game.WaitFor("Respawn");
        _game.RunFrames(3);
    }

    private void Respawn()
    {
        IInteractable? before = _game.OlderPlayer.OwnBody;
        _game.Press(Key.Equals);
        // The new body must differ from the old one and be both owned and bound; with no body
        // before, any owned and bound one will do.
        _game.RunUntil(() => Bound is { } body && body != before && body == _game.OlderPlayer.OwnBody);
    }
}
