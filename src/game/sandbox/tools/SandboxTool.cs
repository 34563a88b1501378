namespace CodeBase.Gameplay.Sandbox;

/// <summary>Something that, while it is switched on, turns input into edits of the world.</summary>
public class SandboxTool : Component, IActivatiable
{
    public bool IsActive { get; protected set; }

    public virtual void Activate() => IsActive = true;

    public virtual void Deactivate() => IsActive = false;
}
