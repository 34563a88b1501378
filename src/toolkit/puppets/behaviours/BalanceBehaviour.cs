namespace Tarnwick.Toolkit.Puppets;

using Tarnwick.Engine.Physics;

/// <summary>
/// Keeps a puppet on its feet while it can. Blows loosen the pins round the place they land, and the pins then tighten again; if the
/// hips lose theirs, or a loose limb strays too far, the puppet falls, lies for a while and gets up.
/// </summary>
public sealed partial class BalanceBehaviour : PuppetBehaviour
{
    /// <summary>What is left of a blow after each joint that it crosses.</summary>
    private const float Spread = 0.72f;

    /// <summary>How much more than their whole pin the hips can lose, as the legs catch them.</summary>
    private const float FellingShock = 1.5f;

    /// <summary>A standing body keeps this much of its pin at the hips and below, and of its strength everywhere.</summary>
    private const float LeastFooting = 0.55f, LeastTone = 0.3f;

    private const float UnpinPerImpulse = 1.6f;
    private const float HarmlessSpeed = 1.5f;
    private const float CalmSeconds = 0.6f;

    /// <summary>About what a puppet weighs. Whatever is lighter gives way itself, and a car hits only twice as hard as a person would.</summary>
    private const float OwnMass = 50f;

    /// <summary>Metres a second of stumbling for a blow that takes all of a muscle's pin.</summary>
    private const float StumblePerShock = 1.7f;

    private float _shock;
    private float _immunity;
    private float _calmFor;
    private Vector3 _velocity;
    private float _lastBumpTime = float.NegativeInfinity;
    private Body? _lastBumper;
    private bool _isLosingBalance;

    /// <summary>Raised with the velocity at which a blow that was withstood sends the character stumbling.</summary>
    public event Action<Vector3>? Staggered;

    /// <summary>Invoked while <see cref="State"/> still says what it was.</summary>
    public Callback LostBalance { get; set; } = new();

    /// <summary>Invoked when getting up is over.</summary>
    public Callback RegainedBalance { get; set; } = new();

    [field: Authored]
    public BalanceState State { get; private set; }

    /// <summary>The puppet's mode while nothing disturbs it: kinematic is cheap, active shows every weight that has been turned down.</summary>
    public PuppetMode RestingMode { get; set; } = PuppetMode.Kinematic;

    /// <summary>The unpin strength that takes all of a muscle's pin.</summary>
    public float Resistance { get; set; } = 100f;

    /// <summary>How far a muscle may stray from the animation before the puppet falls, at scale 1. A loose one may stray less.</summary>
    public float KnockOutDistance { get; set; } = 1f;

    /// <summary>Pin regained each second.</summary>
    public float RegainSpeed { get; set; } = 0.9f;

    public float GetUpResistanceFactor { get; set; } = 2f;

    public float GetUpKnockOutFactor { get; set; } = 2f;

    public float GetUpRegainFactor { get; set; } = 1.6f;

    private bool IsGettingUp => State == BalanceState.GettingUp;

    /// <summary>Shields the puppet from collisions, as while it lands a blow itself. 1 or more is a full shield; it wears off in a second.</summary>
    public void BoostImmunity(float immunity) => _immunity = MathF.Max(_immunity, Maths.Clamp01(immunity));

    /// <summary>Lets go of all pins. For a puppet that is down already, the wait to get up starts afresh.</summary>
    public void Unpin()
    {
        _downFor = _stillFor = 0f;
        if (State == BalanceState.Unpinned || _isLosingBalance)
            return;

        Puppet.Loosen();
        _isLosingBalance = true;
        LostBalance.Invoke();
        _isLosingBalance = false;
        State = BalanceState.Unpinned;
        BeginFall();
    }

    protected internal override void Step(float step)
    {
        _velocity = Puppet.RootVelocity;
        _immunity = MathF.Max(_immunity - step, 0f);
        if (State == BalanceState.Unpinned)
        {
            StepFallen(step);
            return;
        }

        _shock = MathF.Max(_shock - RegainSpeed * step, 0f);
        bool isCalm = TightenPins(step);
        if (Puppet.IsDead || HasStrayed())
            Unpin();
        else if (IsGettingUp)
            StepRising(step, isCalm);
        else
            ChooseMode(isCalm, step);
    }

    protected internal override void WhenHit(Muscle muscle, float unpin, Vector3 force) => Shake(muscle, unpin, force.Normalized);

