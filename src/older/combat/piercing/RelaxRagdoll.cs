/// <summary>Slackens the pierced body.</summary>
public sealed class RelaxRagdoll : PierceReactor
{
    /// <summary>
    /// Handed on unchanged. RelaxMuscle fells the puppet at zero or less, while 0.75 gives its
    /// muscle a hit of 25.
    /// </summary>
    [Authored] internal float _relaxValue;

    public override string Name => "RELAX RAGDOLL";

    public override void ReactOnPierce(PierceData pierceData) =>
        pierceData.PiercedCollider.IfAlive()?.Get<IRelaxable>()?.Relax(new RelaxInfo(_relaxValue));
}
