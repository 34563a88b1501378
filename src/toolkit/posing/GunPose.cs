namespace Tarnwick.Toolkit.Posing;

/// <summary>How one gun is held when it is raised.</summary>
public sealed class GunPose
{
    /// <summary>The right fist, from between the shoulders, along the line of aim.</summary>
    public Vector3 FistOffset { get; set; } = new(0.13f, -0.04f, 0.3f);

    /// <summary>From the eye to the sight, while aiming down it.</summary>
    public float SightDistance { get; set; } = 0.25f;

    /// <summary>On the gun: where the left wrist goes. None leaves that hand free.</summary>
    public Transform? LeftHandTarget { get; set; }
}
