namespace Game.ExplodeableSystem;

/// <summary>Takes all strength from the ragdolls that the blast reaches, however faintly.</summary>
public sealed class ExplodeRagdollRelaxer : ExplosionReactor
{
    public override string Name => "RELAX RAGDOLL";

    public override void ExplodedReact(ExplosionData explosion)
    {
        foreach (ExplosionContact contact in explosion.ExplosionContacts)
            contact.Rigidbody.IfAlive()?.Get<IRelaxable>()?.Relax(new RelaxInfo(0f));
    }
}
