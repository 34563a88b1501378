/// <summary>Marks a renderer that keeps a single material slot when its vehicle burns.</summary>
public sealed class OnlyFirstMaterial : Component;
