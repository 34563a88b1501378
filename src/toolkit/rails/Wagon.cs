/*
 * Couples a wagon on top of the steering in its base class. Each physics step drives the wagon,
 * then seeks a leader if it has none, or else checks that both are on rails and close enough.
 * Leader here and Follower on the other vehicle are set and cleared together.
 */
namespace Tarnwick.Toolkit.Rails;

using Tarnwick.Engine.Physics;

/// <summary>Couples itself to the rail vehicle that it touches in front, and follows it until either leaves the rails.</summary>
public sealed class Wagon : RailVehicle
{
    private const float CouplingReach = 1f;
    private const float BreakingGap = 3f;
    private const float CouplingStiffness = 5f;

    private readonly Collider[] _nearCoupler = new Collider[16];

    private bool _wasCoupled;

    /// <summary>Off for a wagon that stays loose once it has come loose.</summary>
    public bool Recouples { get; set; } = true;

    public RailVehicle? Leader { get => field.IfAlive(); private set; }

    public void Disconnect()
    {
        Leader?.Follower = null;
        Leader = null;
    }

    protected override void EachPhysicsStep()
    {
        // Goes first, as it refreshes IsOnRails, which the coupling checks below read.
        base.EachPhysicsStep();
        if (Leader is not { } leader)
            TryCouple();
        else if (!IsOnRails || !leader.IsOnRails || Vector3.Distance(leader.RearCoupler, FrontCoupler) > BreakingGap)
            Disconnect();
    }

    /// <summary>
    /// The gap is closed through speed: trailing by 0.2 m adds 1 m/s to the leader's speed, and
    /// overlapping takes some off.
    /// </summary>
    protected override float NextSpeed(float step) => Leader is { } leader
        ? leader.Speed + Vector3.Dot(leader.RearCoupler - FrontCoupler, Transform.Forward) * CouplingStiffness
        : base.NextSpeed(step);

    private void TryCouple()
    {
        if (!IsOnRails || !IsCouplingEnabled || (_wasCoupled && !Recouples))
            return;

        foreach (Collider near in _nearCoupler.AsSpan(0, Overlap.Sphere(FrontCoupler + Vector3.Up, CouplingReach, _nearCoupler)))
        {
            // The sphere is centred above the coupler, so the distance between the couplers
            // themselves is tested too.
            if (near.Body?.Get<RailVehicle>() is { IsOnRails: true, IsCouplingEnabled: true, Follower: null } other
                && Vector3.Distance(other.RearCoupler, FrontCoupler) < CouplingReach)
            {
                (Leader, other.Follower, _wasCoupled) = (other, this, true);
                return;
            }
        }
    }
}
