namespace CodeBase.Gameplay.MapEditor;

/// <summary>Stands for a weapon.</summary>
public sealed class MapEditorWeaponsSpawner : MapEditorSpawner;
