namespace CodeBase.Gameplay.MapEditor;

/// <summary>Stands for a person or a creature.</summary>
public sealed class MapEditorCharactersSpawner : MapEditorSpawner;
