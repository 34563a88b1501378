using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;

/// <summary>Draws a crane's ropes from the trolley to the hook, and has its motors whine as hard as they work.</summary>
public sealed class CraneRigging : Component
{
    private const float FullSlew = 0.3f;
    private const float FullTravel = 3f;
    private const float SoundResponse = 3f;

    [Authored] internal TowerCrane _crane = null!;

    /// <summary>Each hangs from its own object, which is on the trolley.</summary>
    [Authored] internal List<LineVisual> _ropes = [];
    [Authored] internal SoundSource _motor = null!;

    protected override void AfterUpdates()
    {
        foreach (LineVisual rope in _ropes)
            (rope.Points[0], rope.Points[1]) = (rope.Transform.Position, _crane.hook.Transform.PointToWorld(rope.Transform.LocalPosition));

        float travel = MathF.Max(_crane.truck.Velocity.Length(), MathF.Abs(_crane.hook.Velocity.Y)) / FullTravel;
        float effort = Maths.Clamp01(MathF.Max(travel, _crane.boom_point_Rotation.AngularVelocity.Length() / FullSlew));
        _motor.Volume = Maths.MoveTowards(_motor.Volume, _crane.HasDriver ? 0.15f + effort / 2f : 0f, SoundResponse * Clock.DeltaTime);
        _motor.Pitch = 0.6f + _motor.Volume;
    }
}
