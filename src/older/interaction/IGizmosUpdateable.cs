/// <summary>Marks a capability that has something to show while debugging.</summary>
public interface IGizmosUpdateable;
