using Tarnwick.Toolkit.Puppets;

/// <summary>Lets what relaxes a ragdoll tell on a puppet's muscle too. With no strength left, the puppet falls.</summary>
public sealed class RelaxMuscle : Component, IRelaxable
{
    private const float FullUnpin = 100f;

    public void Relax(RelaxInfo relaxInfo)
    {
        Muscle muscle = Require<Muscle>();
        if (relaxInfo.RelaxValue <= 0f)
            PuppetBlows.TryFell(muscle.Body);
        else
            muscle.Hit((1f - relaxInfo.RelaxValue) * FullUnpin, Vector3.Zero, muscle.Body.Position);
    }
}
