/*
 * Sets which pairs of physics layers collide, first for single pairs and then for whole layers;
 * Game_Controller_Unit calls it at start.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;

/// <summary>Which layers the parts of a tank meet. The physics world starts out this way.</summary>
public static class TankLayerConfig
{
    public static void Init()
    {
        PhysicsWorld.SetLayersMeet(Layers.TankWheel, Layers.TankWheel, false);
        PhysicsWorld.SetLayersMeet(Layers.TankWheel, Layers.PhysicalObject, false);
        PhysicsWorld.SetLayersMeet(Layers.TankShell, Layers.TankShell, false);
        PhysicsWorld.SetLayersMeet(Layers.TankShell, Layers.TankWheel, false);
        // Tracks meet nothing. Testing every layer number also covers layers that have no part in
        // a tank.
        for (int layer = 0; layer < Layers.Count; layer++)
        {
            PhysicsWorld.SetLayersMeet(Layers.TankTrack, layer, false);
            // Armour meets shells alone, and the line below lets extras meet only each other.
            PhysicsWorld.SetLayersMeet(Layers.TankArmour, layer, layer == Layers.TankShell);
            PhysicsWorld.SetLayersMeet(Layers.TankExtra, layer, layer == Layers.TankExtra);
        }
    }
}
