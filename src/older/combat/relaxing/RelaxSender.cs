/// <summary>Sits on a body part and passes requests to relax it on to whoever listens.</summary>
public sealed class RelaxSender : Component, IRelaxable
{
    public event Action<IRelaxable, RelaxInfo>? Relaxed;

    public void Relax(RelaxInfo relaxInfo) => Relaxed?.Invoke(this, relaxInfo);
}
