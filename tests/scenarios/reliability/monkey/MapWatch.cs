namespace Tarnwick.Scenarios.Reliability;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.MapEditor;
using Core.Systems.InteractableSystem;

/// <summary>After Stop in the map editor, the map is what it was before Play.</summary>
internal sealed class MapWatch : Component
{
    private List<Piece> _built = [];
    private MapEditorController? _playedIn;

    protected override void AfterUpdates()
    {
        MapEditorController? editor = Scene.Find<MapEditorController>();
        if (editor is { IsInPlaymode: false })
        {
            List<Piece> before = _built;

            // An entity without an id is part of another, such as a mace's arm, which never stops turning.
            _built = Scene.FindAll<InteractableObject>().FindAll(entity => entity.ResourceID != "").ConvertAll(
                entity => new Piece(entity, entity.SceneObject.Name, entity.Root.Pose, entity is BuildingPart { IsDemolished: true }));
            if (_playedIn == editor)
                Assert.Equal(before.ToHashSet(), [.. _built]);
        }

        _playedIn = editor is { IsInPlaymode: true } ? editor : null;
    }

    private readonly record struct Piece(InteractableObject Entity, string Name, Pose Pose, bool IsBroken);
}
