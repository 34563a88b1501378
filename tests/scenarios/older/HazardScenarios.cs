/*
 * Puts crates and characters on or near traps, machines and vehicles, and checks where they end
 * up, what holds them and what is left of their health. The constructor waits until the loading
 * window is gone, and the tests then place things relative to Spot, run the game for a set time or
 * until a condition holds, and read the state. Effects are read from bodies, joints and
 * components, not from the pictures. WatchSpot and DropCrate serve the tests that share a camera
 * or drop crates on traps.
 */
namespace Tarnwick.Scenarios.Older;

using Game.InteractiveSystem;
using Tarnwick.Data.Older;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Painting;
using Tarnwick.Toolkit.Puppets;
using ResourceEntity = Game.Older.ResourceEntity;

public sealed class HazardScenarios : IDisposable
{
    private static readonly Vector3 Spot = new(6f, 0f, -30f);

    private readonly PlayedGame _game = PlayedGame.StartAt("older-plane");

    public HazardScenarios() => _game.RunUntil(() => Scene.Find<Game.Older.UILoadingWindow>() is null, seconds: 5f);

    public void Dispose() => _game.Dispose();

    [Scenario("older-traps")]
    public void EachTrapActsOnWhatIsDroppedOnIt()
    {
        WatchSpot();
        // The traps stand at X offsets of -7, -3.5, 0 and 4, with the spinner 5 further along Z,
        // so that all can be tried in one run without sharing a target.
        Body thrown = DropCrate(OlderHazards.JumpPad, x: -7f), carried = DropCrate(OlderHazards.Booster, x: -3.5f);
        Body impaled = DropCrate(OlderHazards.Spikes, x: 0f);
        _game.SpawnProp(OlderHazards.LaserGate, Spot + Vector3.Right * 4f);
        _game.SpawnProp(OlderHazards.Spinner, Spot + new Vector3(0f, 0f, 5f));
        RagdollCharacterController burnt = _game.SpawnCharacter(OlderCharacters.Dummy, Spot + Vector3.Right * 4f);
        // The spinner stands at 5, so this dummy is 1.3 beyond its centre.
        RagdollCharacterController punched = _game.SpawnCharacter(OlderCharacters.Dummy, Spot + new Vector3(0f, 0f, 6.3f));

        _game.Run(1.2f);
        _game.Picture("traps");
        // The crate was dropped from 1.2, so a height of at least 4 after 1.2 seconds can only
        // come from the pad. The upper bound catches a throw that is far too strong.
        Assert.InRange(thrown.Position.Y, 4f, 12f);
        Assert.True(carried.Position.Z > Spot.Z + 3f);
        // A joint to this very body shows that the crate is held, and does not merely rest on the
        // spikes.
        Assert.Same(impaled, Scene.Find<Spike>()!.Require<AxisJoint>().ConnectedBody);
        Assert.True(burnt._characterHealth.CurentHealth <= 0);
        Assert.True(punched._characterHealth.CurentHealth < 100);
    }

    [Fact]
    public void SpikesFellAndHoldWhoeverLandsOnThem()
    {
        InteractableObject bed = _game.SpawnProp(OlderHazards.Spikes, Spot);
        RagdollCharacterController person = _game.SpawnCharacter(OlderCharacters.Dummy, Spot + Vector3.Up);
        _game.Run(2f);
        Assert.False(person.IsBalanced);
        // A person is made of several bodies and any of them may be caught, so the joined body is
        // traced through its Muscle to the puppet. Joints that hold nothing give null and do not
        // match.
        Assert.Contains(bed.GetAllInChildren<AxisJoint>(), joint => joint.ConnectedBody?.Get<Muscle>()?.Puppet == person.Puppet);
    }

