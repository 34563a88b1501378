/// <summary>The appearance window's page of bodies, all of which come with its template.</summary>
public sealed class UIPlayerSkinsPanel : UIPanel;
