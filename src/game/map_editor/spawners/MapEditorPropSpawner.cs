namespace CodeBase.Gameplay.MapEditor;

/// <summary>Stands for a prop.</summary>
public sealed class MapEditorPropSpawner : MapEditorSpawner;
