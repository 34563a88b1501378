/// <summary>A body that jumps very high while this is active.</summary>
public interface ISuperJump : IActivatiable;
