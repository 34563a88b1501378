namespace CodeBase.Gameplay.Entities.Building;

/// <summary>Clears a piece of debris away after a while.</summary>
public sealed class BuildingPieceAutoDestroy : Component
{
    [Authored] internal float _autoDestroyAfter = 5f;

    protected override void WhenEnabled() => StartRoutine(Expiring());

    private IEnumerator<Wait> Expiring()
    {
        yield return Debris.WaitAbout(_autoDestroyAfter);
        SceneObject.Destroy();
    }
}
