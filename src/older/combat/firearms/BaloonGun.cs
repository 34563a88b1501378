/*
 * Spawns a balloon at the hit point and ties it to the struck body. Land runs inside the shot,
 * before Shoted is raised, and Atached follows only once a balloon has been tied.
 */
using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>Ties a balloon to whatever body its ray meets.</summary>
public sealed class BaloonGun : RayGun
{
    [Authored] internal InteractableObject _balloon = null!;

    public event Action? Atached;

    public override string Name => "BALOON GUN";

    protected override Triggers Triggers => Triggers.Ignore;

    protected override void Land(ShotData shot)
    {
        // A miss, or scenery without a body, spawns nothing.
        if (shot.ShotBody is not { } body)
            return;

        InteractableObject entity = _balloon.Instantiate(shot.ShotPoint, Quaternion.Identity);
        entity.SceneObject.SetActive(true);
        if (!entity.TryGetInteractive(out Balloon? balloon))
            return;

        Log.Info($"Create Balloon {balloon}");
        balloon.AttachTo(body);
        Atached?.Invoke();
    }
}
