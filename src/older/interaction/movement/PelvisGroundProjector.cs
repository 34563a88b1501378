using Tarnwick.Toolkit.Puppets;

/// <summary>Takes the pose of one part of a puppet each time that the puppet has shown itself.</summary>
public sealed class PelvisGroundProjector : Component
{
    [Authored] internal Puppet _puppet = null!;
    [Authored] internal Transform _body = null!;

    protected override void WhenCreated() => _puppet.AfterWriting += Follow;

    private void Follow() => Transform.SetPose(_body.Position, _body.Rotation);
}
