/*
 * Hands out one shader program for each combination of features, compiling it on first use and
 * keeping it in a dictionary. SetView overwrites a single uniform buffer at binding point 0, so a
 * draw sees whichever view was uploaded last.
 */
namespace Tarnwick.Desktop.Passes;

using Tarnwick.Desktop.Gpu;

/// <summary>The shader variants, compiled as they are first needed, and the view that they all share.</summary>
internal sealed unsafe class ShaderLibrary
{
    public const int ShadowUnit = 1;
    public const int BoneUnit = 2;
    public const int DepthUnit = 3;

    private readonly Dictionary<ShaderFeatures, ShaderProgram> _variants = [];
    private readonly uint _viewBuffer = Gl.NewBuffer();

    public ShaderProgram Use(ShaderFeatures features)
    {
        if (!_variants.TryGetValue(features, out ShaderProgram? program))
            _variants[features] = program = Compile(features);

        program.Use();
        return program;
    }

    public void SetView(in ViewUniforms view)
    {
        Gl.Upload(Gl.UniformBuffer, _viewBuffer, new ReadOnlySpan<ViewUniforms>(in view));
        Gl.BindBufferBase(Gl.UniformBuffer, 0, _viewBuffer);
    }

    private static ShaderProgram Compile(ShaderFeatures features)
    {
        // The flags' names become the defines: Sky | Fine yields "Sky" and "Fine".
        var program = new ShaderProgram(features.HasFlag(ShaderFeatures.Sky) ? "sky" : "surface", features.ToString().Split(", "));
        program.Use();
        // Sampler units are kept by the program, so setting them once is enough.
        program.Set("shadows", ShadowUnit);
        program.Set("bones", BoneUnit);
        program.Set("solidDepth", DepthUnit);
        return program;
    }
}
