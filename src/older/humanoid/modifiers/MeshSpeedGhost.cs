/*
 * Runs one routine that compares the root's position before and after a short wait, and copies the
 * running skinned meshes if it has moved far enough. Each copy is a still mesh in an object of its
 * own, which is destroyed after a set time.
 */
using Tarnwick.Engine.Rendering;

/// <summary>Leaves short-lived copies of a moving character behind it.</summary>
public sealed class MeshSpeedGhost : Component, IActivatiable
{
    /// <summary>Copies that are closer than this would only pile up on the character.</summary>
    private const float LeastGap = 0.2f;

    [Authored] internal Transform _grostRoot = null!;
    [Authored] internal MeshRenderersContainer _meshRenderersContainer = null!;
    [Authored] internal Material _ghostMaterial = null!;
    [Authored] internal float _ghostPeriod = 0.1f;
    [Authored] internal float _destroyGhostAfter = 1f;

    private Routine? _ghosting;

    public bool IsActive { get; private set; }

    public void Activate()
    {
        IsActive = true;
        // Keeps a second call from starting a second routine; Deactivate clears the field so that
        // the next call can start one.
        _ghosting ??= StartRoutine(Ghosting());
    }

    public void Deactivate()
    {
        _ghosting?.Stop();
        (_ghosting, IsActive) = (null, false);
    }

    private IEnumerator<Wait> Ghosting()
    {
        while (true)
        {
            Vector3 before = _grostRoot.Position;
            yield return Wait.Seconds(_ghostPeriod);
            yield return Wait.EndOfFrame;
            // With the default period of 0.1 seconds, a gap of 0.2 takes a speed of about 2 units
            // per second.
            if (Vector3.Distance(before, _grostRoot.Position) < LeastGap)
                continue;

            foreach (Visual renderer in _meshRenderersContainer.Renderers)
            {
                if (renderer is SkinnedVisual { IsRunning: true } skin)
                    LeaveGhost(skin);
            }
        }
    }

    private void LeaveGhost(SkinnedVisual skin)
    {
        var ghost = new SceneObject("Speed ghost") { Transform = { Pose = _grostRoot.Pose } };
        // Takes one ghost material for each of the skin's own, so the number of slots stays the
        // same.
        ghost.Add(new MeshVisual { Mesh = skin.Snapshot(), Materials = [.. skin.Materials.Select(_ => _ghostMaterial)], CastsShadows = false });
        ghost.Destroy(_destroyGhostAfter);
    }
}
