namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;

/// <summary>Waits for room for a new tank. Wrecks that will never return are cleared out of its way.</summary>
internal static class SpawnSpot
{
    private const float ClearRadius = 5f;
    private const float RetrySeconds = 1f;

    /// <param name="spot">Asked anew for each try.</param>
    /// <param name="ownRoot">What is under this is never in the way.</param>
    public static IEnumerator<Wait> WaitUntilClear(Func<Vector3> spot, Transform ownRoot)
    {
        List<Respawn_Controller_Unit> wrecks;
        while (Detect_Tank(spot(), ownRoot, out wrecks))
        {
            yield return Wait.Seconds(RetrySeconds);
            yield return Wait.NextFrame;
        }

        wrecks.ForEach(wreck => wreck.StartRoutine(wreck.Remove_Tank(0f)));
        if (wrecks.Count > 0)
            yield return Wait.NextFrame;
    }

    private static bool Detect_Tank(Vector3 spot, Transform ownRoot, out List<Respawn_Controller_Unit> wrecks)
    {
        Collider[] others =
            [.. Overlap.Sphere(spot, ClearRadius, LayerUtility.PhysicalObjectLayerMask).Where(other => other.Transform.Root != ownRoot)];
        wrecks = [.. others.Select(other => other.GetInParents<Respawn_Controller_Unit>()).OfType<Respawn_Controller_Unit>().Distinct()];
        return others.Any(other => !other.Transform.IsWreck()) || wrecks.Any(wreck => wreck.Respawn_Times > 0);
    }
}
