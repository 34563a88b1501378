using Tarnwick.Toolkit.Tweens;

/// <summary>Kicks a slide or a barrel back, and lets it return.</summary>
public sealed class PushTransformBackAfterShot : ShotReactor
{
    [Authored] internal Transform _transform = null!;
    [Authored] internal float _force;
    [Authored] internal float _duration;

    private Tween? _kick;

    public override string Name => "PUSH TRANSFORM";

    public override void ReactOnShot(ShotData shotData)
    {
        // A kick that began before the last one was over would take the displaced position for its rest.
        _kick?.Complete();
        _kick = _transform.PunchPosition(new Vector3(0f, 0f, -_force), _duration, swingsPerSecond: 0, elasticity: 0f);
    }
}
