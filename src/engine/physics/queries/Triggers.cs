namespace Tarnwick.Engine.Physics;

/// <summary>Whether a query finds triggers. It does unless told otherwise.</summary>
public enum Triggers
{
    Include,
    Ignore,
}