    [Scenario("older-black-hole")]
    public void ABlackHoleSwallowsAllButTheIndestructibleAndEatsItsTwin()
    {
        WatchSpot();
        BlackHole hole = _game.SpawnProp(OlderHazards.BlackHole, Spot).Require<BlackHole>();
        InteractableObject crate = _game.SpawnProp(OlderProps.Crate, Spot + Vector3.Left * 4f);
        InteractableObject anvil = _game.SpawnProp(OlderProps.Anvil, Spot + Vector3.Forward * 4f);
        // Added before the game runs on, so the hole has no frame in which to take an ordinary
        // anvil. It stands 4 away, as the crate does, so distance is not what spares it.
        anvil.AddInteractive(new Indestructible());
        RagdollCharacterController person = _game.SpawnCharacter(OlderCharacters.Dummy, Spot + Vector3.Right * 6f);
        _game.Run(0.8f);
        _game.Picture("pulling");
        _game.RunUntil(() => !crate.IsAlive() && !person.IsAlive(), seconds: 8f);
        Assert.True(anvil.IsAlive());

        // Taken after the crate and the person are gone, so that what they added is already in the
        // base value.
        float size = hole.Size;
        _game.SpawnProp(OlderHazards.BlackHole, Spot + Vector3.Right * 4f);
        _game.RunUntil(() => Scene.FindAll<BlackHole>().Count == 1, seconds: 6f);
        // Either hole may be the one that survives, so it is looked up again. A size of 2 before
        // the meeting must become 3.6 to 4.2.
        Assert.InRange(Scene.Find<BlackHole>()!.Size, size * 1.8f, size * 2.1f);
    }

    [Scenario("older-tornado")]
    public void ATornadoLiftsThingsAndPeople()
    {
        _game.Watch(Spot + new Vector3(6f, 6f, -26f), Spot + Vector3.Up * 9f);
        Body crate = _game.SpawnProp(OlderProps.Crate, Spot + Vector3.Left * 4f).Rigidbody!;
        // The hips stand for the whole person, whose limbs may whirl at other heights.
        Body hips = _game.SpawnCharacter(OlderCharacters.Dummy, Spot + Vector3.Right * 4f).GetInChildren<Puppet>()!.Hips.Body;
        _game.SpawnProp(OlderHazards.Tornado, Spot);
        _game.Run(2.5f);
        _game.Picture("whirling");
        // The lower bound proves the lift, and the upper one that nothing was flung out of the
        // whirl.
        Assert.InRange(crate.Position.Y, 3f, 30f);
        Assert.InRange(hips.Position.Y, 3f, 30f);
    }

    [Fact]
    public void MagnetsDrawThingsIn()
    {
        _game.SpawnProp(OlderHazards.BigMagnet, Spot);
        // The coil has to be switched on, while the big magnet is expected to pull without it.
        // They stand 20 apart, each with its own crate.
        _game.SpawnProp(OlderHazards.Coil, Spot + Vector3.Right * 20f).Require<DeviceSwitch>().Activate();
        Body first = _game.SpawnProp(OlderProps.Crate, Spot + new Vector3(0f, 0.5f, 5f)).Rigidbody!;
        Body second = _game.SpawnProp(OlderProps.Crate, Spot + new Vector3(20f, 0.5f, 5f)).Rigidbody!;
        // The crates start at Z -25 and must come below -28. The second wait begins when the first
        // ends, so the second crate has had that time as well.
        _game.RunUntil(() => first.Position.Z < Spot.Z + 2f, seconds: 2f);
        _game.RunUntil(() => second.Position.Z < Spot.Z + 2f, seconds: 2f);
    }

    [Fact]
    public void ASprayerPaintsWhoeverStandsBeforeIt()
    {
        DeviceSwitch valve = _game.SpawnProp(OlderHazards.PaintSprayer, Spot).Require<DeviceSwitch>();
        RagdollCharacterController model = _game.SpawnCharacter(OlderCharacters.Dummy, Spot + Vector3.Forward);
        _game.Run(0.2f);
        valve.Toggle();
        // No frame runs between the toggle and this check, so the first paint has to land within
        // the call itself.
        Assert.Contains(model.GetAllInChildren<PaintSurface>(), surface => surface.IsActive);
    }

