/*
 * Fire starts a routine that waits a random interval before each shell and drops it from above the
 * target. Each shell is a plain body with a collider and a Bullet_Control_Unit, which is handed
 * the damage and explosion settings.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;

/// <summary>Drops a barrage of bursting shells around a target.</summary>
public sealed class Artillery_Fire_Unit : Component
{
    public float Interval_Min = 0.1f;
    public float Interval_Max = 0.5f;
    public float Radius = 256f;
    public float Height = 64f;
    public float Mass = 20f;
    public float Life_Time = 10f;
    public float Attack_Point = 100f;
    public float Explosion_Force = 100_000f;
    public float Explosion_Radius = 32f;
    public SceneObject? Explosion_Object;

    private bool isFiring;

    /// <summary>One shell more than the count falls. Ignored during a barrage.</summary>
    public void Fire(Transform target, int totalShellCount)
    {
        // Aims at the first body found under the target, if there is one, and otherwise at the
        // target itself.
        if (!isFiring)
            StartRoutine(Barrage(target.GetInChildren<Body>()?.Transform ?? target, totalShellCount));
    }

    private IEnumerator<Wait> Barrage(Transform target, int totalShellCount)
    {
        isFiring = true;
        Vector3 firstPosition = target.Position;
        // A count of 10 drops 11 shells, which takes 1.1 to 5.5 seconds at the default intervals.
        for (int count = 0; count <= totalShellCount; count++)
        {
            yield return Wait.Seconds(Chance.Range(Interval_Min, Interval_Max));
            // The aim follows a moving target. Once the target is gone, the rest fall around where
            // it stood at the start.
            Drop((target.IfAlive()?.Position ?? firstPosition) + new Vector3(Scatter(), Height, Scatter()));
        }

        isFiring = false;
    }

    /// <summary>
    /// Gives -Radius to Radius, more often near the middle. X and Z are drawn separately, so a
    /// radius of 256 can put a shell up to 362 away, in a corner.
    /// </summary>
    private float Scatter() => Chance.Range(0f, Radius) * Chance.OnUnitCircle.X;

    private void Drop(Vector3 position)
    {
        var shell = new SceneObject("Artillery_Shell") { Tag = Wrecks.Tag, Layer = LayerUtility.TankBulletLayer };
        shell.Transform.Position = position;
        shell.Add(new Body { Mass = Mass });
        shell.Add(new SphereCollider());
        shell.Add(new Bullet_Control_Unit
        {
            Type = Bullet_Control_Unit.HighExplosive,
            Explosion_Object = Explosion_Object,
            Life_Time = Life_Time,
            Attack_Point = Attack_Point,
            Explosion_Force = Explosion_Force,
            Explosion_Radius = Explosion_Radius,
        });
    }
}
