using CodeBase.Gameplay.Crafts;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Factories;

/// <summary>Puts a craft from the craft editor where the camera looks.</summary>
public sealed class SpawnCraftTool : SandboxTool
{
    private const float Reach = 100f;

    /// <summary>The marker. A craft takes its pose.</summary>
    [Authored] internal Transform _entityView = null!;
    [Authored] internal LayerMask _layerMask;

    private EntityFactory _entityFactory = null!;

    public void Construct(EntityFactory entityFactory) => _entityFactory = entityFactory;

    public override void Activate()
    {
        _entityView.SceneObject.SetActive(true);
        base.Activate();
    }

    public override void Deactivate()
    {
        _entityView.SceneObject.SetActive(false);
        base.Deactivate();
    }

    /// <summary>Gives the root of a craft that is ready to drive. The tool need not be on.</summary>
    /// <exception cref="InvalidDataException">The record is damaged. Nothing is left behind.</exception>
    public Task<SceneObject> CreateCraft(VehicleCraftSaveData saveData) =>
        _entityFactory.CreateCraft(saveData, _entityView.Position, _entityView.Rotation);

    protected override void AfterUpdates()
    {
        if (IsActive)
            _entityView.Position = ViewRay.Hit(Reach, _layerMask).Point;
    }
}
