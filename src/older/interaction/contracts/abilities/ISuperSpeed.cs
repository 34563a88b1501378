/// <summary>A body that runs very fast while this is active.</summary>
public interface ISuperSpeed : IActivatiable;
