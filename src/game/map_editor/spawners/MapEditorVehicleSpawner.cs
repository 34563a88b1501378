namespace CodeBase.Gameplay.MapEditor;

/// <summary>Stands for a vehicle.</summary>
public sealed class MapEditorVehicleSpawner : MapEditorSpawner;
