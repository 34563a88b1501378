namespace Tarnwick.Toolkit.Posing;

/// <summary>Turns a head to a target, on any body. The head's +Z is out of its face.</summary>
public sealed class HeadLook : Component
{
    private Quaternion _rest;
    private Quaternion _turn = Quaternion.Identity;

    public Transform Head { get; set; } = null!;

    public Transform? Target { get; set; }

    public float Weight { get; set; } = 1f;

    /// <summary>How far from its rest the head will turn, in degrees.</summary>
    public float Limit { get; set; } = 110f;

    /// <summary>The share of the remaining turn that a second makes up.</summary>
    public float Quickness { get; set; } = 12f;

    protected override void WhenCreated() => _rest = Head.LocalRotation;

    protected override void AfterUpdates()
    {
        _turn = Maths.Slerp(_turn, WantedTurn(), Maths.Clamp01(Quickness * Clock.DeltaTime));
        Head.LocalRotation = _rest * _turn;
    }

    private Quaternion WantedTurn()
    {
        if (!Target.IsAlive() || Target.Position - Head.Position is not { HasDirection: true } direction)
            return Quaternion.Identity;

        Vector3 fromRest = ((Head.Parent?.Rotation ?? Quaternion.Identity) * _rest).Inverted * direction;
        float share = Limit / MathF.Max(Maths.Angle(Vector3.UnitZ, fromRest), Limit);
        return Maths.Slerp(Quaternion.Identity, Quaternion.Looking(fromRest), Weight * share);
    }
}