    [Fact]
    public void ASpawnedCraneKeepsItsHookUpAndFreesItsOperatorWhenItIsRemoved()
    {
        // Kept before the crane is bound, to compare with whoever the player is bound to at the
        // end.
        ICharacter person = _game.OlderPerson;
        InteractableObject entity = _game.SpawnProp(OlderHazards.Crane, Spot, yaw: 90f);
        _game.OlderPlayer.BindInteractable(entity);
        _game.Run(1f);
        // With a yaw of 90 degrees the arm points along X, so the hook belongs at (17, 6.2, -30).
        Assert.InRange(Vector3.Distance(entity.Require<TowerCrane>().hook.Position, Spot + new Vector3(11f, 6.2f, 0f)), 0f, 0.5f);

        // The rope stops when the hook is down, so that winding it in lifts the hook at once.
        _game.Hold(Key.Q, seconds: 5f);
        Assert.InRange(entity.Require<TowerCrane>().hook.Position.Y, 1f, 1.4f);
        _game.Hold(Key.E, seconds: 0.6f);
        // From at most 1.4 the hook has to reach 2 in 0.6 seconds, which leaves no time to take up
        // slack rope.
        Assert.InRange(entity.Require<TowerCrane>().hook.Position.Y, 2f, 4f);
        entity.Destroy();
        _game.Run(0.2f);
        Assert.Same(person, _game.OlderPlayer.BindedInteractable?.GetInteractive<ICharacter>());
    }

    [Fact]
    public void AWalkwayHurriesOnlyThoseWhoAreOnIt()
    {
        InteractableObject walkway = _game.SpawnProp(OlderHazards.Walkway, Spot);
        MotorAnimation pace = _game.SpawnCharacter(OlderCharacters.Dummy, Spot + Vector3.Up * 0.1f).GetInChildren<MotorAnimation>()!;
        _game.Run(0.3f);
        Assert.InRange(pace.ForwardMultiplier, 1.9f, 2f);
        // The walkway goes while the dummy is on it, so nobody steps off, and the pace must still
        // return to 1.
        walkway.Destroy();
        _game.RunFrames(2);
        Assert.Equal(1f, pace.ForwardMultiplier);
    }

    [Scenario("older-dodgem")]
    public void ADodgemIsDrivenAndGivesItsDriverBackWhenTheLocationIsCleared()
    {
        ICharacter person = _game.OlderPerson;
        InteractableObject dodgem = _game.SpawnProp(OlderHazards.Dodgem, new Vector3(0f, 0.05f, 3f));
        _game.GetInto(dodgem);
        _game.Hold(Key.W, seconds: 1f);
        Assert.InRange(dodgem.Rigidbody!.Velocity.Z, 3f, 9f);
        _game.Watch(dodgem.Root.Position + new Vector3(3f, 2f, 4f), dodgem.Root.Position);
        _game.Picture("driving");

        _game.Service<LocationsService>().ClearLocation();
        _game.RunFrames(3);
        Assert.False(dodgem.IsAlive());
        // The person is looked up anew after the clearing, and must be the one who got in, not a
        // replacement.
        Assert.Same(person, _game.OlderPerson);
    }

    private void WatchSpot() => _game.Watch(Spot + new Vector3(3f, 4f, -10f), Spot + Vector3.Up * 2f);

    /// <summary>
    /// The trap comes first and the crate 1.2 above it at the same X, so that it falls on the trap.
    /// The body returned is the crate's, and the trap has to be looked up if a test needs it.
    /// </summary>
    private Body DropCrate(ResourceEntity trap, float x)
    {
        _game.SpawnProp(trap, Spot + Vector3.Right * x);
        return _game.SpawnProp(OlderProps.Crate, Spot + new Vector3(x, 1.2f, 0f)).Rigidbody!;
    }
}
