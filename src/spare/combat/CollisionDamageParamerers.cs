/// <summary>The harm that a collision does. Nothing uses it.</summary>
public sealed class CollisionDamageParamerers : DamageParameters
{
    [Authored] internal float _minMagnitude = 5f;

    public float MinMagnitude => _minMagnitude;
}
