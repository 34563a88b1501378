namespace CodeBase.UI;

using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>A sample of one sky, with the sunlight that goes with it.</summary>
public sealed class UIMapEditorSkyboxMaterialButton : UIMapEditorMaterialButton
{
    public Color Color { get; set; }

    public float Intensity { get; set; }

    public void Init(Material material, string materialEntityID, Color color, float intensity, Sprite? icon)
    {
        Init(materialEntityID, material, icon);
        (Color, Intensity) = (color, intensity);
    }
}
