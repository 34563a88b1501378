/// <summary>Whether the older game lets the player have a thing, or enter a place.</summary>
public enum EntityStatus { Available, Locked, InDevelopment, Hidden }
