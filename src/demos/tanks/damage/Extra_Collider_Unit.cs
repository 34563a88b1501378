namespace Pelloran.Ironrut;

/// <summary>Marks a collider that meets only others of its kind.</summary>
public sealed class Extra_Collider_Unit : Component
{
    protected override void WhenStarted()
    {
        SceneObject.Layer = LayerUtility.TankExtraColliderLayer;
        DestroyComponent();
    }
}
