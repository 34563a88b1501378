/*
 * Turns a vehicle into a burnt wreck once, on whichever signal comes first. WhenCreated subscribes
 * Wreck to the sources that are assigned, and either may be left out.
 */
using Game.ExplosionSystem;
using Tarnwick.Engine.Rendering;
using FlightModel = Corvane.AircraftPhysics.Aircraft;

/// <summary>Blows an older vehicle up and chars it, when its core dies or its flight model crashes.</summary>
public sealed class VehicleWreck : Component
{
    [Authored] internal DamageableCore? _core;
    [Authored] internal FlightModel? _flightModel;
    [Authored] internal Explodeable _charge = null!;
    [Authored] internal MeshRenderersContainer _paintwork = null!;
    [Authored] internal Material? _burnt;

    private bool _isWrecked;

    protected override void WhenCreated()
    {
        _core?.Destroyed += Wreck;
        _flightModel?.Exploded += Wreck;
    }

    private void Wreck()
    {
        if (_isWrecked)
            return;

        // Set before the explosion, so that a second signal, even one raised during it, changes
        // nothing.
        _isWrecked = true;
        // Renderers of other kinds, and those already destroyed, are passed over.
        foreach (SurfaceVisual visual in _paintwork.Renderers.OfType<SurfaceVisual>().Where(visual => visual.IsAlive()))
            OnlyFirstMaterial.Repaint(visual, _burnt);

        _charge.Init(null);
        _charge.Explode();
    }
}
