namespace Pelloran.Ironrut;

/// <summary>How much one turret takes, and how it ends.</summary>
public sealed class TurretDamageControlProp
{
    /// <summary>None, once the turret is destroyed.</summary>
    public Transform? turretBaseTransform;

    public float hitPoints;
    public float damageThreshold;
    public bool blowOff;
    public float mass;
    public SceneObject? destroyedEffect;
}
