/// <summary>The harm that a weapon or a hazard does.</summary>
public class DamageParameters : Asset
{
    [Authored] internal float _damageCount;
    [Authored] internal DamageType _damageType;
    [Authored] internal List<DamageConsequence> _damageConsequences = [];

    public float DamageCount => _damageCount;

    public DamageType DamageType => _damageType;

    public IReadOnlyList<DamageConsequence> DamageConsequences => _damageConsequences;
}
