/*
 * Mixes one rig's pose for a frame and writes it to the bones. Begin lays down the rest pose, Add
 * sums the weighted clips of a layer, EndLayer blends their average over the pose so far, and
 * Apply writes the result. Layers must come from the bottom up. The pose and the sums are static,
 * so one mixer has to get from Begin to Apply before another begins.
 */
namespace Tarnwick.Engine.Animation;

/// <summary>Builds a frame's pose layer by layer: the clips of a layer are averaged, then laid over what is below.</summary>
internal sealed class PoseMixer(BoundRig rig)
{
    // One pose is mixed at a time, so all rigs share the room for it, which then stays in the cache.
    private static LocalPose[] _pose = [];
    /// <summary>
    /// All zero between layers: Add fills it, EndLayer clears it, and Begin relies on that.
    /// </summary>
    private static Sum[] _sums = [];

    private Vector3 _velocitySum;
    private float _turnRateSum;
    private float _clipWeights;

    public Vector3 RootVelocity { get; private set; }

    public float RootTurnRate { get; private set; }

    public void Begin()
    {
        // The room only grows, so it can be longer than this rig; loops and clears go by the rig's
        // own bone count.
        if (_pose.Length < rig.Bones.Length)
            (_pose, _sums) = (new LocalPose[rig.Bones.Length], new Sum[rig.Bones.Length]);

        rig.PrefetchBones();
        // Starting from rest returns a bone to it once no clip moves it any more.
        rig.Rest.CopyTo(_pose, 0);
        (RootVelocity, RootTurnRate) = (Vector3.Zero, 0f);
    }

    public void Add(MotionClip clip, float place, float weight, float pace)
    {
        // The first use of a clip also marks the channels it drives, in time for Apply to write
        // them.
        int[] bones = rig.BonesOf(clip);
        for (int i = 0; i < bones.Length; i++)
        {
            if (bones[i] >= 0)
                _sums[bones[i]].Add(clip.Tracks[i], place, weight);
        }

        if (clip.RootVelocity.Length > 0)
            _velocitySum += BoneTrack.Sample(clip.RootVelocity, place) * (weight * pace);

        _turnRateSum += clip.RootTurnRate * weight * pace;
        _clipWeights += weight;
    }

    public void EndLayer(float weight, BoneMask? mask)
    {
        if (_clipWeights <= 0f)
            return;

        bool[]? covered = mask is null ? null : rig.Covered(mask);
        for (int i = 0; i < rig.Bones.Length; i++)
        {
            if (covered is null || covered[i])
                _sums[i].LayOver(ref _pose[i], weight);
        }

        // A masked layer leaves the root's motion alone; its sums are thrown away below.
        if (mask is null)
        {
            // The sums already carry the clip weights, so they are not divided. A clip at weight
            // 0.5 and speed 4, over a speed of 2, gives 2 * 0.5 + 2 = 3.
            float kept = 1f - _clipWeights * weight;
            RootVelocity = RootVelocity * kept + _velocitySum * weight;
            RootTurnRate = RootTurnRate * kept + _turnRateSum * weight;
        }

        Array.Clear(_sums, 0, rig.Bones.Length);
        (_velocitySum, _turnRateSum, _clipWeights) = (Vector3.Zero, 0f, 0f);
    }

    public void Apply() => rig.Write(_pose);

    private struct Sum
    {
        private Quaternion _rotation;
        private Vector3 _position;
        private Vector3 _scale;
        private float _rotationWeight;
        private float _positionWeight;
        private float _scaleWeight;

        public void Add(BoneTrack track, float place, float weight)
        {
            if (track.Rotations.Length > 0)
            {
                Quaternion rotation = BoneTrack.Sample(track.Rotations, place);
                // A quaternion and its negative are the same rotation, so one facing away from the
                // sum is flipped; otherwise the two would cancel out.
                _rotation += rotation * (Quaternion.Dot(_rotation, rotation) < 0f ? -weight : weight);
                _rotationWeight += weight;
            }

            if (track.Positions.Length > 0)
            {
                _position += BoneTrack.Sample(track.Positions, place) * weight;
                _positionWeight += weight;
            }

            if (track.Scales.Length > 0)
            {
                _scale += BoneTrack.Sample(track.Scales, place) * weight;
                _scaleWeight += weight;
            }
        }

        /// <summary>
        /// Averages first, then blends by the summed weight. One clip at weight 0.25 with position
        /// 4 sums to 1, averages back to 4 and moves the pose a quarter of the way there. A channel
        /// without tracks has no weight and keeps what is below.
        /// </summary>
        public readonly void LayOver(ref LocalPose pose, float weight)
        {
            const float Faintest = 1e-6f;

            if (_rotationWeight > Faintest)
                pose.Rotation = Maths.Lerp(pose.Rotation, Quaternion.Normalize(_rotation), _rotationWeight * weight);
            if (_positionWeight > Faintest)
                pose.Position = Maths.Lerp(pose.Position, _position / _positionWeight, _positionWeight * weight);
            if (_scaleWeight > Faintest)
                pose.Scale = Maths.Lerp(pose.Scale, _scale / _scaleWeight, _scaleWeight * weight);
        }
    }
}
