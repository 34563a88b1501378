/*
 * Writes the tank's collision rules into the physics world's layer matrix, pair by pair, so they
 * hold for the whole world and not for one tank.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;

/// <summary>Which layers the parts of a tank meet.</summary>
public static class TankLayerConfig
{
    public static void Init()
    {
        PhysicsWorld.SetLayersMeet(LayerUtility.TankWheelLayer, LayerUtility.TankWheelLayer, false);
        PhysicsWorld.SetLayersMeet(LayerUtility.TankWheelLayer, Layers.PhysicalObject, false);
        PhysicsWorld.SetLayersMeet(LayerUtility.TankBulletLayer, LayerUtility.TankBulletLayer, false);
        PhysicsWorld.SetLayersMeet(LayerUtility.TankBulletLayer, LayerUtility.TankWheelLayer, false);
        // Covers every layer, its own included: reinforcements meet nothing, armour colliders only
        // bullets, and extra colliders only one another.
        for (int layer = 0; layer < Layers.Count; layer++)
        {
            PhysicsWorld.SetLayersMeet(LayerUtility.TankReinforceLayer, layer, false);
            PhysicsWorld.SetLayersMeet(LayerUtility.TankArmorColliderLayer, layer, layer == LayerUtility.TankBulletLayer);
            PhysicsWorld.SetLayersMeet(LayerUtility.TankExtraColliderLayer, layer, layer == LayerUtility.TankExtraColliderLayer);
        }
    }
}
