using Tarnwick.Engine.Audio;
using Tarnwick.Toolkit.Puppets;

/// <summary>Sounds a step whenever a foot of a standing puppet comes down, which it tells from the foot's height.</summary>
public sealed class FootStepsAudioSystem : Component
{
    [Authored] internal BalanceBehaviour _puppetBehaviour = null!;
    [Authored] internal Transform _root = null!;
    [Authored] internal Transform _leftFoot = null!;
    [Authored] internal Transform _rightFoot = null!;
    [Authored] internal SoundSource _audioSource = null!;

    /// <summary>A foot that is higher above the root than this is in the air.</summary>
    [Authored] internal float _switchStateDistance;
    [Authored] internal SoundClip[] _stepClips = [];

    private StepState _leftStep;
    private StepState _rightStep;

    private enum StepState { Land, Air }

    protected override void EachFrame()
    {
        if (_puppetBehaviour.State != BalanceState.Balanced)
            return;

        _leftStep = Follow(_leftFoot, _leftStep);
        _rightStep = Follow(_rightFoot, _rightStep);
    }

    private StepState Follow(Transform foot, StepState was)
    {
        if (_root.PointToLocal(foot.Position).Y > _switchStateDistance)
            return StepState.Air;

        if (was == StepState.Air && _stepClips.Length > 0)
        {
            _audioSource.Transform.Position = foot.Position;
            _audioSource.PlayOnce(Chance.Pick(_stepClips));
        }

        return StepState.Land;
    }
}
