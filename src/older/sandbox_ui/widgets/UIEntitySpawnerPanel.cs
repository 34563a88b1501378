/*
 * Keeps a stack of the objects it has made from a template, driven by an increase and a decrease
 * button or by direct calls to the same public methods. Each change updates the stack, raises an
 * event for listeners and then rewrites the count label.
 */
using System.Globalization;
using Tarnwick.Engine.UI;

/// <summary>Drops copies of one template above the origin, removes them newest first, and shows how many there are.</summary>
public sealed class UIEntitySpawnerPanel : Component
{
    private static readonly Vector3 DropPoint = new(0f, 5f, 0f);

    [Authored] internal SceneObject _template = null!;
    [Authored] internal Label _spawnedEntitiesCount = null!;
    [Authored] internal Button _increaseEntitiesCountButton = null!;
    [Authored] internal Button _decreaseEntitiesCountButton = null!;

    /// <summary>
    /// Holds only what CreateEntity made, newest on top. The label shows its size.
    /// </summary>
    private readonly Stack<SceneObject> _spawnedEntities = [];

    public event Action<SceneObject>? EntitySpawned;

    public event Action<SceneObject>? EntityDestroyed;

    public void CreateEntity()
    {
        SceneObject entity = _template.Instantiate(DropPoint, Quaternion.Identity);
        _spawnedEntities.Push(entity);
        EntitySpawned?.Invoke(entity);
        UpdateUI();
    }

    public void DestroyEntity()
    {
        // With nothing left to remove, the press is ignored: no event is raised and the label
        // stays as it is.
        if (!_spawnedEntities.TryPop(out SceneObject? entity))
            return;

        // Raised before the object is destroyed, so listeners can still read it, but after it has
        // left the stack.
        EntityDestroyed?.Invoke(entity);
        entity.Destroy();
        UpdateUI();
    }

    protected override void WhenCreated()
    {
        _increaseEntitiesCountButton.Clicked += CreateEntity;
        _decreaseEntitiesCountButton.Clicked += DestroyEntity;
    }

    private void UpdateUI() => _spawnedEntitiesCount.Text = _spawnedEntities.Count.ToString(CultureInfo.InvariantCulture);
}
