namespace CodeBase.Gameplay.Sandbox;

/// <summary>One of the tools between which the <see cref="SandboxBuilderTool"/> switches.</summary>
public interface ISandboxBuilderTool
{
    bool IsActive { get; }

    void Activate();

    void Deactivate();
}
