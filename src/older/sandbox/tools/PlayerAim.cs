/// <summary>Where the older player points.</summary>
internal static class PlayerAim
{
    /// <summary>From whatever the player controls, the way that the camera looks.</summary>
    public static Ray Aim(this IPlayer player) =>
        new((player.BindedInteractable.IfAlive()?.Place ?? player.Root).Position, player.PlayerCamera.Camera.Transform.Forward);
}
