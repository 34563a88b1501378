/*
 * Burns every body in the sensor at each physics step while the gate is on. Activate, Deactivate
 * and Toggle all go through Switch, which sets the flag that the step tests and shows or hides the
 * beams to match. Burn deals its damage first and then takes one further action, chosen by what
 * the body is.
 */
using Game.InteractiveSystem;
using Kestrow;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Sensors;

/// <summary>Beams that kill, cut and blow up what crosses them, and push back what they cannot harm.</summary>
public sealed class LaserGate : CapabilityComponent, IToggle
{
    private const float LethalDamage = 100000f;

    [Authored] internal Sensor _sensor = null!;
    [Authored] internal List<LineVisual> _lasers = [];
    [Authored] internal float _force;

    /// <summary>What each piece of a car takes in a step.</summary>
    [Authored] internal DamageParameters _damage = null!;
    [Authored] internal bool _isActive = true;

    public override string Name => "LASER GATE";

    public bool IsActive => _isActive;

    public void Activate() => Switch(true);

    public void Deactivate() => Switch(false);

    public void Toggle() => Switch(!_isActive);

    protected override void EachPhysicsStep()
    {
        if (_isActive)
            _sensor.ForEachBody(this, static (gate, body) => gate.Burn(body));
    }

    private void Switch(bool isOn)
    {
        _isActive = isOn;
        _lasers.ForEach(laser => laser.IsEnabled = isOn);
    }

    private void Burn(Body body)
    {
        body.Get<IDamageable>()?.TakeDamage(new Damage(LethalDamage));
        // The order decides: the first match excludes the rest, so a detachable part that is also
        // a charge is cut and not set off here. A charge that has already exploded matches nothing
        // and is pushed, unless an earlier case applies.
        if (body.Get<IDetachable>() is { } part)
            part.Detach(DetachType.Cut);
        else if (body.GetInChildren<DamageableObject>() is not null)
            body.GetAllInChildren<DamageableObject>().ForEach(piece => piece.SetDamage(_damage.DamageCount));
        else if (Havoc.CapabilityOf<ISkibidi>(body) is { } creature)
            creature.EndHealth();
        else if (Havoc.LiveChargeOf(body) is { } charge)
            charge.Explode();
        else
            body.AddForce(-Transform.Forward * _force, ForceKind.Acceleration);
    }
}
