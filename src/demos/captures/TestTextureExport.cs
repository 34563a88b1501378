/*
 * Finds the material on its own object and, once the frame has ended, saves a picture of it over a
 * clear backdrop.
 */
namespace CodeBase.Utilities;

using Tarnwick.Engine.Rendering;

/// <summary>Writes a picture of its object's material, with what is see-through left so.</summary>
public sealed class TestTextureExport : Component
{
    public Material? shaderMaterial;
    public int textureWidth = 1024;
    public int textureHeight = 1024;
    public string fileName = "ExportedTexture.png";

    public void Export()
    {
        // Replaces whatever was assigned; without a MeshVisual it becomes null, and ExportTexture
        // logs an error.
        shaderMaterial = Get<MeshVisual>()?.Material;
        StartRoutine(ExportAtEndOfFrame());
    }

    public void ExportTexture()
    {
        if (shaderMaterial is null)
            Log.Error("Нет материала с шейдером!");
        else
            Log.Info($"Текстура сохранена в: {MaterialPicture.Save(shaderMaterial, textureWidth, textureHeight, Color.Clear, fileName)}");
    }

    private IEnumerator<Wait> ExportAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        ExportTexture();
    }
}
