using Tarnwick.Toolkit.Posing;

/// <summary>Presses a character's left hand to its latest wound, from the first one on.</summary>
public sealed class WoundsHolding : Component
{
    private const float WristOffset = 0.1f;

    private static readonly Vector3 FrontOfPart = new(-0.06f, 0f, 0.14f);

    [Authored] internal Transform _leftHandIKTarget = null!;
    [Authored] internal LimbPins _fullBody = null!;
    [Authored] internal List<HumanBodyPart> _humanBodyParts = [];

    protected override void WhenEnabled() => _humanBodyParts.ForEach(part => part.DamageTaken += Hold);

    protected override void WhenDisabled() => _humanBodyParts.ForEach(part => part.DamageTaken -= Hold);

    private void Hold(Damage damage, IDamageable wounded)
    {
        if (wounded is not HumanBodyPart { VisualBone: { } bone } part)
            return;

        // Damage that is only a count, as from a fall or a blast, has no place.
        Vector3 wound = damage.Position == Vector3.Zero ? part.Transform.PointToWorld(FrontOfPart) : damage.Position;
        _leftHandIKTarget.SetParent(bone);
        _leftHandIKTarget.LocalPosition = bone.PointToLocal(wound) + _leftHandIKTarget.Right * WristOffset;
        Vector3 inwards = (part.Transform.Position - wound).Normalized;
        _leftHandIKTarget.Rotation = Quaternion.Looking(Vector3.Cross(part.Transform.Forward, inwards), inwards);

        LimbPin hand = _fullBody.LeftHand;
        (hand.Target, hand.PositionWeight, hand.RotationWeight) = (_leftHandIKTarget, 1f, 1f);
        Log.Info($"{part}");
    }
}
