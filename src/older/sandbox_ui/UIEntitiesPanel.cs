/// <summary>A panel that holds a catalogue, and has nothing of its own.</summary>
public class UIEntitiesPanel : UIPanel;
