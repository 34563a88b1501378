namespace Tarnwick.Testing;

using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Engine.Input;

public sealed partial class PlayedGame
{
    /// <summary>Puts the player beside a vehicle, and gets in with the key.</summary>
    public void Board(Vehicle vehicle)
    {
        Player.RagdollAnimator.Teleport(vehicle.DriverSetup.ExitPoint.Position, vehicle.Transform.Rotation);
        Run(0.7f);
        Press(Key.G);
        RunUntil(() => Controlled == vehicle, seconds: 2f);
        Run(0.5f);
    }
}
