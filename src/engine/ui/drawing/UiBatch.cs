namespace Tarnwick.Engine.UI;

using Tarnwick.Engine.Rendering;

/// <summary>Triangles for one draw call: they share a clip box, and at most one picture beside the atlas.</summary>
public readonly record struct UiBatch(int FirstVertex, int VertexCount, Rect Clip, Texture? Picture);
