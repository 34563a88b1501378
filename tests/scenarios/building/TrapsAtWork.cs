/*
 * Sets people and building pieces against traps and checks the outcome on ragdolls, sizes and
 * demolished parts. Victim spawns a trap and then a person placed relative to it, and the traps
 * act while the game runs. Most cases play at one shared site; the awning case needs the streets
 * of "Town". Peaks are collected frame by frame, while lasting effects such as death or severed
 * bones are read at the end.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.Entities.Props;
using CodeBase.Gameplay.Entities.Traps;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Building;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Props;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;

public sealed class TrapsAtWork
{
    private static readonly Vector3 Site = new(0f, 0f, -30f);

    [Scenario("traps")]
    public void EveryTrapDoesItsJobOnAPerson()
    {
        using var game = PlayedGame.StartIn();
        // The height offsets start these people above the trap's origin, while the mace's victim
        // stands on the ground at the distance of its reach.
        Humanoid thrown = Victim(game, Traps.JumpPad, -9f, Vector3.Up * 0.25f);
        Humanoid blown = Victim(game, Traps.Ventilation, -5.5f, Vector3.Up * 0.25f);
        Humanoid wrapped = Victim(game, Traps.BubbleTrap, -2f, Vector3.Up * 0.25f);
        Humanoid lifted = Victim(game, Traps.Bollard, 1f, Vector3.Up * 1.4f);
        Humanoid sawn = Victim(game, Traps.Saw, 4f, Vector3.Up * 1.6f);
        Humanoid smashed = Victim(game, Traps.Mace, 9f, Vector3.Back * TrapShapes.MaceReach);
        game.Watch(Site + new Vector3(0f, 5f, -14f), Site + Vector3.Up * 2f);
        game.Picture("at-work");

        Dictionary<Humanoid, float> highest = new[] { thrown, blown, wrapped, lifted }.ToDictionary(person => person, _ => 0f);
        // People come down again, so a height read at the end would miss the throw. The highest
        // position of the ragdoll's anchor is kept over 300 frames instead.
        for (int frame = 0; frame < 300; frame++)
        {
            game.RunFrames();
            foreach (Humanoid person in highest.Keys)
                highest[person] = MathF.Max(highest[person], person.RagdollAnimator.Anchor.Body.Position.Y);
        }

        game.Picture("afterwards");
        Assert.InRange(highest[thrown], 8f, 20f);
        Assert.InRange(highest[blown], 6f, 20f);
        Assert.InRange(highest[wrapped], 3f, 200f);
        Assert.InRange(highest[lifted], 2f, 10f);
        Assert.Contains(sawn.RagdollAnimator.Bones, bone => bone.IsSevered);
        Assert.True(smashed.IsDead && smashed.RagdollAnimator.Bones.Exists(bone => bone.IsSevered));
    }

    [Fact]
    public void TheSawSoundsWheneverItStandsAndTheMaceStrikesWithItsArm()
    {
        using var game = PlayedGame.StartIn();
        CircularSawTrap saw = game.Spawn<CircularSawTrap>(Traps.Saw, Site);
        // At 0.65 this person stands close to the mace's pivot, where the arm passes.
        Humanoid close = Victim(game, Traps.Mace, 9f, Vector3.Back * 0.65f);
        Assert.True(saw._source.IsPlaying);

        saw.Demolish(withExplode: false);
        game.Run(1f);
        saw.Restore();
        // No frame has run since Restore, so the sound must start within that call, just as it
        // must after spawning.
        Assert.True(saw._source.IsPlaying);
        Assert.True(close.IsDead);
    }

    [Fact]
    public void TheMaceThrowsAGiantOnceForAllTheLimbsThatItMeets()
    {
        using var game = PlayedGame.StartIn();
        Humanoid giant = Victim(game, Traps.Mace, 0f, Vector3.Back * TrapShapes.MaceReach);
        giant.SetSize(HumanoidSize.Giant);
        game.Run(4f);
        Assert.True(giant.IsDead);
        // The upper limit matters here: a push given again for each limb that the mace meets would
        // add up and carry the giant much further.
        Assert.InRange(Vector3.Distance(giant.RagdollAnimator.Anchor.Body.Position, Site), 3f, 20f);
    }

    [Theory]
    [InlineData(-56f, 18f)]
    [InlineData(-45f, -37.5f)]
    [InlineData(-37.5f, -12f)]
    public void WhoeverGrowsUnderAnAwningStandsInTheStreetAndNotInTheHouse(float x, float z)
    {
        using var game = PlayedGame.StartIn("Town");
        Humanoid person = game.Spawn<Humanoid>(CharactersContent.Citizen, new Vector3(x, 0f, z));
        game.Run(0.3f);
        // Makes sure that the case begins under a roof; without this the final check could pass
        // for a person who was in the open all along.
        Assert.True(IsRoofed());

        game.Spawn(Traps.GrowingGate, person.Transform.Position);
        game.RunUntil(() => person.Size == HumanoidSize.Giant, seconds: 1f);
        game.Run(1f);
        Assert.False(IsRoofed());

        // The ray starts at a height of 60 and is 58 long, so it ends at 2 and cannot reach the
        // street. A hit means that something stands over the person. The position is read anew at
        // each call, so the second check follows wherever the person was moved.
        bool IsRoofed() => Cast.Ray(
            person.Transform.Position with { Y = 60f }, Vector3.Down, out _, 58f, LayerMask.Of(Layers.Default, Layers.Floor, Layers.Wall));
    }

    [Fact]
    public void ABlastTakesATrapDown()
    {
        using var game = PlayedGame.StartIn();
        BuildingPart[] traps =
            [game.Spawn<BuildingPart>(Traps.Saw, Site), game.Spawn<BuildingPart>(Traps.Mace, Site + Vector3.Forward * 3f)];
        // Halfway between the traps, which puts 1.5 units between the barrel and either of them.
        game.Spawn<ExplosiveBarrel>(Hazards.Barrel, Site + Vector3.Forward * 1.5f).Explode();
        game.RunUntil(() => traps.All(trap => trap.IsDemolished), seconds: 1f);
    }

    [Fact]
    public void WhatBreaksInTheWindIsLetGo()
    {
        using var game = PlayedGame.StartIn();
        game.Spawn(Traps.Ventilation, Site);
        BuildingPart mace = game.Spawn<BuildingPart>(Traps.Mace, Site + Vector3.Up * 0.3f);
        game.Run(0.2f);
        mace.Demolish(withExplode: false);
        // Nothing is asserted: the test passes if the ventilation can go on working after a piece
        // in its wind has been demolished.
        game.Run(0.2f);
    }

    [Fact]
    public void DeletingATrapByItsMovingPartDeletesAllOfIt()
    {
        using var game = PlayedGame.StartIn();
        InteractableObject bollard = game.Spawn(Traps.Bollard, Site);
        game.FlyTo(Site + new Vector3(0f, 6f, -1f), Site);
        game.Press(Key.Z);
        game.RunFrames(2);
        game.Press(Key.X);
        game.RunFrames(2);
        // Asked of the spawned object itself and not of the part under the view, so removing just
        // the moving part would fail.
        Assert.False(bollard.IsAlive());
    }

    [Scenario("scaling-gates")]
    public void EachPassageThroughAGateIsOneSize()
    {
        using var game = PlayedGame.StartIn();
        // The walker starts 30 units back and goes about 8 units for each gate, so the course of
        // four gates needs some 32 units of free ground.
        Humanoid walker = game.Become(CharactersContent.Citizen, Site + Vector3.Back * 30f);
        (BuildEntity Gate, HumanoidSize Size)[] course =
        [
            (Traps.GrowingGate, HumanoidSize.Giant), (Traps.ShrinkingGate, HumanoidSize.Normal),
            (Traps.ShrinkingGate, HumanoidSize.Gnome), (Traps.GrowingGate, HumanoidSize.Normal),
        ];
        foreach ((BuildEntity gate, HumanoidSize size) in course)
        {
            // Measured from where the walker now stands, so the next gate always lies ahead. The
            // sizes are steps, not fixed results: the shrinking gate makes a giant normal and a
            // normal person a gnome.
            Vector3 place = walker.Transform.Position + Vector3.Forward * 4f;
            game.Spawn(gate, place);
            game.WalkTo(place + Vector3.Forward * 4f);
            game.Picture($"{gate.Name}-to-{size}");
            Assert.Equal(size, walker.Size);
        }
    }

    private static Humanoid Victim(PlayedGame game, BuildEntity trap, float x, Vector3 offset)
    {
        Vector3 place = Site + Vector3.Right * x;
        game.Spawn(trap, place);
        return game.Spawn<Humanoid>(CharactersContent.Citizen, place + offset, yaw: 180f);
    }
}
