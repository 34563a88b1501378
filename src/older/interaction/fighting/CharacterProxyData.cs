namespace Game.Character;

using Game.InteractiveSystem;

/// <summary>What a character's mind needs to know: who hurt it last, and who is nearest.</summary>
public sealed class CharacterProxyData : Component
{
    [Authored] internal CharacterDamageSystem _damageSystem = null!;
    [Authored] internal TargetCollector _targetsCollector = null!;

    public Transform? LastDamageSender => _damageSystem.LastDamageSender;

    public Transform? NearestTarget => _targetsCollector.NearestObject?.TargetRoot;
}
