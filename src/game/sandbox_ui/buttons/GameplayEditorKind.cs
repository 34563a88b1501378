namespace CodeBase.Gameplay;

/// <summary>The editors in which players make content of their own.</summary>
public enum GameplayEditorKind { None, MapEditor, StickmanEditor, CraftEditor }
