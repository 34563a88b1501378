namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using CodeBase.Gameplay.GameplayControllers;
using Tarnwick.Engine.Rendering;

/// <summary>Flies the free camera. The camera itself is switched by whoever owns the body.</summary>
public sealed class SandboxController : EntityController<SandboxInteractable>
{
    protected override void TakeOver() => Log.Info($"Sandbox Controller constructed {Entity}");

    protected override void Steer()
    {
        InputData.SandboxInteractableActions actions = Input.SandboxInteractable;
        Vector2 move = actions.Move.Vector;
        Entity.MoveToDirection(Camera.Main!.Transform.DirectionToWorld(new Vector3(move.X, 0f, move.Y)), boost: actions.Boost.Value > 0f);
        Entity.Lift(actions.Lift.Value);
    }
}
