namespace Tarnwick.Engine.Input;

public enum ActionPhase
{
    Started,
    Performed,
    Canceled,
}

/// <summary>What a handler is told about an action. A canceled action reads zero.</summary>
public readonly record struct ActionContext(InputAction Action, ActionPhase Phase, Vector2 Vector)
{
    /// <summary>The value of a button or an axis.</summary>
    public float Value => Vector.X;
}
