namespace CodeBase.Gameplay.MapEditor;

using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.Rendering;

/// <summary>A tool that gives the whole map one material, and remembers which for the save. It works whether it is on or not.</summary>
public abstract class MapEditorSceneryTool : SandboxTool
{
    [Authored] internal MapEditorController _mapEditorController = null!;

    private AssetProviderService _assetProvider = null!;
    private int _changes;

    public Material? CurrentMaterial { get; private set; }

    public string CurrentMaterialEntityID { get; private set; } = "";

    protected abstract ResourceEntity Default { get; }

    public void Construct(AssetProviderService assetProvider) => _assetProvider = assetProvider;

    /// <summary>A material that is chosen while the default is loading stays.</summary>
    public async Task SetDefaultMaterial()
    {
        int changesBefore = _changes;
        if (await _assetProvider.Load<Material>(Default.PrefabReference) is { } material && _changes == changesBefore && this.IsAlive())
            ApplyDefault(material);
    }

    protected abstract void ApplyDefault(Material material);

    protected void Remember(Material material, string materialEntityID)
    {
        _changes++;
        (CurrentMaterial, CurrentMaterialEntityID) = (material, materialEntityID);
    }

    protected override void WhenStarted() => SetDefaultMaterial().Unawaited();
}
