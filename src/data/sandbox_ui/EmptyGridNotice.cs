namespace Tarnwick.Data.SandboxUI;

using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>Shows a notice in place of a category that has no cards.</summary>
internal sealed class EmptyGridNotice : Component
{
    [Authored] internal UIEntitiesGrid _grid = null!;
    [Authored] internal SceneObject _notice = null!;

    protected override void WhenCreated() => _grid.CathegotyUpdated += Refresh;

    private void Refresh(ResourceTag category) => _notice.SetActive(!_grid.ResourceButtons.Any(card => card.Key.SceneObject.IsActive));
}