    protected internal override void WhenBumped(Muscle muscle, in Contact contact)
    {
        if (State == BalanceState.Unpinned || contact.Body is not { } other || other.Get<Muscle>()?.Puppet == Puppet)
            return;

        // A limb that the animation moves would thrust itself into whatever it meets, with no mercy.
        Puppet.Loosen();
        _calmFor = 0f;

        // Only the other's own approach counts, so that walking into a crate is harmless; and only once, though it meets several limbs.
        // The collision has slowed a runner down by now, so it is the velocity from before that tells.
        float closing = Vector3.Dot(contact.RelativeVelocity, contact.Normal);
        float speed = MathF.Min(closing, closing + Vector3.Dot(_velocity, contact.Normal)) - HarmlessSpeed;

        // Something heavy stops the runner before the limbs meet it. It goes on as it came, so its speed tells what it brought.
        if (other.Mass > OwnMass)
            speed = MathF.Min(speed, other.Velocity.Length() - HarmlessSpeed);
        if (speed <= 0f || other.Velocity.Length() < HarmlessSpeed / 4f || (other == _lastBumper && Clock.Time < _lastBumpTime + CalmSeconds))
            return;

        (_lastBumper, _lastBumpTime) = (other, Clock.Time);
        float impulse = speed * other.Mass * OwnMass / (other.Mass + OwnMass) * (1f - _immunity);
        if (impulse > 0f)
            Bump(muscle, contact, impulse);
    }

    /// <summary>The body was posed, or shielded by its capsule, when it was hit, so the push is handed on here.</summary>
    private void Bump(Muscle muscle, in Contact contact, float impulse)
    {
        const float greatestJolt = 5f;
        Shake(muscle, impulse * UnpinPerImpulse, contact.Normal);
        float mass = 0f;
        foreach (Muscle part in Puppet.Muscles)
            mass += part.Body.Mass;

        foreach (Muscle part in Puppet.Muscles)
        {
            float jolt = MathF.Min(2f * impulse / mass, greatestJolt) * MathF.Pow(Spread, part.JointsTo(muscle));
            if (!part.IsSevered)
                part.Body.AddForce(contact.Normal * jolt, ForceKind.VelocityChange);
        }
    }

    private void Shake(Muscle struck, float unpin, Vector3 direction)
    {
        if (State == BalanceState.Unpinned || Puppet.Mode == PuppetMode.Disabled || unpin <= 0f)
            return;

        Puppet.Loosen();
        _calmFor = 0f;
        float loss = unpin / MathF.Max(Resistance * (IsGettingUp ? GetUpResistanceFactor : 1f), Maths.TinyLength);
        foreach (Muscle muscle in Puppet.Muscles)
        {
            float least = MathF.Min(BearsWeight(muscle) ? LeastFooting : 0f, muscle.PinMultiplier);
            muscle.PinMultiplier = MathF.Max(muscle.PinMultiplier - loss * MathF.Pow(Spread, muscle.JointsTo(struck)), least);
        }

        _shock += loss * MathF.Max(MathF.Pow(Spread, struck.JointsTo(Puppet.Hips)), Spread * Spread);
        if (_shock >= FellingShock)
            Unpin();
        else if (!IsGettingUp)
            Staggered?.Invoke(direction.Horizontal * (loss * StumblePerShock));
    }

    private bool BearsWeight(Muscle muscle) => muscle.Animated.Position.Y <= Puppet.Hips.Animated.Position.Y && !IsArm(muscle);

    private static bool IsArm(Muscle muscle) => muscle.Parent?.Parent?.Parent?.Parent is not null;

    /// <summary>Answers whether all of them are as tight as they get.</summary>
    private bool TightenPins(float step)
    {
        float gain = RegainSpeed * (IsGettingUp ? GetUpRegainFactor : 1f) * step;
        bool areTight = true;
        foreach (Muscle muscle in Puppet.Muscles)
        {
            muscle.PinMultiplier = MathF.Min(muscle.PinMultiplier + gain, 1f);
            muscle.MuscleMultiplier = Maths.Lerp(LeastTone, 1f, muscle.PinMultiplier);
            areTight &= muscle.PinMultiplier >= 1f;
        }

        return areTight;
    }

    private bool HasStrayed()
    {
        const float looseShare = 0.6f;
        float distance = KnockOutDistance * Puppet.Scale * (IsGettingUp ? GetUpKnockOutFactor : 1f);
        foreach (Muscle muscle in Puppet.Muscles)
        {
            // An arm that is flung about, or a muscle that is meant to hang loose, costs nobody their footing.
            if (muscle.IsSevered || muscle.PinWeight <= 0f || IsArm(muscle))
                continue;

            if (muscle.Stray.Length() > distance * Maths.Lerp(looseShare, 1f, muscle.Grip))
                return true;
        }

        return false;
    }

    private void ChooseMode(bool isCalm, float step)
    {
        _calmFor = isCalm && Puppet.PinWeight >= 1f ? _calmFor + step : 0f;
        if (RestingMode == PuppetMode.Active)
        {
            Puppet.Loosen();
        }
        else if (_calmFor > CalmSeconds && Puppet.Mode == PuppetMode.Active)
        {
            Puppet.Mode = PuppetMode.Kinematic;
        }
        else if (Puppet.Mode != PuppetMode.Active)
        {
            // So that a puppet that someone else makes active stays so long enough to feel why.
            _calmFor = 0f;
        }
    }
}
