namespace Tarnwick.Toolkit.Puppets;

/// <summary>
/// Drops a puppet and has it struggle all the way down, and for as long as it is swung about. Once it lies, the balance behaviour has
/// it back and decides about getting up.
/// </summary>
public sealed class FallBehaviour : PuppetBehaviour
{
    private float _fallingFor;

    /// <summary>The share of their strength with which the muscles act out the animation.</summary>
    public float Tone { get; set; } = 0.35f;

    public float LeastSeconds { get; set; } = 0.6f;

    /// <summary>The fall is over when the hips are near the ground and slower than this.</summary>
    public float LandedSpeed { get; set; } = 1f;

    public override void Activate()
    {
        if (Puppet.Balance is not { } balance)
            throw new InvalidOperationException("A fall needs a balance behaviour as the puppet's first.");

        _fallingFor = 0f;
        balance.Unpin();
        base.Activate();
    }

    protected internal override void Step(float step)
    {
        _fallingFor += step;
        Puppet.Loosen();
        if (Puppet.Balance is { State: BalanceState.Unpinned } balance && !Puppet.IsDead && !HasLanded(balance))
            balance.SetTone(Tone);
        else
            Puppet.Leader = null;
    }

    protected internal override void BeforeReading() => Puppet.Balance?.BeforeReading();

    private bool HasLanded(BalanceBehaviour balance) =>
        _fallingFor > LeastSeconds && Puppet.Hips.Body.Velocity.Length() < LandedSpeed && balance.FindGround(out _);
}
