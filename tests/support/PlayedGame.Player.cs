namespace Tarnwick.Testing;

using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.Player.Controllers;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Input;

public sealed partial class PlayedGame
{
    public IInteractableObjectController? Controller => Service<PlayerManager>().CurrentInteractableObjectController;

    /// <summary>Whatever the player controls now.</summary>
    public IInteractable? Controlled => Controller?.Interactable;

    /// <summary>The player's own body, whether or not it is under control.</summary>
    public Humanoid Player =>
        Scene.FindTagged(IPlayerControl.PlayerTag)?.Get<Humanoid>() ?? throw new InvalidOperationException("The player has no body.");

    /// <summary>Where the player's feet are.</summary>
    public Vector3 PlayerPosition => PositionOf(Player);

    /// <summary>Where the player looks from.</summary>
    public Transform View => ViewSteering.View;

    public static Vector3 PositionOf(Humanoid person) => person.Animator.Transform.Position;

    /// <summary>Waits until something is under control and its HUD has captured the cursor.</summary>
    public void WaitForPlayer()
    {
        RunUntil(() => Controller is not null);
        RunFrames(3);
    }

    /// <summary>Binds the player to an entity without going through the tools.</summary>
    public void TakeControlOf(InteractableObject entity)
    {
        entity.TakeControl();
        RunFrames(3);
        Assert.Same(entity, Controlled);
    }

    /// <summary>A spot on the ground, so far ahead of the controlled person as the camera looks, and so far to the right.</summary>
    public Vector3 Ahead(float metres, float right = 0f) =>
        PositionOf(Controlled as Humanoid ?? Player) + Quaternion.FromAngles(0f, View.Angles.Y, 0f) * new Vector3(right, 0f, metres);

    /// <summary>Drops something beside the controlled person and takes it from the nearby list, which must hold nothing else.</summary>
    public InteractableObject PickUp(ResourceEntity descriptor)
    {
        InteractableObject item = Spawn(descriptor, Ahead(0.5f, right: 0.7f) + Vector3.Up * 0.3f);
        WaitFor(descriptor.Name.ToUpperInvariant());
        Press(Key.G);
        Run(0.6f);
        return item;
    }

    /// <summary>Moves the mouse until a point is in the middle of the screen.</summary>
    public void LookAt(Vector3 point)
    {
        // An orbiting camera moves as it turns, so one turn only comes close.
        for (int attempt = 0; attempt < 4; attempt++)
        {
            (Vector3 now, Vector3 wanted) = (View.Angles, Quaternion.Looking(point - View.Position).Angles);
            Look(Maths.DeltaAngle(now.Y, wanted.Y), Maths.DeltaAngle(now.X, wanted.X));
        }
    }

    /// <summary>Steers the controlled person with the mouse and W until it is near a spot.</summary>
    public void WalkTo(Vector3 spot, float within = 0.8f, float seconds = 15f)
    {
        var walker = (Humanoid)Controlled!;
        float deadline = Clock.RealTime + seconds;
        KeyDown(Key.W);
        while (Way().Length() > within)
        {
            Assert.True(Clock.RealTime < deadline, $"Stuck at {PositionOf(walker)} on the way to {spot}.");
            Look(Maths.DeltaAngle(View.Angles.Y, Quaternion.Looking(Way()).Angles.Y));
        }

        KeyUp(Key.W);
        Run(0.3f);

        Vector3 Way() => (spot - PositionOf(walker)) with { Y = 0f };
    }
}
