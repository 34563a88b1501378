namespace Game.HandPosing;

/// <summary>The fingers of a hand that is being shaped, each with its own bend and tilt.</summary>
public sealed class Hand : Component
{
    [Authored] internal PosableFinger[] _fingers = [];

    public void Bend() => Array.ForEach(_fingers, finger => finger.Bend());

    public void Relax() => Array.ForEach(_fingers, finger => finger.Relax());

    public List<Transform> GetFingerBones() => [.. _fingers.SelectMany(finger => finger.Finger?.Bones ?? [])];

    /// <summary>A finger, and the shape that this hand gives it.</summary>
    public sealed class PosableFinger
    {
        [Authored] internal Finger? _finger;
        [Authored] internal float _bend;
        [Authored] internal float _tilt;

        public Finger? Finger => _finger;

        public void ApplyPose()
        {
            _finger?.SetBend(_bend);
            _finger?.SetTilt(_tilt);
        }

        public void Bend() => Straight(bend: 1f);

        public void Relax() => Straight(bend: 0f);

        private void Straight(float bend)
        {
            (_bend, _tilt) = (bend, 0f);
            ApplyPose();
        }
    }
}
