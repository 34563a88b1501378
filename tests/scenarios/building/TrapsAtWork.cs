namespace Tarnwick.Scenarios;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Building;
using Tarnwick.Data.Characters;

public sealed class TrapsAtWork
{
    private static readonly Vector3 Site = new(0f, 0f, -30f);

    [Scenario("traps")]
    public void EveryTrapDoesItsJobOnAPerson()
    {
        using var game = PlayedGame.StartIn();
        Humanoid thrown = Victim(game, Traps.JumpPad, -9f, Vector3.Up * 0.25f);
        Humanoid blown = Victim(game, Traps.Ventilation, -5.5f, Vector3.Up * 0.25f);
        Humanoid wrapped = Victim(game, Traps.BubbleTrap, -2f, Vector3.Up * 0.25f);
        Humanoid lifted = Victim(game, Traps.Bollard, 1f, Vector3.Up * 1.4f);
        Humanoid sawn = Victim(game, Traps.Saw, 4f, Vector3.Up * 1.6f);
        Humanoid smashed = Victim(game, Traps.Mace, 9f, Vector3.Back * TrapShapes.MaceReach);
        game.Watch(Site + new Vector3(0f, 5f, -14f), Site + Vector3.Up * 2f);
        game.Picture("at-work");

        Dictionary<Humanoid, float> highest = new[] { thrown, blown, wrapped, lifted }.ToDictionary(person => person, _ => 0f);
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

    [Scenario("scaling-gates")]
    public void AGateChangesWhoeverStandsInItByOneSize()
    {
        using var game = PlayedGame.StartIn();
        Humanoid grown = Victim(game, Traps.GrowingGate, -3.5f, Vector3.Zero);
        Humanoid shrunk = Victim(game, Traps.ShrinkingGate, 3.5f, Vector3.Zero);
        game.Watch(Site + new Vector3(3f, 4f, -12f), Site + Vector3.Up * 2.5f);
        game.Picture("resized");
        Assert.Equal((HumanoidSize.Giant, HumanoidSize.Gnome), (grown.Size, shrunk.Size));

        game.Spawn(Traps.GrowingGate, shrunk.Transform.Position);
        game.Run(1f);
        Assert.Equal(HumanoidSize.Normal, shrunk.Size);
    }

    private static Humanoid Victim(PlayedGame game, BuildEntity trap, float x, Vector3 offset)
    {
        Vector3 place = Site + Vector3.Right * x;
        Humanoid person = game.Spawn<Humanoid>(CharactersContent.Citizen, place + offset, yaw: 180f);
        game.Spawn(trap, place);
        return person;
    }
}
