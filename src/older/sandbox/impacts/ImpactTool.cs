using CodeBase.Gameplay.Sandbox;

/// <summary>What an <see cref="ImpactTool"/> does to the world.</summary>
public enum ImpactToolMode { Explosion, Magnet, Force }

/// <summary>An early tool that sets off a charge when a touch ends. No input is wired to it: a scene calls it.</summary>
public sealed class ImpactTool : SandboxTool
{
    [Authored] internal Explode _explode = null!;
    [Authored] internal ImpactToolMode _currentMode;

    public void TouchReleased()
    {
        if (_currentMode == ImpactToolMode.Explosion)
            _explode.ExplodeAtPoint();
    }
}
