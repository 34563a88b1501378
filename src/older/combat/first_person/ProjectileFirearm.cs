/*
 * Shoots by copying a projectile template at the muzzle, facing it towards the aim point and
 * giving it one push along its own forward axis.
 */
using Tarnwick.Engine.Physics;

/// <summary>Launches a projectile from its muzzle towards what is under the crosshair.</summary>
public sealed class ProjectileFirearm : Firearm
{
    [Authored] internal SceneObject _projectile = null!;
    [Authored] internal ForceParameters _projectileForce = null!;
    [Authored] internal LayerMask _layerMask;

    protected override void Fire(Pose muzzle, Ray aim)
    {
        // The aim ray may start at the camera instead of the muzzle, so the shot needs a point to
        // converge on; a miss takes the one 100 units along the ray.
        Vector3 target = Cast.Ray(aim.Origin, aim.Direction, out RayHit hit, Range, _layerMask, Triggers.Ignore)
            ? hit.Point
            : aim.Origin + aim.Direction * Range;
        SceneObject projectile = _projectile.Instantiate(muzzle.Position, Quaternion.Looking(target - muzzle.Position));
        projectile.SetActive(true);
        if (projectile.Get<Body>() is not { } body)
            return;

        body.AddForce(projectile.Transform.Forward * _projectileForce.Force, _projectileForce.ForceMode);
        NotifyAboutShot(new ProjectileShot(this, projectile, muzzle.Rotation * Vector3.Forward));
    }
}
