/*
 * FindBones has to run first, then SaveRelax and SaveBend record the bones' local rotations as the
 * two ends of the blend. After that, SetBend and SetTilt rewrite the rotations from those records.
 * Records match bones by index, so a changed set of bones needs both recorded again.
 */
namespace Game.HandPosing;

/// <summary>For shaping a template's hand: blends the finger that starts at this bone between two recorded poses.</summary>
public sealed class Finger : Component
{
    [Authored] internal Transform[] _bones = [];
    [Authored] internal float _bend;

    /// <summary>Degrees that the first bone is turned about its own up axis.</summary>
    [Authored] internal float _tilt;
    [Authored] internal Quaternion[]? _minBend;
    [Authored] internal Quaternion[]? _maxBend;

    public IReadOnlyList<Transform> Bones => _bones;

    public bool IsFingerReadyToBend => _minBend is not null && _maxBend is not null;

    public bool IsFingerSetuped => _bones.Length > 0;

    public void FindBones() => _bones = [.. Transform.Tree()];

    /// <summary>
    /// With no bones CurrentPose gives null, and the earlier record is kept.
    /// </summary>
    public void SaveRelax() => _minBend = CurrentPose() ?? _minBend;

    public void SaveBend() => _maxBend = CurrentPose() ?? _maxBend;

    public void Relax() => SetBend(0f);

    public void Bend() => SetBend(1f);

    public void SetBend(float bend)
    {
        _bend = bend;
        ApplyParameters();
    }

    public void SetTilt(float tilt)
    {
        _tilt = tilt;
        ApplyParameters();
    }

    private Quaternion[]? CurrentPose() => IsFingerSetuped ? Array.ConvertAll(_bones, bone => bone.LocalRotation) : null;

    private void ApplyParameters()
    {
        // Bend and tilt are already stored by now, so they count at the next call after both poses
        // exist.
        if (_minBend is null || _maxBend is null)
            return;

        for (int i = 0; i < _bones.Length; i++)
        {
            // A bend of 0.5 lies midway between the poses, and 1.4 counts as 1.
            Quaternion rotation = Maths.Lerp(_minBend[i], _maxBend[i], Maths.Clamp01(_bend));
            _bones[i].LocalRotation = i == 0 ? rotation * Quaternion.FromAngles(0f, _tilt, 0f) : rotation;
        }
    }
}
