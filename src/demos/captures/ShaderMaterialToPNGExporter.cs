/*
 * Saves a picture of the assigned material to the data folder through MaterialPicture, which draws
 * it on a quad of its own; without a material it only logs an error.
 */
namespace CodeBase.Utilities;

using Tarnwick.Engine.Rendering;

/// <summary>Writes a picture of a material over black.</summary>
public sealed class ShaderMaterialToPNGExporter : Component
{
    public Material? shaderGraphMaterial;
    public int width = 512;
    public int height = 512;
    public string outputFileName = "ShaderGraphOutput.png";

    public void RenderAndSave()
    {
        if (shaderGraphMaterial is null)
            Log.Error("Материал не назначен.");
        else
            Log.Info($"✅ Сохранено в PNG: {MaterialPicture.Save(shaderGraphMaterial, width, height, Color.Black, outputFileName)}");
    }
}
