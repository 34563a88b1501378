/// <summary>Marks the first object of the older start-up scene.</summary>
public sealed class Bootstrap : Component;
