namespace Tarnwick.Toolkit.Posing;

using Tarnwick.Toolkit.Puppets;

/// <summary>Turns a chain of bones until something that it carries points at a target: each frame, or when asked while disabled.</summary>
[RunOrder(Puppet.Order - 1)]
public sealed class ChainAim : Component
{
    /// <summary>From the innermost outwards. They share the turn evenly.</summary>
    public Transform[] Bones { get; set; } = [];

    /// <summary>What points, along its +Z.</summary>
    public Transform Pointer { get; set; } = null!;

    public Vector3? TargetPosition { get; set; }

    public void Solve()
    {
        if (TargetPosition is not { } target)
            return;

        for (int i = 0; i < Bones.Length; i++)
        {
            var remaining = Quaternion.FromTo(Pointer.Forward, target - Pointer.Position);
            Bones[i].Rotation = Maths.Slerp(Quaternion.Identity, remaining, 1f / (Bones.Length - i)) * Bones[i].Rotation;
        }
    }

    protected override void AfterUpdates() => Solve();
}
