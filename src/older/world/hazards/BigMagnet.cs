using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Sensors;

/// <summary>Draws bodies in as if on springs, felling people, and pushes other magnets away.</summary>
public sealed class BigMagnet : CapabilityComponent
{
    [Authored] internal Sensor _sensor = null!;

    /// <summary>Both are accelerations for each metre of distance. The larger holds within the least range.</summary>
    [Authored] internal float _minForce;
    [Authored] internal float _maxForce;
    [Authored] internal float _minRange = 2f;

    public override string Name => "MAGNET";

    protected override void EachPhysicsStep() => _sensor.ForEachBody(this, static (magnet, body) => magnet.Affect(body));

    private void Affect(Body body)
    {
        Vector3 offset = Transform.Position - body.Position;
        Vector3 pull = offset * (offset.Length() < _minRange ? _maxForce : _minForce);
        Havoc.KnockLoose(body);
        body.AddForce(body.Get<BigMagnet>() is null ? pull : -pull, ForceKind.Acceleration);
    }
}
