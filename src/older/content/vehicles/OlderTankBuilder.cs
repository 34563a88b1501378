/*
 * Turns a tank design into a drivable entity. BuildOlder has the inherited BuildHull fill _root,
 * adds seat, views, gunsight and final explosion as one Tank, and lets Complete make the entity.
 */
namespace Tarnwick.Data.Vehicles.Armour;

using Game.InteractiveSystem;
using Pelloran.Ironrut;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Older;
using Tarnwick.Engine.Physics;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The same tank as an entity of the older game.</summary>
internal sealed class OlderTankBuilder(TankDesign design) : TankBuilder(design)
{
    public InteractableObject BuildOlder()
    {
        _root.Add(new ID_Settings_Unit());
        BuildHull();
        // Stands above the turret ring. The driver's inside view and the gunsight are separate
        // setups on this one point.
        Transform periscope = _root.AddChild("Periscope", V(0, 3.45f, TurretRing.Z)).Transform;
        var tank = new Tank
        {
            _input = _root.Add(new TankInput { BrakingTime = 0.15f }),
            DriverData = OlderVehicleTemplate.AddSeat(_root, Seating, out Transform exit),
            _driverOutPosition = exit,
            TPPSetup = OlderVehicleTemplate.Chase(_root, distance: 9.5f, height: SightHeight, followSpeed: 0f),
            FPPSetup = new ObserveSetup(ObserveMode.FPP, periscope),
            Aim = Sight(new ObserveSetup(ObserveMode.FPP, periscope)),
            ExplosionFinalExplodeable = new Blast(8f) { Push = 4f }.At(_root.AddChild("Magazine", V(0, 1.5f, 0))),
        };
        // A follow speed of 0 above turns following off, so the outside view does not swing back
        // behind the tank.
        InteractableObject entity = OlderVehicleTemplate.Complete(_root, tank);
        // Works on the collider container that Complete leaves in the entity, so it cannot run
        // earlier.
        ForgetArmour(entity.CollidersContainers[0]);
        return entity;
    }
}
