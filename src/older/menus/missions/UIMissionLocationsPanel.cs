/// <summary>A page of the mission selection whose content comes with its template.</summary>
public sealed class UIMissionLocationsPanel : UIPanel;
