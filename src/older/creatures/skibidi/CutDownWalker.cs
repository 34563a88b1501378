namespace Game.WeaponSystem;

/// <summary>Wounds and fells a puppet character whose capsule was struck, which would otherwise keep a blade off its body.</summary>
public sealed class CutDownWalker : HitReactor
{
    [Authored] internal float _damage;

    public override string Name => "CUT DOWN WALKER";

    public override void ReactOnHit(HitData hitData)
    {
        if (hitData.Collider.IfAlive()?.GetInParents<RagdollCharacterController>() is not { IsBalanced: true } character)
            return;

        character.LoseBalanceByRagdoll();
        character.Puppet.Hips.Get<IDamageable>()?.TakeDamage(new Damage(_damage, DamageType.Cut, null));
    }
}
