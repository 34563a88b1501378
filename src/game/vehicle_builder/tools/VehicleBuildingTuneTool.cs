/*
 * Gives the tunable parts in the scene a highlight on activation, and a different one to the part
 * in view, which Tune then acts on. Aim keeps _lastCatchedTunableObject up to date and reports
 * changes through HasEntityToTuneChanged; Deactivate takes the highlights and the view marker
 * away.
 */
namespace CodeBase.Gameplay.Crafts;

using CodeBase.Gameplay.Sandbox;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Marks the parts that can be tuned, and tunes the one in view.</summary>
public sealed class VehicleBuildingTuneTool : VehicleBuildingTool
{
    [Authored] internal Transform _viewRoot = null!;
    [Authored] internal float _maxDistance = 100f;
    [Authored] internal LayerMask _propsLayerMask;
    [Authored] internal Material _tunableMaterial = null!;
    [Authored] internal Material _selectedTunableMaterial = null!;
    [Authored] internal SoundSource _spawnSource = null!;

    private InteractableObject? _lastCatchedTunableObject;

    public event Action<bool>? HasEntityToTuneChanged;

    public bool EntityForTuneDetected => _lastCatchedTunableObject.IsAlive();

    public override void Activate()
    {
        HighlightTunables(_tunableMaterial);
        base.Activate();
    }

    public override void Deactivate()
    {
        _viewRoot.SceneObject.SetActive(false);
        // Can be forgotten before the highlights go, since a null material strips them from all
        // tunables, the selected one included.
        _lastCatchedTunableObject = null;
        HighlightTunables(null);
        base.Deactivate();
    }

    public void Tune()
    {
        // The part may have been destroyed since it was last aimed at.
        if (_lastCatchedTunableObject.IfAlive() is not ITunable tunable)
            return;

        tunable.Tune();
        NoteChange();
        _spawnSource.Play();
    }

    protected override void ListenToInput() => OnPress(Input.VehicleBuilding.Controll, Tune);

    protected override void Aim()
    {
        RayHit hit = ViewRay.Hit(_maxDistance, _propsLayerMask);
        _viewRoot.Position = hit.Point;
        _viewRoot.SceneObject.SetActive(hit.IsHit);

        InteractableObject? candidate = hit.Owner<InteractableObject>() is ITunable and InteractableObject tunable ? tunable : null;
        // Repainting only on a change spares a new highlight in each frame.
        if (candidate == _lastCatchedTunableObject)
            return;

        // The former part falls back to the common material, not to none, as it is still tunable.
        Highlight(_lastCatchedTunableObject, _tunableMaterial);
        Highlight(_lastCatchedTunableObject = candidate, _selectedTunableMaterial);
        HasEntityToTuneChanged?.Invoke(EntityForTuneDetected);
    }

    private static void HighlightTunables(Material? material)
    {
        foreach (InteractableObject entity in Scene.FindAll<ITunable>().OfType<InteractableObject>())
            Highlight(entity, material);
    }
}
