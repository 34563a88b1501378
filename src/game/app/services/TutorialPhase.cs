namespace CodeBase.Infrastructure.Services;

/// <summary>The lessons of the sandbox tutorial.</summary>
public enum TutorialPhase { Spawning, Controlling, Building }
