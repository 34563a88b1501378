/*
 * Links the held spawner gun with the catalogue. Press shows the catalogue, a click on a card
 * reaches LoadGun, and a successful load hides the catalogue again. Construct has to run before
 * the button is enabled, because WhenEnabled subscribes to the humanoid.
 */
namespace _Tarnwick._0._CodeBase.UI.Core;

using CodeBase.Infrastructure.Systems.Player.Controllers;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using global::Core.Systems.InteractableSystem;
using global::Core.Systems.InteractableSystem.SpawnerGun;

/// <summary>Opens the catalogue, and loads the pick into the spawner gun that the character holds. It is lit while one is held.</summary>
public sealed class UISpawnGunButton : UIHighlightedButton
{
    [Authored] internal UIEntitiesGrid _entitiesGrid = null!;
    [Authored] internal UISandboxEntitiesGrid _sandboxEntitiesGrid = null!;

    private Humanoid _humanoid = null!;

    /// <summary>
    /// Worked out at each use, so it follows the hand: null when the hand is empty, when the object
    /// is destroyed, or when it is something other than a spawner gun.
    /// </summary>
    private SpawnerGun? HeldGun => _humanoid.CurrentGrabbedObject.IfAlive() as SpawnerGun;

    public void Construct(HumanoidController humanoidController) => _humanoid = humanoidController.Humanoid;

    protected override void WhenEnabled()
    {
        _entitiesGrid.ItemClicked += LoadGun;
        _humanoid.GrabbedStateChanged += Refresh;
        Refresh();
        base.WhenEnabled();
    }

    protected override void WhenDisabled()
    {
        _entitiesGrid.ItemClicked -= LoadGun;
        _humanoid.GrabbedStateChanged -= Refresh;
        base.WhenDisabled();
    }

    protected override void Press()
    {
        _sandboxEntitiesGrid.Show();
        base.Press();
    }

    private void Refresh() => SetHighlighted(HeldGun is not null);

    /// <summary>
    /// Listens to ItemClicked, which the grid raises for clicks only, so its automatic first
    /// selection does not load the gun. Without a gun or a ResourceEntity, the catalogue stays
    /// open.
    /// </summary>
    private void LoadGun(UIHighlightedButton card, IResource? item)
    {
        if (HeldGun is not { } gun || item is not ResourceEntity entity)
            return;

        gun.InjectSpawningResource(entity);
        _sandboxEntitiesGrid.Hide();
    }
}
