namespace CodeBase.Gameplay.Entities.Building;

/// <summary>The kinds of building piece. A universal one lies on any floor, wall or ground; one of none stands by itself.</summary>
public enum BuildType { Floor, Wall, Stairs, Universal, None }

/// <summary>
/// A place where a neighbouring piece can go. Its pose is that of the neighbour's origin; its collider is what the player aims at.
/// </summary>
public sealed class BuildTrigger : Component
{
    public BuildType BuildType { get; set; }
}
